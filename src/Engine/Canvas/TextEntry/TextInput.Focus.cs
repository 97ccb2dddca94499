namespace Engine;

// Focus. Only one input has it at a time.
public partial class TextInput
{
    // When code ends editing, the signal is raised in the next input step.
    private static readonly List<(TextInput Input, TextEnding Ending)> pendingEnds = [];

    private static TextInput? focused;

    internal static TextInput? Focused => focused;

    private string textBefore = "";

    /// <summary>Whether any has the focus.</summary>
    public static bool AnyFocused => focused is not null;

    public bool IsFocused => focused == this;

    /// <summary>Takes the focus and puts the caret at the end.</summary>
    public void Focus()
    {
        if (IsFocused || !CanInteract)
            return;
        focused?.End(TextEnding.FocusLost);
        focused = this;
        textBefore = Text;
        Caret = anchor = Text.Length;
        Show();
    }

    /// <summary>Ends editing as if focus was lost.</summary>
    public void Unfocus() => End(TextEnding.FocusLost);

    internal static void Start()
    {
        FrameLoop.Add(FrameStep.Input, Update);
        EngineHost.OnReset(Reset);
    }

    /// <summary>A press outside the input removes its focus.</summary>
    internal static void PointerPressed(SceneObject? hit)
    {
        if (focused is null || hit?.IsWithin(focused.Object) == true)
            return;
        focused.End(TextEnding.FocusLost);
        RaisePendingEnds();
    }

    private static void Update()
    {
        RaisePendingEnds();
        if (focused is { CanInteract: false })
            focused.End(TextEnding.FocusLost);
        focused?.ReadKeys();
        RaisePendingEnds();
    }

    private static void RaisePendingEnds()
    {
        while (pendingEnds.Count > 0)
        {
            var (input, ending) = pendingEnds[0];
            pendingEnds.RemoveAt(0);
            input.Ended.Raise(ending);
            if (ending == TextEnding.Submitted)
                input.Submitted.Raise();
        }
    }

    private static void Reset()
    {
        pendingEnds.Clear();
        focused = null;
    }

    private void End(TextEnding ending)
    {
        if (!IsFocused)
            return;
        focused = null;
        if (ending == TextEnding.Cancelled)
            Text = textBefore;
        Show();
        pendingEnds.Add((this, ending));
    }
}
