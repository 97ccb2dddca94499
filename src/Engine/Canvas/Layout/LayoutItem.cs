using System.Numerics;

namespace Engine;

/// <summary>Overrides the sizes that the object's other components report to the parent layout.</summary>
[NeedsRect]
public class LayoutItem : Component, IMeasurable
{
    private static readonly Vector2 unset = new(-1);

    /// <summary>The min width and height. Here and in the other sizes, a negative value means unset.</summary>
    [Stored]
    public Vector2 Min { get; set => Change(ref field, value); } = unset;

    [Stored]
    public Vector2 Preferred { get; set => Change(ref field, value); } = unset;

    [Stored]
    public Vector2 Flexible { get; set => Change(ref field, value); } = unset;

    /// <summary>Excludes the object from the parent layout.</summary>
    [Stored]
    public bool Ignore { get; set => Change(ref field, value); }

    public LayoutSize Measure(Axis axis) => new(Min[(int)axis], Preferred[(int)axis], Flexible[(int)axis]);

    protected override void OnEnable() => Object.Rect?.PreferredSizeChanged();
    protected override void OnDisable() => Object.Rect?.PreferredSizeChanged();

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var item = (LayoutItem)copy;
        item.Min = Min;
        item.Preferred = Preferred;
        item.Flexible = Flexible;
        item.Ignore = Ignore;
    }

    private void Change<T>(ref T stored, T value)
    {
        if (Setting.Change(ref stored, value))
            Object?.Rect?.PreferredSizeChanged();
    }
}
