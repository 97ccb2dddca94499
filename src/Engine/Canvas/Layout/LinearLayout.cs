/*
 * Lays out items in a line, one axis per call. MeasureItems reports the request of the whole
 * group: the sum of the items along the line, the largest item across it, plus padding. Arrange
 * divides the inner length into slots and puts each item into its slot. Both get item requests
 * from SizeOf, so measuring and arranging agree as long as new sizing rules go there.
 */
namespace Engine;

/// <summary>The base class of <see cref="Row"/> and <see cref="Column"/>.</summary>
public abstract class LinearLayout(Axis along) : LayoutGroup
{
    [Stored]
    public float Spacing { get; set => SetAndInvalidate(ref field, value); }

    /// <summary>Sets the children's widths from their requests. Otherwise they keep their own.</summary>
    [Stored]
    public bool ControlWidth { get; set => SetAndInvalidate(ref field, value); }

    [Stored]
    public bool ControlHeight { get; set => SetAndInvalidate(ref field, value); }

    /// <summary>Distributes free width among the children, even if none is flexible.</summary>
    [Stored]
    public bool ExpandWidth { get; set => SetAndInvalidate(ref field, value); }

    [Stored]
    public bool ExpandHeight { get; set => SetAndInvalidate(ref field, value); }

    /// <summary>Labels that are as wide as their text give way when the row is too narrow; other children keep their width.</summary>
    [Stored]
    public bool ShrinkLabels { get; set => SetAndInvalidate(ref field, value); }

    protected override LayoutSize MeasureItems(Axis axis)
    {
        var total = axis == along ? Sum(axis) : Largest(axis);
        float padding = PaddingAlong(axis);
        return new(total.Min + padding, total.Preferred + padding, total.Flexible);
    }

    protected override void Arrange(Axis axis)
    {
        if (axis == along)
            ArrangeAlong(axis);
        else
            ArrangeAcross(axis);
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var line = (LinearLayout)copy;
        line.Spacing = Spacing;
        line.ShrinkLabels = ShrinkLabels;
        line.ControlWidth = ControlWidth;
        line.ControlHeight = ControlHeight;
        line.ExpandWidth = ExpandWidth;
        line.ExpandHeight = ExpandHeight;
    }

    private bool Controls(Axis axis) => axis == Axis.X ? ControlWidth : ControlHeight;

    private bool Shrinks(UIRect item, Axis axis) =>
        ShrinkLabels && axis == Axis.X && item.Fitter is { Width: FitMode.Preferred } && item.Object.Get<Label>() is not null;

    /// <summary>
    /// An item whose size isn't controlled asks for its own length as min and preferred, so it
    /// can't be squeezed, while a shrinking label gets a min of 0. Expanding raises the flexible
    /// share to at least 1; a share of 3 stays 3.
    /// </summary>
    private LayoutSize SizeOf(UIRect item, Axis axis)
    {
        float own = item.Size[(int)axis];
        var wanted = Controls(axis) ? MeasureItem(item, axis) : new LayoutSize(Shrinks(item, axis) ? 0 : own, own);
        bool expands = axis == Axis.X ? ExpandWidth : ExpandHeight;
        return expands ? wanted with { Flexible = Math.Max(1, wanted.Flexible) } : wanted;
    }

    private LayoutSize Sum(Axis axis)
    {
        // Gaps count towards both min and preferred, so they don't shrink: three items 10 apart
        // need 20. The lower bound keeps an empty group from getting a negative gap.
        float gaps = Spacing * Math.Max(0, Items.Count - 1);
        var total = new LayoutSize(gaps, gaps);
        for (int i = 0; i < Items.Count; i++)
        {
            var item = SizeOf(Items[i], axis);
            total = new(total.Min + item.Min, total.Preferred + item.Preferred, total.Flexible + item.Flexible);
        }
        return total;
    }

    private LayoutSize Largest(Axis axis)
    {
        // Starting from zeros keeps unset, negative requests out of the result.
        var greatest = new LayoutSize(0, 0);
        for (int i = 0; i < Items.Count; i++)
            greatest = greatest.Max(SizeOf(Items[i], axis));
        return greatest;
    }

    /// <summary>
    /// Two items with min 20 and preferred 60, 10 apart, total 50 and 130. In a length of 90,
    /// fullness is 40 / 80 = 0.5 and each slot is 40. In 200 with a flexible share of 1 each, the
    /// spare 70 makes each slot 95.
    /// </summary>
    private void ArrangeAlong(Axis axis)
    {
        var total = Sum(axis);
        float inner = InnerLength(axis);
        float spare = inner - total.Preferred;
        float share = spare > 0 && total.Flexible > 0 ? spare / total.Flexible : 0;
        // If space is short, all items shrink proportionally towards their min.
        float fullness = total.Preferred > total.Min
            ? Math.Clamp((inner - total.Min) / (total.Preferred - total.Min), 0, 1)
            : 1;
        float used = total.Min + (total.Preferred - total.Min) * fullness;
        // Flexible items use up the spare length, so alignment matters only without them. If even
        // the mins don't fit, the difference is negative and alignment shifts the overflow.
        float at = PaddingBefore(axis) + (share > 0 ? 0 : (inner - used) * AlignAlong(axis));
        for (int i = 0; i < Items.Count; i++)
        {
            var item = SizeOf(Items[i], axis);
            float slot = item.Min + (item.Preferred - item.Min) * fullness + item.Flexible * share;
            PlaceInSlot(Items[i], axis, at, slot);
            at += slot + Spacing;
        }
    }

    private void ArrangeAcross(Axis axis)
    {
        float inner = InnerLength(axis);
        for (int i = 0; i < Items.Count; i++)
        {
            var item = SizeOf(Items[i], axis);
            // With an inner length of 100, an item with min 20 and preferred 60 gets 60, or 100 if
            // flexible. The inner Max keeps the upper bound from falling below the min, on which
            // Clamp would throw.
            float length = Math.Clamp(inner, item.Min, item.Flexible > 0 ? Math.Max(inner, item.Min) : item.Preferred);
            PlaceInSlot(Items[i], axis, PaddingBefore(axis) + (inner - length) * AlignAlong(axis), length);
        }
    }

    private void PlaceInSlot(UIRect item, Axis axis, float start, float slot)
    {
        // A label is resized only when its slot is narrower than it is; in a wider one it keeps
        // its width and is aligned, like other uncontrolled items.
        if (Controls(axis) || (Shrinks(item, axis) && slot < item.Size.X))
            Place(item, axis, start, slot);
        else
            Place(item, axis, start + (slot - item.Size[(int)axis]) * AlignAlong(axis));
    }
}
