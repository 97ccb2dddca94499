namespace Engine;

/// <summary>
/// Where a line may end: at blanks and hyphens, and between most characters of Chinese and Japanese. "8 s" and "70 %" stay
/// together.
/// </summary>
internal static class LineBreaks
{
    private const string NEVER_FIRST =
        "、。，．・：；？！ー々ゝゞヽヾ）〕］｝〉》」』】ァィゥェォッャュョヮヵヶぁぃぅぇぉっゃゅょゎ…‥％!?,.:;)]}%’”";

    private const string NEVER_LAST = "（〔［｛〈《「『【([{‘“$£¥＄￥";

    /// <param name="at">The character that the next line would start with; not the first one.</param>
    public static bool Allowed(ReadOnlySpan<char> text, int at)
    {
        char before = text[at - 1], after = text[at];
        if (IsBlank(after) || after == '\n')
            return false;
        if (IsBlank(before))
            return at < 2 || !char.IsAsciiDigit(text[at - 2]) || !IsUnit(text[at..]);
        // "well-known" may be broken, "3-7" may not.
        if (before is '-' or '‐' or '–' or '—')
            return char.IsLetter(after);
        return (IsEastAsian(before) || IsEastAsian(after))
            && before != '\u00A0' && after != '\u00A0'
            && !NEVER_FIRST.Contains(after) && !NEVER_LAST.Contains(before);
    }

    /// <summary>Whitespace that may hang over the end of a line.</summary>
    public static bool IsBlank(char c) => c is ' ' or '\t' or '\u200B' or '\u3000';

    private static bool IsUnit(ReadOnlySpan<char> word) => word[0] == '%' || (word[0] == 's' && (word.Length == 1 || !char.IsLetter(word[1])));

    private static bool IsEastAsian(char c) =>
        c is >= '\u2E80' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFFEF'
        || c is >= '\uD840' and <= '\uD888';
}
