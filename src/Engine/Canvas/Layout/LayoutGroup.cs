namespace Engine;

/// <summary>
/// Arranges the children of its rectangle. Sizes are measured bottom-up and positions assigned top-down, x before y.
/// </summary>
[NeedsRect]
public abstract class LayoutGroup : Component, IMeasurable
{
    private readonly List<UIRect> items = [];
    private LayoutSize wantedWidth, wantedHeight;

    [Stored]
    public Insets Padding { get; set => SetAndInvalidate(ref field, value); }

    /// <summary>The alignment of the children within the free space.</summary>
    [Stored]
    public Align Align { get; set => SetAndInvalidate(ref field, value); }

    /// <summary>The active children that are not ignored, in order.</summary>
    protected internal IReadOnlyList<UIRect> Items => items;

    public LayoutSize Measure(Axis axis) => axis == Axis.X ? wantedWidth : wantedHeight;

    /// <summary>Measures the group from its items, including padding.</summary>
    protected abstract LayoutSize MeasureItems(Axis axis);

    /// <summary>Positions the items along one axis by calling <see cref="Place"/> for each.</summary>
    protected abstract void Arrange(Axis axis);

    /// <summary>Measures an item from its components or its current size.</summary>
    protected static LayoutSize MeasureItem(UIRect item, Axis axis) => LayoutPass.MeasureRect(item, axis);

    protected float InnerLength(Axis axis) => Object.Rect!.Size[(int)axis] - PaddingAlong(axis);

    protected float PaddingAlong(Axis axis) => axis == Axis.X ? Padding.Left + Padding.Right : Padding.Top + Padding.Bottom;

    /// <summary>The left or top padding.</summary>
    protected float PaddingBefore(Axis axis) => axis == Axis.X ? Padding.Left : Padding.Top;

    /// <summary>The fraction of free space before the items: 0 for left or top, 1 for right or bottom.</summary>
    protected float AlignAlong(Axis axis) => (axis == Axis.X ? (int)Align % 3 : (int)Align / 3) / 2f;

    /// <summary>Places an item at a distance from the left or top edge, optionally resizing it.</summary>
    protected static void Place(UIRect item, Axis axis, float start, float? length = null)
    {
        int i = (int)axis;
        float size = length ?? item.Size[i];
        var (min, max, position, delta) = (item.AnchorMin, item.AnchorMax, item.Position, item.SizeDelta);
        // Anchor to the top left corner: 0 on the x axis, 1 on the y axis.
        min[i] = max[i] = i;
        delta[i] = size;
        position[i] = axis == Axis.X ? start + size * item.Pivot.X : -start - size * (1 - item.Pivot.Y);
        item.Set(min, max, position, delta);
    }

    /// <summary>Schedules a layout before the next draw. Subclasses call it when a setting changes.</summary>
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
