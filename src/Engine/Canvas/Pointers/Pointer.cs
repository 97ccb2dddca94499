using System.Numerics;

namespace Engine;

/// <summary>Turns mouse and touch input into pointer events on canvases.</summary>
public static class Pointer
{
    private static readonly List<PointerTracker> tracks = [];
    private static readonly List<Graphic> hits = [];

    /// <summary>How far a press may move before it becomes a drag, in window pixels.</summary>
    public static float DragThreshold { get; set; } = 10;

    /// <summary>Refills the list with every hit target under a window point, the topmost first.</summary>
    public static void HitsAt(Vector2 point, List<Graphic> into)
    {
        into.Clear();
        HitSearch.Find(point, into, all: true);
    }

    /// <summary>
    /// Where a click reaches the control: its middle in window pixels, or null if the control is disabled, or is out of view or
    /// covered there.
    /// </summary>
    public static Vector2? FindClickPoint(Control control)
    {
        if (!control.CanInteract || control.Rect.ToScreen(control.Rect.Area.Center) is not { } middle)
            return null;
        hits.Clear();
        HitSearch.Find(middle, hits, all: false);
        return hits.Count > 0 && IsHandledBy(control.Object, hits[0].Object) ? middle : null;
    }

    /// <summary>Whether the control's middle is in view, even if something lies over it or the control is disabled.</summary>
    public static bool IsInView(Control control)
    {
        if (control.Rect.ToScreen(control.Rect.Area.Center) is not { } middle)
            return false;
        HitsAt(middle, hits);
        foreach (var hit in hits)
            if (hit.Object.IsWithin(control.Object))
                return true;
        return false;
    }

    /// <summary>
    /// False for a moment after a control has come beneath the resting pointer. A press there was meant for what lay there
    /// before, so it isn't clicked.
    /// </summary>
    public static bool TakesPress(Vector2 point) => tracks.Count == 0 || tracks[0].TakesPress(point);

    /// <summary>
    /// Tells that the controls of this tree now do something else, such as the cells of a list that has moved up. To a resting
    /// pointer they are new.
    /// </summary>
    public static void TargetsChanged(SceneObject tree)
    {
        foreach (var track in tracks)
            track.TargetsChanged(tree);
    }

    /// <summary>
    /// Tells that a wait is over that kept the player from pressing anything. A press that now follows the one before it at the
    /// same place still belongs to it, as it would without the wait.
    /// </summary>
    public static void Waited(double sinceRealTime)
    {
        foreach (var track in tracks)
            track.Waited(sinceRealTime);
    }

    internal static void Start()
    {
        tracks.Add(new(0));
        // Before anything changes what the last frame drew: that is what the player has pressed.
        FrameLoop.Add(FrameStep.Clocks, Update);
        EngineHost.OnReset(Reset);
    }

    // A slider takes the press, and leaves the click to whatever it is part of.
    private static bool IsHandledBy(SceneObject target, SceneObject hit) =>
        PointerEventKind.Click.FindHandler(hit) == target || PointerEventKind.Down.FindHandler(hit) == target;

    private static void Update()
    {
        bool pressed = false, released = false;
        foreach (var touch in Input.Touches)
        {
            if (touch.Id == 0)
                (pressed, released) = (touch.Phase == TouchPhase.Began, touch.Phase == TouchPhase.Ended);
            else
                TrackOf(touch.Id).Update(touch.Position, touch.Phase == TouchPhase.Began, touch.Phase == TouchPhase.Ended);
        }
        tracks[0].Update(Input.PointerPosition, pressed, released);
        tracks[0].Scroll(Input.Wheel);
        for (int i = tracks.Count - 1; i > 0; i--)
            if (tracks[i].IsFinished)
                tracks.RemoveAt(i);
    }

    private static PointerTracker TrackOf(int id)
    {
        foreach (var track in tracks)
            if (track.Id == id)
                return track;
        tracks.Add(new(id));
        return tracks[^1];
    }

    private static void Reset()
    {
        tracks.Clear();
        DragThreshold = 10;
    }
}
