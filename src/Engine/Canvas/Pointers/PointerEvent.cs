using System.Numerics;

namespace Engine;

/// <summary>A pointer event. The instance is reused, so don't keep it. Positions are window pixels from the lower left.</summary>
public sealed class PointerEvent
{
    internal PointerEvent(int id) => Id = id;

    /// <summary>0 is the mouse or the first finger.</summary>
    public int Id { get; }

    public Vector2 Position { get; internal set; }

    /// <summary>The movement since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>How far the wheel turned, in notches.</summary>
    public Vector2 Wheel { get; internal set; }

    /// <summary>The camera of the canvas that was hit last.</summary>
    public Camera? Camera { get; internal set; }

    /// <summary>The topmost object under the pointer.</summary>
    public SceneObject? Hit { get; internal set; }

    /// <summary>The object that receives the drag events.</summary>
    public SceneObject? Dragged { get; internal set; }

    /// <summary>
    /// Set this in <see cref="IDragReady"/> to start the drag at the first movement, ignoring
    /// <see cref="Pointer.DragThreshold"/>.
    /// </summary>
    public bool DragsAtOnce { get; set; }

    internal PointerEventKind Kind { get; set; } = PointerEventKind.Down;

    /// <summary>Dispatches this event to the handlers on another object.</summary>
    public void ForwardTo(SceneObject other) => Kind.Dispatch(other, this);
}
