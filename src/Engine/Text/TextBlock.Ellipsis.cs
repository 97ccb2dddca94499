namespace Engine;

public sealed partial class TextBlock
{
    // Not the single character: fonts made for Japanese draw that at half height.
    private const string ELLIPSIS = "...";

    /// <summary>A text with more characters than this, tags not counted, is cut and ends in an ellipsis.</summary>
    public int MaxCharacters { get; set => Reshape(ref field, value); } = int.MaxValue;

    private void CutToMaxCharacters()
    {
        int end = MaxCharacters;
        if (shown.Count <= end)
            return;
        while (end > 0 && (char.IsLowSurrogate(shown[end]) || StaysWithPrevious(shown[end]) || char.IsWhiteSpace(shown[end - 1])))
            end--;
        shown.RemoveRange(end, shown.Count - end);
        shown.AddRange(ELLIPSIS.AsSpan());
        while (spans[^1].Start > end)
            spans.RemoveAt(spans.Count - 1);
        spans[^1] = spans[^1] with { Sprite = null };
    }
}
