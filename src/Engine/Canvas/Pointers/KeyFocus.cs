using System.Numerics;

namespace Engine;

/// <summary>
/// Keyboard navigation, implemented by moving the pointer. Tab goes to the next control, Enter and Space press it, and
/// arrow keys scroll. Moving the mouse ends it.
/// </summary>
public static class KeyFocus
{
    // In wheel notches.
    private const int PAGE = 4;

    private static readonly List<Control> controls = [];
    private static Control? marked;
    private static SceneObject? mark;
    private static Vector2 pointerPosition;
    private static bool isPressing;

    /// <summary>The template of the focus indicator. Without one, the focused control only shows its hover state.</summary>
    public static SceneObject? Mark { get; set; }

    internal static void Start()
    {
        FrameLoop.Add(FrameStep.Input, Update);
        EngineHost.OnReset(() => (marked, mark, Mark, isPressing) = (null, null, null, false));
    }

    private static void Update()
    {
        if (Input.PointerDelta != Vector2.Zero && Input.PointerPosition != pointerPosition)
            Leave();
        if (Input.IsPressedOrRepeated(Key.Tab))
            FocusNext(Input.IsHeld(Key.LeftShift) || Input.IsHeld(Key.RightShift) ? -1 : 1);
        if (isPressing && !Input.IsHeld(Key.Enter) && !Input.IsHeld(Key.PadEnter) && !Input.IsHeld(Key.Space))
            Release();
        if (marked.Live() is not { } control || TextInput.AnyFocused)
            return;
        // The control may have scrolled, possibly out of view.
        var seenAt = Pointer.FindClickPoint(control);
        if (seenAt is { } now)
            MovePointer(now);
        if (control is Slider slider)
            MoveSlider(slider);
        else if (seenAt is not null && !isPressing && (Consume(Key.Enter) || Consume(Key.PadEnter) || Consume(Key.Space)))
            Press();
        Scroll();
    }

    // Pressing a slider's centre would make its value jump.
    private static void MoveSlider(Slider slider)
    {
        int direction = (Consume(Key.Right) ? 1 : 0) - (Consume(Key.Left) ? 1 : 0);
        if (direction != 0)
            slider.Step(direction);
    }

    private static void Scroll()
    {
        int notches = Direction(Key.Down, Key.Up) + Direction(Key.Right, Key.Left) + PAGE * Direction(Key.PageDown, Key.PageUp);
        if (notches != 0)
            InputFeed.Scroll(new(0, notches));
    }

    private static void Press()
    {
        isPressing = true;
        InputFeed.Press();
    }

    private static void Leave()
    {
        mark.Live()?.Destroy();
        (marked, mark) = (null, null);
        if (isPressing)
            Release();
    }

    private static void Release()
    {
        isPressing = false;
        InputFeed.Release();
    }

    private static void MovePointer(Vector2 to)
    {
        pointerPosition = to;
        if (Input.PointerPosition != to)
            InputFeed.Move(to);
    }

    /// <summary>Focuses the next control that a pointer could hit, in draw order.</summary>
    private static void FocusNext(int direction)
    {
        CollectControls();
        int from = (marked ?? TextInput.Focused) is { } current ? controls.IndexOf(current) : -1;
        if (from < 0 && direction < 0)
            from = 0;
        for (int i = 1; i <= controls.Count; i++)
        {
            var control = controls[(from + direction * i + controls.Count * 2) % controls.Count];
            if (Pointer.FindClickPoint(control) is not { } next)
                continue;
            Leave();
            marked = control;
            mark = Mark.Live()?.Copy(control.Object);
            MovePointer(next);
            TextInput.PointerPressed(control.Object);
            (control as TextInput)?.Focus();
            break;
        }
        controls.Clear();
    }

    private static void CollectControls()
    {
        foreach (var run in Canvases.InOrder())
            foreach (ref readonly var entry in run.Tree.Entries.Slice(run.First, run.Count))
                if (entry.TakesHits && entry.Graphic.HitTarget && entry.Graphic.Object.Get<Control>() is { CanInteract: true } control
                    && !controls.Contains(control))
                    controls.Add(control);
    }

    // Consuming a key hides it from later handlers.
    private static bool Consume(Key key)
    {
        if (!Input.IsPressedOrRepeated(key))
            return false;
        Input.Consume(key);
        return true;
    }

    private static int Direction(Key down, Key up) => (Input.IsPressedOrRepeated(up) ? 1 : 0) - (Input.IsPressedOrRepeated(down) ? 1 : 0);
}
