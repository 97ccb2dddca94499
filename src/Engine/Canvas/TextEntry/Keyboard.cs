using System.Numerics;

namespace Engine;

/// <summary>Emulates a phone's on-screen keyboard with a full-screen text input. Only one can be open.</summary>
public sealed class Keyboard
{
    // Above every other canvas.
    private const int SORT_ORDER = 31000;

    private static readonly Color dimmer = Color.Parse("#0D1B229E"), ink = Color.Parse("#2A1620"),
        paper = Color.Parse("#FBEBC8"), textColor = Color.Parse("#5A2A1C");

    private static Keyboard? open;

    private readonly SceneObject screen;
    private readonly TextInput input;

    /// <summary>Raised when editing ends.</summary>
    public readonly Signal<TextEnding> Ended = new();

    private Keyboard(string text, string placeholder, bool severalLines, int limit)
    {
        screen = MakeScreen();
        input = Template is { } template ? FindInput(template.Copy(screen)) : MakePlain(severalLines);
        input.MaxLength = limit;
        input.Multiline = severalLines;
        input.Text = text;
        if (input.Placeholder?.GetInChildren<Label>(inactive: true) is { } hint)
            hint.Text = placeholder;
        input.Ended.Add(End);
        input.Focus();
    }

    /// <summary>
    /// An optional template with a <see cref="TextInput"/> at or below its root. Without one, a plain default is built.
    /// </summary>
    public static SceneObject? Template { get; set; }

    public string Text
    {
        get => input.Text;
        set => input.Text = value;
    }

    /// <summary>Null while editing.</summary>
    public TextEnding? Ending { get; private set; }

    /// <param name="limit">The max length in UTF-16 units; 0 means unlimited.</param>
    public static Keyboard Open(string text = "", string placeholder = "", bool severalLines = false, int limit = 0)
    {
        open?.Close();
        return open = new(text, placeholder, severalLines, limit);
    }

    /// <summary>Ends editing as if focus was lost.</summary>
    public void Close() => input.Unfocus();

    internal static void Start() => EngineHost.OnReset(() => (open, Template) = (null, null));

    private void End(TextEnding ending)
    {
        Ending = ending;
        if (open == this)
            open = null;
        screen.Destroy();
        Ended.Raise(ending);
    }

    private static SceneObject MakeScreen()
    {
        var screen = new SceneObject("Keyboard", rect: true);
        screen.Add<Canvas>().SortOrder = SORT_ORDER;
        screen.Add<HitTester>();
        screen.Add<Image>().Color = dimmer;
        return screen;
    }

    private static TextInput FindInput(SceneObject made) =>
        made.GetInChildren<TextInput>() ?? throw new InvalidOperationException($"The keyboard's template {made.Name} has no text entry");

    private TextInput MakePlain(bool severalLines)
    {
        var edge = Box("Edge", screen, 3, ink);
        edge.AnchorMin = edge.AnchorMax = new(0.5f, 0.66f);
        edge.SizeDelta = new(640, severalLines ? 200 : 60);
        var plate = Box("Plate", edge.Object, 3, paper);
        var clip = Box("Words", plate.Object, 12, null);
        clip.Object.Add<ClipRect>();
        var made = plate.Object;
        // Keep it inactive while it is built, so that its hooks run on the finished tree.
        made.Active = false;
        var entry = made.Add<TextInput>();
        entry.Display = MakeLabel("Text", clip.Object, textColor, severalLines);
        entry.Placeholder = MakeLabel("Placeholder", clip.Object, textColor.WithAlpha(0.5f), severalLines).Object;
        made.Active = true;
        return entry;
    }

    private static UIRect Box(string name, SceneObject parent, float inset, Color? color)
    {
        var rect = new SceneObject(name, parent).Rect!;
        rect.StretchOverParent();
        rect.SizeDelta = new Vector2(-2 * inset);
        if (color is { } filling)
            rect.Object.Add<Image>().Color = filling;
        return rect;
    }

    private static Label MakeLabel(string name, SceneObject parent, Color color, bool severalLines)
    {
        var label = Box(name, parent, 0, null).Object.Add<Label>();
        label.Color = color;
        label.FontSize = 20;
        label.Wrap = severalLines;
        label.Align = severalLines ? Align.TopLeft : Align.Left;
        return label;
    }
}
