/*
 * Turns one pointer's position, press and release into events on scene objects. Update runs in a
 * fixed order: hit search, aim, Enter and Exit, then press, drag and release, so that the later
 * steps work with the e.Hit found in the same call. A single PointerEvent carries the state for
 * each dispatch, and handlers may change it, as with DragsAtOnce. The press chooses pressed,
 * clicked and e.Dragged, which last until the release unless a drag takes over first.
 */
using System.Numerics;

namespace Engine;

/// <summary>Tracks one pointer and dispatches its events.</summary>
internal sealed class PointerTracker(int id)
{
    private static readonly List<Graphic> hits = [];

    private readonly PointerEvent e = new(id);
    private readonly PointerAim aim = new();

    // The objects that received Enter, outermost first.
    private List<SceneObject> entered = [], entering = [];

    private SceneObject? pressed, clicked;
    private bool isHeld, isDragging;

    public int Id { get; } = id;

    /// <summary>True once an additional finger has been lifted.</summary>
    public bool IsFinished { get; private set; }

    public void Update(Vector2 position, bool begins, bool ends)
    {
        // A finger that has just landed has no earlier position, so its first Delta is zero. Id 0
        // measures from its last position even when a press begins: from (10, 10) to (14, 10)
        // gives (4, 0).
        var previous = begins && Id > 0 ? position : e.Position;
        (e.Position, e.Delta) = (position, position - previous);
        FindHit();
        aim.Update(e.Hit, position, previous);
        Enter(e.Hit);
        if (begins)
            Press();
        if (isHeld && e.Delta != Vector2.Zero)
            Drag();
        if (ends && isHeld)
            Release();
        // Id 0 stays in use after a release and goes on hovering. Any other id leaves all it had
        // entered and is then finished.
        if (!ends || Id == 0)
            return;
        Enter(null);
        IsFinished = true;
    }

    public void Scroll(Vector2 wheel)
    {
        if (wheel == Vector2.Zero)
            return;
        aim.Scrolled();
        // The wheel value is set only around the dispatch, because the same event object also
        // serves the events that follow.
        e.Wheel = wheel;
        PointerEventKind.Wheel.Dispatch(PointerEventKind.Wheel.FindHandler(e.Hit), e);
        e.Wheel = default;
    }

    public bool TakesPress(Vector2 point) => aim.IsMeant(point);

    public void TargetsChanged(SceneObject tree) => aim.TargetChanged(tree, e.Position);

    public void Waited(double since) => aim.Waited(since);

    private void FindHit()
    {
        hits.Clear();
        HitSearch.Find(e.Position, hits, all: false);
        e.Hit = hits.Count > 0 ? hits[0].Object : null;
        if (e.Hit?.Rect?.Tree is { } tree)
            e.Camera = tree.Canvas.Camera;
    }

    /// <summary>Sends Exit to the objects left, innermost first, then Enter to the new ones, outermost first.</summary>
    private void Enter(SceneObject? hit)
    {
        if (hit == (entered.Count > 0 ? entered[^1] : null))
            return;
        entering.Clear();
        for (var at = hit; at is not null; at = at.Parent)
            entering.Add(at);
        entering.Reverse();
        (entered, entering) = (entering, entered);
        // After the swap, entering holds the old chain and entered the new one. Moving from root >
        // panel > A to root > panel > B sends Exit to A and Enter to B, while root and panel hear
        // nothing.
        for (int i = entering.Count - 1; i >= 0; i--)
            if (!entered.Contains(entering[i]))
                PointerEventKind.Exit.Dispatch(entering[i], e);
        for (int i = 0; i < entered.Count; i++)
            if (!entering.Contains(entered[i]))
                PointerEventKind.Enter.Dispatch(entered[i], e);
        // Don't keep destroyed objects alive.
        entering.Clear();
    }

    private void Press()
    {
        isHeld = true;
        (e.PressPosition, e.DragsAtOnce) = (e.Position, false);
        TextInput.PointerPressed(e.Hit);
        // Resolve all three targets first, since a handler may open or close something.
        // An unintended press can still stop or drag a list.
        bool isMeant = aim.IsMeant(e.Position);
        aim.Pressed();
        pressed = isMeant ? PointerEventKind.Down.FindHandler(e.Hit) : null;
        clicked = isMeant ? PointerEventKind.Click.FindHandler(e.Hit) : null;
        e.Dragged = FindDragged(e.Hit);
        PointerEventKind.Down.Dispatch(pressed, e);
        PointerEventKind.DragReady.Dispatch(e.Dragged, e);
    }

    private void Drag()
    {
        if (e.Dragged.Live() is not { } dragged)
            return;
        if (!isDragging)
        {
            // The straight distance from the press counts, not the path travelled, and a distance
            // equal to the threshold does not start a drag yet. A DragReady handler can skip the
            // wait by setting DragsAtOnce, which each press resets.
            if (!e.DragsAtOnce && Vector2.Distance(e.Position, e.PressPosition) <= Pointer.DragThreshold)
                return;
            isDragging = true;
            if (dragged.Get<ScrollArea>() is { } area)
                e.Dragged = dragged = area.FindScrolled(e.Position - e.PressPosition);
            // If the drag goes to another object than the press, the press ends with Up and no
            // click. If it goes to the pressed object but the click belonged to another, only the
            // click is dropped. If it goes to the click's own object, the release can still click.
            if (dragged != (pressed ?? clicked))
                CancelPress();
            else if (dragged != clicked)
                clicked = null;
            PointerEventKind.BeginDrag.Dispatch(dragged, e);
        }
        PointerEventKind.Drag.Dispatch(dragged, e);
    }

    /// <summary>Ends the press without a click, because another object took the drag.</summary>
    private void CancelPress()
    {
        // When a drag has already cancelled the press, Release comes here again with pressed null,
        // so the object does not get a second Up.
        var from = pressed;
        pressed = clicked = null;
        PointerEventKind.Up.Dispatch(from.Live(), e);
    }

    private void Release()
    {
        isHeld = false;
        // Read the click target before CancelPress clears it. Up goes out first, then Click, but
        // only if the object now under the pointer leads to the same click handler as at the
        // press. EndDrag comes last.
        var click = clicked.Live();
        CancelPress();
        if (click is not null && PointerEventKind.Click.FindHandler(e.Hit) == click)
            PointerEventKind.Click.Dispatch(click, e);
        if (isDragging)
            PointerEventKind.EndDrag.Dispatch(e.Dragged.Live(), e);
        isDragging = false;
        e.Dragged = null;
    }

    // One object receives the whole drag, whichever of the drag events it handles.
    private static SceneObject? FindDragged(SceneObject? from)
    {
        for (var at = from; at is not null; at = at.Parent)
            if (PointerEventKind.Drag.IsHandledBy(at) || PointerEventKind.BeginDrag.IsHandledBy(at)
                || PointerEventKind.EndDrag.IsHandledBy(at))
                return at;
        return null;
    }
}
