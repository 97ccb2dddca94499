namespace Brask.Pellam;

// From an identifier to its text.
public sealed partial class LocalizationManager
{
    private const string ID_PREFIX = "ID_";

    /// <summary>Replaces every known identifier among the words; all else stays as it is.</summary>
    public string Localize(string? input)
    {
        if (string.IsNullOrEmpty(input))
            return "";
        // Most texts are one identifier, and some are looked up in every frame.
        string text = input.Contains(' ') ? string.Join(' ', input.Split(' ').Select(LocalizeWord)) : LocalizeWord(input);
        return text.Trim(' ');
    }

    /// <summary>Translates the text and formats its placeholders "{0}", "{1}" and so on.</summary>
    public string Localize(string? input, params object?[] args)
    {
        string text = Localize(input);
        try
        {
            return SafeFormat.Format(text, args);
        }
        catch (FormatException failure)
        {
            // A bad format string in a translation must not break the screen.
            LogManager.LogWarning($"The text of {input} can't be formatted: {failure.Message}");
            return text;
        }
    }

    /// <summary>Looks up a whole identifier.</summary>
    /// <returns>Null when there is no text for it.</returns>
    public string? FastLocalize(string? input) => string.IsNullOrEmpty(input) ? "" : _lookupTable.GetValueOrDefault(input);

    /// <returns>The number as in "1st" and "12th".</returns>
    public string LocalizeOrdinal(int value)
    {
        string suffix = (value % 100, value % 10) switch
        {
            (11 or 12 or 13, _) => "ID_ORDINAL_TH",
            (_, 1) => "ID_ORDINAL_ST",
            (_, 2) => "ID_ORDINAL_ND",
            (_, 3) => "ID_ORDINAL_RD",
            _ => "ID_ORDINAL_TH",
        };
        return $"{value}{Localize(suffix)}";
    }

    /// <summary>Every character of the language's texts once, for making fonts.</summary>
    public string GetUniqueCharacters() =>
        string.Concat(_lookupTable.Values.SelectMany(text => text.EnumerateRunes()).Distinct());

    private string LocalizeWord(string word) =>
        word.StartsWith(ID_PREFIX, StringComparison.Ordinal) ? _lookupTable.GetValueOrDefault(word, word) : word;
}
