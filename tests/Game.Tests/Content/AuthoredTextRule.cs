using System.Text.RegularExpressions;
using Brask.Sarvik.Packer;
using Engine;

namespace Brask.Tests.Content;

/// <summary>Every word in the game's templates is a text id that has an English and a German text.</summary>
internal sealed partial class AuthoredTextRule(IReadOnlyDictionary<string, IReadOnlySet<string>> idsByLanguage)
{
    public static AuthoredTextRule Of(string contentFolder) => new(GamedataPacker.ListTextIds(contentFolder));

    public string? Check(AuthoredText authored)
    {
        foreach (string word in authored.Text.Split([' ', ';']).Where(word => word.StartsWith("ID_", StringComparison.Ordinal)))
        {
            if (!idsByLanguage["en"].Contains(word))
                return $"There is no text {word}";
            if (!idsByLanguage["de"].Contains(word))
                return $"{word} has no German text";
        }
        return Letters().IsMatch(IdsAndTags().Replace(authored.Text, "")) ? $"'{authored.Text}' is not translated: use a text id" : null;
    }

    [GeneratedRegex(@"(?<=^|[ ;])ID_[^ ;]+|<[^>]*>")]
    private static partial Regex IdsAndTags();

    // One letter is a sign, as in "x3".
    [GeneratedRegex(@"\p{L}{2}")]
    private static partial Regex Letters();
}
