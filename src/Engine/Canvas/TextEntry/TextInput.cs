namespace Engine;

/// <summary>An editable text field. Its text is never parsed as markup.</summary>
public partial class TextInput : Control
{
    private const float DISABLED_ALPHA = 0.55f;

    /// <summary>Raised with each new text, whether the player or code changed it.</summary>
    public Signal<string> Changed = new();

    /// <summary>Raised once each time it loses the focus.</summary>
    public Signal<TextEnding> Ended = new();

    /// <summary>Raised after <see cref="Ended"/> when the Enter key has done it.</summary>
    public Signal Submitted = new();

    /// <summary>Shows the text.</summary>
    public Label? Display { get; set; }

    /// <summary>Shown while there is no text.</summary>
    public SceneObject? Placeholder { get; set; }

    /// <summary>Shown while it has the focus.</summary>
    public SceneObject? FocusMark { get; set; }

    /// <summary>The max length in UTF-16 units; 0 means unlimited.</summary>
    public int MaxLength { get; set; }

    /// <summary>The Enter key begins a new line rather than submitting.</summary>
    public bool Multiline { get; set; }

    /// <summary>Escape keeps the text rather than undoing the edit, so it also closes the window.</summary>
    public bool KeepsText { get; set; }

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

    /// <summary>The text colour.</summary>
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

    protected override void InteractableChanged() => Display.Live()?.Alpha = Interactable ? 1 : DISABLED_ALPHA;

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var input = (TextInput)copy;
        input.Display = copier.Value(Display);
        input.Placeholder = copier.Value(Placeholder);
        input.FocusMark = copier.Value(FocusMark);
        input.MaxLength = MaxLength;
        input.Multiline = Multiline;
        input.KeepsText = KeepsText;
        input.SelectionColor = SelectionColor;
        input.Text = Text;
    }

    private string Shorten(string text) => MaxLength > 0 ? text[..FittingLength(text, MaxLength)] : text;

    /// <summary>The length of the longest prefix that fits without splitting a character.</summary>
    private static int FittingLength(ReadOnlySpan<char> text, int room)
    {
        if (text.Length <= room)
            return text.Length;
        return room > 0 && char.IsHighSurrogate(text[room - 1]) ? room - 1 : Math.Max(0, room);
    }
}
