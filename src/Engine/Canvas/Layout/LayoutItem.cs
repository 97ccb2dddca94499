using System.Numerics;

namespace Engine;

/// <summary>Says what the object wants from the layout above it, over whatever its other components want.</summary>
[NeedsRect]
public class LayoutItem : Component, IMeasurable
{
    private static readonly Vector2 unset = new(-1);

    /// <summary>Width and height; below zero there is no opinion. So for the next two.</summary>
    [Stored]
    public Vector2 Min { get; set => Change(ref field, value); } = unset;

    [Stored]
    public Vector2 Preferred { get; set => Change(ref field, value); } = unset;

    [Stored]
    public Vector2 Flexible { get; set => Change(ref field, value); } = unset;

    /// <summary>The layout above passes it over.</summary>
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
