using System.Numerics;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Turns presses on an area into drags and taps, for example to turn a hero's model.</summary>
public sealed class CanvasInputController : Component, IPointerDown, IPointerUp
{
    public interface ICanvasDragInputListener
    {
        /// <param name="delta">The previous position minus the current one, in pixels: a drag to the right has a negative x.</param>
        void OnDrag(Vector3 delta);
    }

    public interface ICanvasPressInputListener
    {
        void OnPress();
    }

    /// <summary>A release less than this many pixels from the press is a tap.</summary>
    public float DragThreshold = 5;

    private bool held;
    private Vector2 originalPosition;
    private Vector2 lastPosition;

    public ICanvasDragInputListener? DragDelegate { get; set; }

    public ICanvasPressInputListener? PressDelegate { get; set; }

    public void OnPointerDown(PointerEvent e) => (held, originalPosition, lastPosition) = (true, e.Position, e.Position);

    public void OnPointerUp(PointerEvent e)
    {
        held = false;
        var distance = Vector2.Abs(e.Position - originalPosition);
        if (distance.X >= DragThreshold || distance.Y >= DragThreshold)
            return;
        if (PressDelegate != null)
            PressDelegate.OnPress();
        else
            LogManager.LogError("CanvasInputController.PressDelegate not set!");
    }

    protected override void OnDisable() => held = false;

    protected override void OnFrame()
    {
        if (!held || Input.PointerPosition == lastPosition)
            return;
        if (DragDelegate == null)
        {
            LogManager.LogError("CanvasInputController.DragDelegate not set!");
            return;
        }
        DragDelegate.OnDrag(new(lastPosition - Input.PointerPosition, 0));
        lastPosition = Input.PointerPosition;
    }
}
