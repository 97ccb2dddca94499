namespace Engine;

/// <summary>Where a line may end: at blanks and hyphens, and between most characters of Chinese and Japanese.</summary>
internal static class LineBreaks
{
    private const string NEVER_FIRST =
        "、。，．・：；？！ー々ゝゞヽヾ）〕］｝〉》」』】ァィゥェォッャュョヮヵヶぁぃぅぇぉっゃゅょゎ…‥％!?,.:;)]}%’”";

    private const string NEVER_LAST = "（〔［｛〈《「『【([{‘“$£¥＄￥";

    public static bool Allowed(char before, char after)
    {
        if (IsBlank(after) || after == '\n')
            return false;
        if (IsBlank(before))
            return true;
        // "well-known" may be broken, "3-7" may not.
        if (before is '-' or '‐' or '–' or '—')
            return char.IsLetter(after);
        return (IsEastAsian(before) || IsEastAsian(after))
            && before != '\u00A0' && after != '\u00A0'
            && !NEVER_FIRST.Contains(after) && !NEVER_LAST.Contains(before);
    }

    /// <summary>Whitespace that may hang over the end of a line.</summary>
    public static bool IsBlank(char c) => c is ' ' or '\t' or '\u200B' or '\u3000';

    private static bool IsEastAsian(char c) =>
        c is >= '\u2E80' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFFEF'
        || c is >= '\uD840' and <= '\uD888';
}
