namespace Engine;

/// <summary>A text that the player writes. It is never markup.</summary>
public partial class TextInput : Control
{
    /// <summary>Tells each new text, whoever changed it.</summary>
    public Signal<string> Changed = new();

    /// <summary>Tells the end of writing, once for each time it had the focus.</summary>
    public Signal<TextEnding> Ended = new();

    /// <summary>Shows the text.</summary>
    public Label? Display { get; set; }

    /// <summary>Shown while there is no text.</summary>
    public SceneObject? Placeholder { get; set; }

    /// <summary>Most UTF-16 units; 0 means any number.</summary>
    public int MaxLength { get; set; }

    /// <summary>The Enter key begins a new line rather than submitting.</summary>
    public bool Multiline { get; set; }

    public Color SelectionColor { get; set; } = Color.Parse("#3F9FE866");

    public string Text
    {
        get;
        set
        {
            if (!Setting.Change(ref field, Shorten((value ?? "").ReplaceLineEndings("\n"))))
                return;
            Caret = Math.Min(Caret, field.Length);
            anchor = Math.Min(anchor, field.Length);
            Show();
            if (IsInScene)
                Changed.Raise(field);
        }
    } = "";

    /// <summary>Of the letters.</summary>
    public Color Color
    {
        get => Display?.Color ?? Color.White;
        set
        {
            if (Display.Live() is { } display)
                display.Color = value;
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        MakeMarks();
    }

    protected override void OnEnable() => Show();

    protected override void OnDisable() => End(TextEnding.FocusLost);

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var input = (TextInput)copy;
        (input.Display, input.Placeholder) = (copier.Value(Display), copier.Value(Placeholder));
        (input.MaxLength, input.Multiline, input.SelectionColor) = (MaxLength, Multiline, SelectionColor);
        input.Text = Text;
    }

    private string Shorten(string text) => MaxLength > 0 ? text[..FittingLength(text, MaxLength)] : text;

    /// <summary>As much of a text as fits, without half a character at its end.</summary>
    private static int FittingLength(ReadOnlySpan<char> text, int room)
    {
        if (text.Length <= room)
            return text.Length;
        return room > 0 && char.IsHighSurrogate(text[room - 1]) ? room - 1 : Math.Max(0, room);
    }
}
