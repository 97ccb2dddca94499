using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>
/// The limit for each text that a request brings, in its body or headers. A replay is no such text. What is stored is read
/// again with every search and ranking, so one long name would slow everybody.
/// </summary>
internal static class RequestTexts
{
    /// <summary>Far above any text that the game sends.</summary>
    public const int MaxLength = 1000;

    /// <exception cref="Refusal">One is too long.</exception>
    public static void Check(JToken token) => RefuseIf(HasLongText(token));

    /// <inheritdoc cref="Check(JToken)"/>
    public static string? Check(string? text)
    {
        RefuseIf(text?.Length > MaxLength);
        return text;
    }

    private static void RefuseIf(bool isTooLong)
    {
        if (isTooLong)
            throw new Refusal("ID_ERROR_MESSAGE_TOO_LONG", Refusal.BadRequestCode);
    }

    private static bool HasLongText(JToken token) => token switch
    {
        { Type: JTokenType.String } => ((string)token!).Length > MaxLength,
        JProperty member => member.Name.Length > MaxLength || HasLongText(member.Value),
        JContainer items => items.Any(HasLongText),
        _ => false,
    };
}
