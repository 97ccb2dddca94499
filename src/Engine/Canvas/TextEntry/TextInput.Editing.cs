/*
 * Keeps the caret and the other end of the selection as indices into Text, and edits the text
 * around them. Insert and Delete both end in Replace, which moves the caret and then assigns Text,
 * whose setter clamps both indices, refreshes the view and raises Changed. The helpers at the end
 * find the index one grapheme or one word away, for the key handling.
 */
using System.Globalization;

namespace Engine;

// Caret, selection and editing.
public partial class TextInput
{
    // The selection runs from here to the caret.
    private int anchor;

    /// <summary>The index of the character after the caret.</summary>
    public int Caret { get; private set; }

    public string SelectedText => Text[SelectionStart..SelectionEnd];

    internal int SelectionStart => Math.Min(anchor, Caret);
    internal int SelectionEnd => Math.Max(anchor, Caret);

    private bool HasSelection => anchor != Caret;

    public void Select(int start, int end)
    {
        anchor = Math.Clamp(start, 0, Text.Length);
        Caret = Math.Clamp(end, 0, Text.Length);
        Show();
    }

    /// <summary>Replaces the selection with as much of the text as fits.</summary>
    public void Insert(ReadOnlySpan<char> inserted)
    {
        var clean = Clean(inserted);
        // The replaced selection makes room: with MaxLength 10, a full text and 3 chars selected,
        // kept is 7 and up to 3 chars go in.
        int start = SelectionStart, kept = Text.Length - (SelectionEnd - start);
        if (MaxLength > 0)
            clean = clean[..FittingLength(clean, MaxLength - kept)];
        Replace(start, SelectionEnd, clean);
    }

    private void Replace(int start, int end, string inserted)
    {
        string text = string.Concat(Text.AsSpan(0, start), inserted, Text.AsSpan(end));
        // Set the caret first, since the text's listeners may change it again.
        Caret = anchor = start + inserted.Length;
        // The setter ignores an equal text, so the moved caret must be shown here, as when a
        // selected "a" is replaced by "a".
        if (text == Text)
            Show();
        else
            Text = text;
    }

    /// <summary>
    /// A selection is deleted whatever the argument says. Otherwise the text between the caret and
    /// the given index goes, in either direction.
    /// </summary>
    private void Delete(int towards)
    {
        if (HasSelection)
            Replace(SelectionStart, SelectionEnd, "");
        else if (towards != Caret)
            Replace(Math.Min(towards, Caret), Math.Max(towards, Caret), "");
    }

    private void MoveTo(int index, bool selecting)
    {
        Caret = index;
        if (!selecting)
            anchor = index;
        Show();
    }

    private string Clean(ReadOnlySpan<char> inserted)
    {
        var clean = new System.Text.StringBuilder(inserted.Length);
        foreach (char letter in inserted)
        {
            if (letter == '\n')
                clean.Append(Multiline ? '\n' : ' ');
            else if (letter == '\t')
                clean.Append(' ');
            else if (!char.IsControl(letter))
                clean.Append(letter);
        }
        return clean.ToString();
    }

    // A grapheme may be several chars: accents, flags, emoji with a skin tone.
    private int After(int index) =>
        index >= Text.Length ? index : index + StringInfo.GetNextTextElementLength(Text, index);

    /// <summary>
    /// Graphemes are measured forwards, so walk from the start of the text to the last boundary
    /// before the index. In "ab" from 2, the walk stops at 1, because After(1) is no longer below
    /// 2.
    /// </summary>
    private int Before(int index)
    {
        int at = 0;
        while (After(at) < index)
            at = After(at);
        return index == 0 ? 0 : at;
    }

    /// <summary>
    /// Skips separators first, then the word: in "ab, cd", index 2 leads to 6. BeforeWord mirrors
    /// this, so index 4 leads to 0.
    /// </summary>
    private int AfterWord(int index)
    {
        while (index < Text.Length && !char.IsLetterOrDigit(Text[index]))
            index++;
        while (index < Text.Length && char.IsLetterOrDigit(Text[index]))
            index++;
        return index;
    }

    private int BeforeWord(int index)
    {
        while (index > 0 && !char.IsLetterOrDigit(Text[index - 1]))
            index--;
        while (index > 0 && char.IsLetterOrDigit(Text[index - 1]))
            index--;
        return index;
    }
}
