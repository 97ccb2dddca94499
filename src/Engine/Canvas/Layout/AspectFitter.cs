/*
 * Holds a rectangle at Ratio with the help of LayoutPass, which reaches this component through the
 * rectangle's Aspect. FitBySide runs after an axis is measured and derives one side from the
 * other, while FitByParent runs before an axis is arranged and sizes against the parent.
 * NeedsResize tells the pass whether a rectangle is dirty and, after arranging y, whether to run
 * again.
 */
using System.Numerics;

namespace Engine;

/// <summary>Keeps the rectangle at a ratio of width to height.</summary>
[NeedsRect]
public sealed class AspectFitter : Component
{
    [Stored]
    public AspectMode Mode { get; set => Change(ref field, value); }

    /// <summary>Width divided by height.</summary>
    [Stored]
    public float Ratio { get; set => Change(ref field, Math.Max(0.001f, value)); } = 1;

    /// <summary>The part that stays in view where <see cref="AspectMode.CoverParent"/> cuts something off: (0, 0) is the lower left corner.</summary>
    [Stored]
    public Vector2 Focus { get; set => Change(ref field, value); } = new(0.5f);

    protected override void OnEnable()
    {
        if (Object.Rect is not { } rect)
            return;
        rect.Aspect = this;
        rect.LayoutChanged();
    }

    protected override void OnDisable()
    {
        // Another fitter may hold the slot by now, and it must keep it.
        if (Object.Rect is { } rect && rect.Aspect == this)
            rect.Aspect = null;
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var fitter = (AspectFitter)copy;
        fitter.Mode = Mode;
        fitter.Ratio = Ratio;
        fitter.Focus = Focus;
    }

    /// <summary>Sets one side from the other, once that is known.</summary>
    internal void FitBySide(UIRect rect, Axis axis)
    {
        // The width is settled before y, but HeightControlsWidth reads a height that may still
        // change in the same run; NeedsResize then asks for another.
        if (Mode == AspectMode.WidthControlsHeight && axis == Axis.Y)
            rect.SetLength(Axis.Y, rect.Size.X / Ratio);
        else if (Mode == AspectMode.HeightControlsWidth && axis == Axis.X)
            rect.SetLength(Axis.X, rect.Size.Y * Ratio);
    }

    internal void FitByParent(UIRect rect)
    {
        if (Mode is not (AspectMode.FitInParent or AspectMode.CoverParent or AspectMode.LimitWidth))
            return;
        var middle = new Vector2(0.5f);
        var fitted = FittedToParent(rect);
        // Moves the surplus so that Focus stays in view: a width of 200 in a parent of 100 with
        // Focus.X 0 shifts by 50, which aligns the left edges.
        var shift = Mode == AspectMode.CoverParent ? (middle - Focus) * (fitted - rect.ParentSize) : Vector2.Zero;
        rect.Set(middle, middle, (rect.Pivot - middle) * fitted + shift, fitted);
    }

    /// <summary>Whether the rectangle's size differs from what the mode requires.</summary>
    internal bool NeedsResize(UIRect rect)
    {
        var size = rect.Size;
        var wanted = Mode switch
        {
            AspectMode.WidthControlsHeight => new(size.X, size.X / Ratio),
            AspectMode.HeightControlsWidth => new(size.Y * Ratio, size.Y),
            AspectMode.FitInParent or AspectMode.CoverParent or AspectMode.LimitWidth => FittedToParent(rect),
            _ => size,
        };
        // The tolerance of 0.01 units keeps rounding errors from making the layout dirty again.
        return Vector2.DistanceSquared(size, wanted) > 1e-4f;
    }

    private Vector2 FittedToParent(UIRect rect)
    {
        var room = rect.ParentSize;
        if (Mode == AspectMode.LimitWidth)
            return new(Math.Min(room.X, room.Y * Ratio), room.Y);
        // A parent of 100 x 100 at ratio 2 gives 100 x 50 when fitting and 200 x 100 when
        // covering.
        bool byWidth = (room.X < room.Y * Ratio) == (Mode == AspectMode.FitInParent);
        return byWidth ? new(room.X, room.X / Ratio) : new(room.Y * Ratio, room.Y);
    }

    private void Change<T>(ref T stored, T value)
    {
        if (Setting.Change(ref stored, value))
            Object?.Rect?.LayoutChanged();
    }
}
