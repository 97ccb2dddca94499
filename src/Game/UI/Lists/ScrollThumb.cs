using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// Shows, beside a vertical list, which part of it is in view, and can be dragged. It is hidden while everything fits.
/// </summary>
public sealed class ScrollThumb : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IDragReady, IDrag, IWheel
{
    private const float MIN_PART = 0.08f;
    private const float HOVER_SHINE = 0.3f;

    [Stored] private ScrollArea? Area = null;
    [Stored] private SceneObject Bar = null!;
    [Stored] private Image Thumb = null!;
    private (float Part, float Position) shown;
    private bool isOver, isHeld;

    /// <summary>From the thumb's foot to the pointer that holds it, as a part of the bar.</summary>
    private float grip;

    private float Foot => (1 - shown.Part) * shown.Position;

    public void OnPointerDown(PointerEvent e)
    {
        if (PositionOf(e) is not { } pressed)
            return;
        isHeld = true;
        // Pressed beside it, the thumb comes to the pointer.
        grip = pressed >= Foot && pressed <= Foot + shown.Part ? pressed - Foot : shown.Part / 2;
        Follow(e);
    }

    public void OnDragReady(PointerEvent e) => e.DragsAtOnce = true;

    public void OnDrag(PointerEvent e) => Follow(e);

    public void OnPointerUp(PointerEvent e) => isHeld = false;

    public void OnPointerEnter(PointerEvent e) => isOver = true;

    public void OnPointerExit(PointerEvent e) => isOver = false;

    public void OnWheel(PointerEvent e) => Area.Live()?.OnWheel(e);

    protected override void OnLateFrame()
    {
        if (Area.Live() is not { } area)
            return;
        Thumb.Shine = isOver || isHeld ? HOVER_SHINE : 0;
        float content = area.Content?.Size.Y ?? 0, view = area.Rect.Size.Y;
        float part = content > view + 1 ? Math.Clamp(view / content, MIN_PART, 1) : 1;
        var now = (part, part < 1 ? Math.Clamp(area.Normalized.Y, 0, 1) : 1);
        if (now == shown)
            return;
        shown = now;
        Bar.Active = part < 1;
        (Thumb.Rect.AnchorMin, Thumb.Rect.AnchorMax) = (new(0, Foot), new(1, Foot + part));
    }

    protected override void OnDisable() => isOver = isHeld = false;

    private float? PositionOf(PointerEvent e) => Rect.FromScreen(e.Position, out var point) ? (point.Y - Rect.Area.Min.Y) / Rect.Size.Y : null;

    private void Follow(PointerEvent e)
    {
        if (!isHeld || shown.Part >= 1 || Area.Live() is not { } area || PositionOf(e) is not { } pointer)
            return;
        area.StopMoving();
        area.Normalized = area.Normalized with { Y = Math.Clamp((pointer - grip) / (1 - shown.Part), 0, 1) };
    }
}
