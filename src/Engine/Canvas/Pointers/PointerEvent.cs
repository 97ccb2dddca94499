using System.Numerics;

namespace Engine;

/// <summary>What a pointer did. Each pointer reuses its own: read it now, don't keep it. Places are window pixels from the lower left.</summary>
public sealed class PointerEvent
{
    internal PointerEvent(int id) => Id = id;

    /// <summary>0 is the mouse or the first finger.</summary>
    public int Id { get; }

    public Vector2 Position { get; internal set; }

    /// <summary>Since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>How far the wheel turned, in notches.</summary>
    public Vector2 Wheel { get; internal set; }

    /// <summary>The camera of the canvas that was hit, or was last.</summary>
    public Camera? Camera { get; internal set; }

    /// <summary>The topmost object under the pointer.</summary>
    public SceneObject? Hit { get; internal set; }

    /// <summary>The object that a drag from here moves.</summary>
    public SceneObject? Dragged { get; internal set; }

    /// <summary>Set in <see cref="IDragReady"/>: the drag begins with the first movement, not past <see cref="Pointer.DragThreshold"/>.</summary>
    public bool DragsAtOnce { get; set; }

    internal PointerEventKind Kind { get; set; } = PointerEventKind.Down;

    /// <summary>Hands it to all components of another object that handle this kind.</summary>
    public void ForwardTo(SceneObject other) => Kind.Dispatch(other, this);
}
