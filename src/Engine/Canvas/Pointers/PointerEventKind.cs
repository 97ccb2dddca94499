/*
 * Ties each kind of pointer event to one handler interface and the method to call on it.
 * FindHandler climbs from an object to the nearest one with an active handler, and Dispatch calls
 * the handlers on a single object without climbing. Dispatch also records the kind in the event,
 * which lets PointerEvent.ForwardTo send the same kind on to another object.
 */
namespace Engine;

/// <summary>Finds and calls the handlers of one kind of pointer event.</summary>
internal abstract class PointerEventKind
{
    /// <summary>
    /// A new kind needs just an interface and a line here, since matching and calling are done by
    /// the nested generic class.
    /// </summary>
    public static readonly PointerEventKind Down = new For<IPointerDown>((handler, e) => handler.OnPointerDown(e));
    public static readonly PointerEventKind Up = new For<IPointerUp>((handler, e) => handler.OnPointerUp(e));
    public static readonly PointerEventKind Click = new For<IPointerClick>((handler, e) => handler.OnPointerClick(e));
    public static readonly PointerEventKind Enter = new For<IPointerEnter>((handler, e) => handler.OnPointerEnter(e));
    public static readonly PointerEventKind Exit = new For<IPointerExit>((handler, e) => handler.OnPointerExit(e));
    public static readonly PointerEventKind DragReady = new For<IDragReady>((handler, e) => handler.OnDragReady(e));
    public static readonly PointerEventKind BeginDrag = new For<IBeginDrag>((handler, e) => handler.OnBeginDrag(e));
    public static readonly PointerEventKind Drag = new For<IDrag>((handler, e) => handler.OnDrag(e));
    public static readonly PointerEventKind EndDrag = new For<IEndDrag>((handler, e) => handler.OnEndDrag(e));
    public static readonly PointerEventKind Wheel = new For<IWheel>((handler, e) => handler.OnWheel(e));

    /// <summary>Finds the nearest object, from this one upwards, that handles the event.</summary>
    public SceneObject? FindHandler(SceneObject? from)
    {
        // The starting object counts too, and a null start finds nothing.
        for (var at = from; at is not null; at = at.Parent)
            if (IsHandledBy(at))
                return at;
        return null;
    }

    public bool IsHandledBy(SceneObject target)
    {
        // Inactive components don't count, so an object whose handlers are all disabled lets the
        // search go on to its parent.
        for (int i = 0; i < target.Components.Count; i++)
            if (target.Components[i].IsActive && Handles(target.Components[i]))
                return true;
        return false;
    }

    public void Dispatch(SceneObject? target, PointerEvent e)
    {
        if (target is null)
            return;
        foreach (var component in target.Components)
        {
            // Checked right before each call, so a component that an earlier handler has disabled
            // gets no event.
            if (!component.IsActive || !Handles(component))
                continue;
            // Set it for each handler, since the previous one may have dispatched another kind.
            e.Kind = this;
            // Each call has its own catch, so one failing handler neither stops the others on this
            // object nor reaches the caller.
            try
            {
                Call(component, e);
            }
            catch (Exception error)
            {
                Log.Error($"{component}: a pointer event failed", error);
            }
        }
    }

    protected abstract bool Handles(Component component);

    /// <summary>
    /// Call it only for a component that Handles accepts, since the cast in the implementation
    /// yields null for others.
    /// </summary>
    protected abstract void Call(Component component, PointerEvent e);

    /// <summary>
    /// Matches by type, so a component that implements several handler interfaces takes part in
    /// several kinds.
    /// </summary>
    private sealed class For<T>(Action<T, PointerEvent> call) : PointerEventKind where T : class
    {
        protected override bool Handles(Component component) => component is T;

        protected override void Call(Component component, PointerEvent e) => call((component as T)!, e);
    }
}
