namespace Engine;

/// <summary>A component that reports its preferred size to layouts.</summary>
public interface IMeasurable
{
    /// <summary>Called for <see cref="Axis.X"/> first. When it is called for <see cref="Axis.Y"/>, the width is final.</summary>
    LayoutSize Measure(Axis axis);
}
