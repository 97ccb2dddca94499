using System.Numerics;

namespace Engine;

/// <summary>
/// Arranges the children of its rectangle. Sizes are measured from the children up, places given from the root down,
/// the x axis before the y axis.
/// </summary>
[NeedsRect]
public abstract class LayoutGroup : Component, IMeasurable
{
    private readonly List<UIRect> items = [];
    private LayoutSize wantedWidth, wantedHeight;

    [Stored]
    public Insets Padding { get; set => SetAndInvalidate(ref field, value); }

    /// <summary>Where the children lie in the room that they leave over.</summary>
    [Stored]
    public Align Align { get; set => SetAndInvalidate(ref field, value); }

    /// <summary>The children that take part: active and not ignored, in their order.</summary>
    protected internal IReadOnlyList<UIRect> Items => items;

    public LayoutSize Measure(Axis axis) => axis == Axis.X ? wantedWidth : wantedHeight;

    /// <summary>How long the group would like to be with what its items want, padding included.</summary>
    protected abstract LayoutSize MeasureItems(Axis axis);

    /// <summary>Gives the items their place along one axis, each with <see cref="Place"/>.</summary>
    protected abstract void Arrange(Axis axis);

    /// <summary>What an item wants, by its own size or by what its components ask for.</summary>
    protected static LayoutSize MeasureItem(UIRect item, Axis axis) => LayoutPass.MeasureRect(item, axis);

    protected float InnerLength(Axis axis) => Object.Rect!.Size[(int)axis] - PaddingAlong(axis);

    protected float PaddingAlong(Axis axis) => axis == Axis.X ? Padding.Left + Padding.Right : Padding.Top + Padding.Bottom;

    /// <summary>Padding before the first item: at the left, and at the top.</summary>
    protected float PaddingBefore(Axis axis) => axis == Axis.X ? Padding.Left : Padding.Top;

    /// <summary>The part of free room that stays before the items: 0 at the left and at the top, 1 at the right and at the foot.</summary>
    protected float AlignAlong(Axis axis) => (axis == Axis.X ? (int)Align % 3 : (int)Align / 3) / 2f;

    /// <summary>Puts an item that far from the left or upper edge, with a new length or its own.</summary>
    protected static void Place(UIRect item, Axis axis, float start, float? length = null)
    {
        int i = (int)axis;
        float size = length ?? item.Size[i];
        var (min, max, position, delta) = (item.AnchorMin, item.AnchorMax, item.Position, item.SizeDelta);
        // Hung to the upper left corner: 0 on the x axis, 1 on the y axis.
        min[i] = max[i] = i;
        delta[i] = size;
        position[i] = axis == Axis.X ? start + size * item.Pivot.X : -start - size * (1 - item.Pivot.Y);
        item.Set(min, max, position, delta);
    }

    /// <summary>Asks for a new arrangement before the next picture. Settings of subclasses call it when they change.</summary>
    protected void InvalidateLayout() => Object?.Rect?.LayoutChanged();

    protected void SetAndInvalidate<T>(ref T stored, T value)
    {
        if (Setting.Change(ref stored, value))
            InvalidateLayout();
    }

    protected override void OnEnable()
    {
        if (Object.Rect is not { } rect)
            return;
        rect.Group = this;
        InvalidateLayout();
    }

    protected override void OnDisable()
    {
        if (Object.Rect is not { } rect || rect.Group != this)
            return;
        InvalidateLayout();
        rect.Group = null;
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var group = (LayoutGroup)copy;
        group.Padding = Padding;
        group.Align = Align;
    }

    internal void Gather()
    {
        items.Clear();
        var children = Object.Children;
        for (int i = 0; i < children.Count; i++)
            if (children[i] is { ActiveInTree: true, Rect: { } rect } child && child.Get<LayoutItem>() is not { Ignore: true })
                items.Add(rect);
    }

    internal void MeasureNow(Axis axis)
    {
        var wanted = MeasureItems(axis);
        if (axis == Axis.X)
            wantedWidth = wanted;
        else
            wantedHeight = wanted;
    }

    internal void ArrangeNow(Axis axis) => Arrange(axis);
}
