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
    public void Insert(ReadOnlySpan<char> words)
    {
        var clean = Clean(words);
        int start = SelectionStart, kept = Text.Length - (SelectionEnd - start);
        if (MaxLength > 0)
            clean = clean[..FittingLength(clean, MaxLength - kept)];
        Replace(start, SelectionEnd, clean);
    }

    private void Replace(int start, int end, string words)
    {
        string text = string.Concat(Text.AsSpan(0, start), words, Text.AsSpan(end));
        // Set the caret first, since the text's listeners may change it again.
        Caret = anchor = start + words.Length;
        if (text == Text)
            Show();
        else
            Text = text;
    }

    private void Delete(int towards)
    {
        if (HasSelection)
            Replace(SelectionStart, SelectionEnd, "");
        else if (towards != Caret)
            Replace(Math.Min(towards, Caret), Math.Max(towards, Caret), "");
    }

    private void MoveTo(int place, bool selecting)
    {
        Caret = place;
        if (!selecting)
            anchor = place;
        Show();
    }

    private string Clean(ReadOnlySpan<char> words)
    {
        var clean = new System.Text.StringBuilder(words.Length);
        foreach (char letter in words)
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
    private int After(int place) =>
        place >= Text.Length ? place : place + StringInfo.GetNextTextElementLength(Text, place);

    private int Before(int place)
    {
        int at = 0;
        while (After(at) < place)
            at = After(at);
        return place == 0 ? 0 : at;
    }

    private int AfterWord(int place)
    {
        while (place < Text.Length && !char.IsLetterOrDigit(Text[place]))
            place++;
        while (place < Text.Length && char.IsLetterOrDigit(Text[place]))
            place++;
        return place;
    }

    private int BeforeWord(int place)
    {
        while (place > 0 && !char.IsLetterOrDigit(Text[place - 1]))
            place--;
        while (place > 0 && char.IsLetterOrDigit(Text[place - 1]))
            place--;
        return place;
    }
}
