/*
 * Registers itself as the fitter of its object's rect while enabled, which is also how a layout
 * group recognises labels that may shrink. Fit measures the rect's content along one axis and sets
 * the length from the result, and a changed mode requests a new layout.
 */
namespace Engine;

/// <summary>Sizes the object to fit its content, such as a list's rows or a label's text.</summary>
[NeedsRect]
public sealed class SizeFitter : Component
{
    [Stored]
    public FitMode Width { get; set => Change(ref field, value); }

    [Stored]
    public FitMode Height { get; set => Change(ref field, value); }

    protected override void OnEnable()
    {
        if (Object.Rect is not { } rect)
            return;
        rect.Fitter = this;
        rect.LayoutChanged();
    }

    protected override void OnDisable()
    {
        // Another fitter may have registered on this rect since, and must stay.
        if (Object.Rect is { } rect && rect.Fitter == this)
            rect.Fitter = null;
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var fitter = (SizeFitter)copy;
        fitter.Width = Width;
        fitter.Height = Height;
    }

    internal void Fit(UIRect rect, Axis axis)
    {
        var mode = axis == Axis.X ? Width : Height;
        // An axis without a mode keeps its length and isn't measured.
        if (mode == FitMode.None)
            return;
        var wanted = LayoutPass.MeasureRect(rect, axis);
        rect.SetLength(axis, mode == FitMode.Min ? wanted.Min : wanted.Preferred);
    }

    private void Change(ref FitMode stored, FitMode value)
    {
        if (Setting.Change(ref stored, value))
            Object?.Rect?.LayoutChanged();
    }
}
