using System.Numerics;

namespace Engine;

/// <summary>Moves a content larger than itself: by dragging, with momentum and giving edges, and by the wheel.</summary>
[NeedsRect]
public partial class ScrollArea : Component, IDragReady, IBeginDrag, IDrag, IEndDrag, IWheel
{
    /// <summary>Tells <see cref="Normalized"/> once a frame in which the content moved.</summary>
    public Signal<Vector2> Changed = new();

    private Vector2 dragStart, contentStart, lastPosition, wheelDistance;
    private bool isDragging;

    public UIRect? Content { get; set; }

    public bool Horizontal { get; set; } = true;
    public bool Vertical { get; set; } = true;

    /// <summary>The content can be pulled past its ends and comes back; otherwise it stops there.</summary>
    public bool Elastic { get; set; } = true;

    /// <summary>The content goes on when it is let go.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>The part of its speed that is left after a second.</summary>
    public float Deceleration { get; set; } = 0.135f;

    /// <summary>Units for one notch of the wheel.</summary>
    public float WheelStep { get; set; } = 90;

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>How far the content is scrolled: x from 0 at the left to 1 at the right, y from 0 at the foot to 1 at the top. 0 where all of it fits.</summary>
    public Vector2 Normalized
    {
        get
        {
            var (content, view) = (ContentArea, Rect.Area);
            var hidden = content.Size - view.Size;
            return new(Fraction(view.Min.X - content.Min.X, hidden.X), Fraction(view.Min.Y - content.Min.Y, hidden.Y));
        }
        set
        {
            if (Content.Live() is not { } moved)
                return;
            var (content, view) = (ContentArea, Rect.Area);
            var hidden = content.Size - view.Size;
            var shift = view.Min - value * hidden - content.Min;
            // What fits has only one place.
            if (hidden.X < EPSILON)
                shift.X = view.Min.X - content.Min.X;
            if (hidden.Y < EPSILON)
                shift.Y = view.Max.Y - content.Max.Y;
            moved.Position += shift;
        }
    }

    public void RaiseChanged()
    {
        lastPosition = Content?.Position ?? default;
        Changed.Raise(Normalized);
    }

    public void StopMoving() => Velocity = wheelDistance = default;

    public virtual void OnDragReady(PointerEvent e) => StopMoving();

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (Content.Live() is not { } content || !Rect.FromScreen(e.Position - e.Delta, out dragStart))
            return;
        isDragging = true;
        contentStart = content.Position;
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!isDragging || Content.Live() is not { } content || !Rect.FromScreen(e.Position, out var point))
            return;
        content.Position = contentStart + OnAxes(point - dragStart);
        var excess = Overshoot(default);
        content.Position -= Elastic ? excess - Stretch(excess) : excess;
    }

    public virtual void OnEndDrag(PointerEvent e) => isDragging = false;

    public virtual void OnWheel(PointerEvent e)
    {
        var way = e.Wheel * WheelStep;
        // Most wheels turn one way only: a flat list takes that too.
        if (Horizontal && !Vertical && way.X == 0)
            way.X = way.Y;
        Velocity = default;
        wheelDistance += OnAxes(new(way.X, -way.Y));
    }

    protected override void OnEnable() => lastPosition = Content?.Position ?? default;

    protected override void OnDisable()
    {
        isDragging = false;
        StopMoving();
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var area = (ScrollArea)copy;
        area.Content = copier.Value(Content);
        (area.Horizontal, area.Vertical, area.Elastic) = (Horizontal, Vertical, Elastic);
        (area.Inertia, area.Deceleration, area.WheelStep) = (Inertia, Deceleration, WheelStep);
    }

    // Whoever asks whether an end is reached must not stumble over a rounding error.
    private static float Fraction(float before, float hidden) =>
        hidden < EPSILON || MathF.Abs(before) < EPSILON ? 0 : MathF.Abs(before - hidden) < EPSILON ? 1 : before / hidden;
}
