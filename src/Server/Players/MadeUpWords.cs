using System.Text.RegularExpressions;

namespace Brask.Server;

/// <summary>
/// What made-up people say, and what they call things. It is stored in English between two marks, and whoever gets it reads it
/// in his own language.
/// </summary>
internal static partial class MadeUpWords
{
    // From Unicode's private use area: no keyboard has them.
    private const char Start = '\uE000';
    private const char End = '\uE001';

    /// <param name="english">As content/server writes it.</param>
    public static string Mark(string english) => $"{Start}{english}{End}";

    /// <returns>The player's text without such marks.</returns>
    public static string Unmark(string written) => written.Replace(Start, ' ').Replace(End, ' ');

    /// <param name="text">Any text or JSON.</param>
    public static bool AreIn(string text) => text.Contains(Start);

    /// <param name="text">Any text or JSON.</param>
    /// <returns>The same with the words of made-up people in the given language, or in English if content/server doesn't have them.</returns>
    public static string Say(this ServerContent content, string text, string? language)
    {
        if (!AreIn(text))
            return text;
        var words = content.ReadWords(language ?? "");
        return Marked().Replace(text, match => words.GetValueOrDefault(match.Groups[1].Value, match.Groups[1].Value));
    }

    /// <returns>What the calling player reads.</returns>
    public static string Say(this PlayerCall call, string text) => call.Content.Say(text, call.Player.User.Language);

    /// <summary>Whether the text reads so in any language.</summary>
    public static bool ReadsAs(this ServerContent content, string text, string name) => AreIn(text)
        ? content.WordLanguages.Prepend("en").Any(language => content.Say(text, language).Equals(name, StringComparison.OrdinalIgnoreCase))
        : text.Equals(name, StringComparison.OrdinalIgnoreCase);

    // Quotes and backslashes would belong to the JSON around it.
    [GeneratedRegex("\uE000([^\uE000\uE001\"\\\\]*)\uE001")]
    private static partial Regex Marked();
}
