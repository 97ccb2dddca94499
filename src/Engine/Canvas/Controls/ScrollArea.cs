using System.Numerics;

namespace Engine;

/// <summary>Scrolls a larger content by dragging or the wheel, with inertia and elastic edges.</summary>
[NeedsRect]
public partial class ScrollArea : Component, IDragReady, IBeginDrag, IDrag, IEndDrag, IWheel
{
    /// <summary>Raised with <see cref="Normalized"/> once per frame in which the content moved.</summary>
    public Signal<Vector2> Changed = new();

    private Vector2 dragStart, contentStart, lastPosition, wheelDistance;
    private bool isDragging;

    public UIRect? Content { get; set; }

    public bool Horizontal { get; set; } = true;
    public bool Vertical { get; set; } = true;

    /// <summary>Lets the content be dragged past its ends and spring back.</summary>
    public bool Elastic { get; set; } = true;

    /// <summary>Keeps the content moving after release.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>The fraction of the velocity that remains after one second.</summary>
    public float Deceleration { get; set; } = 0.135f;

    /// <summary>Units for one notch of the wheel.</summary>
    public float WheelStep { get; set; } = 90;

    /// <summary>Units a second.</summary>
    [NotStored]
    public Vector2 Velocity { get; set; }

    /// <summary>
    /// The scroll position: x from 0 (left) to 1 (right), y from 0 (bottom) to 1 (top). 0 on an axis where the content
    /// fits.
    /// </summary>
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
            // Content that fits can't scroll.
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

    public virtual void OnDragReady(PointerEvent e)
    {
        StopMoving();
        FindColumn()?.StopMoving();
    }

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
        if (FindScrolled(e.Wheel) is var moved && moved != Object)
        {
            e.ForwardTo(moved);
            return;
        }
        var movement = e.Wheel * WheelStep;
        // Most mice have only a vertical wheel, so it scrolls horizontal lists too.
        if (Horizontal && !Vertical && movement.X == 0)
            movement.X = movement.Y;
        Velocity = default;
        wheelDistance += OnAxes(new(movement.X, -movement.Y));
    }

    /// <summary>
    /// Finds the object that a movement in that direction scrolls. A row in a column scrolls only sideways, and not at all if
    /// it fits.
    /// </summary>
    internal SceneObject FindScrolled(Vector2 movement)
    {
        bool isForColumn = MathF.Abs(movement.Y) > MathF.Abs(movement.X) || ContentArea.Size.X < Rect.Size.X + EPSILON;
        return isForColumn && FindColumn() is { } column ? column.Object : Object;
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
        area.Horizontal = Horizontal;
        area.Vertical = Vertical;
        area.Elastic = Elastic;
        area.Inertia = Inertia;
        area.Deceleration = Deceleration;
        area.WheelStep = WheelStep;
    }

    /// <summary>Finds the area around this one that scrolls up and down, if this one scrolls only sideways.</summary>
    private ScrollArea? FindColumn()
    {
        var area = Vertical ? null : Object.Parent?.GetInParents<ScrollArea>();
        while (area is { Vertical: false })
            area = area.Object.Parent?.GetInParents<ScrollArea>();
        return area is { IsActive: true } ? area : null;
    }

    // Snaps to 0 and 1, so that callers can test for an end despite rounding errors.
    private static float Fraction(float before, float hidden) =>
        hidden < EPSILON || MathF.Abs(before) < EPSILON ? 0 : MathF.Abs(before - hidden) < EPSILON ? 1 : before / hidden;
}
