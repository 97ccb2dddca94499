namespace Engine;

/// <summary>A component that tells layouts how large its object would like to be.</summary>
public interface IMeasurable
{
    /// <summary>Asked for <see cref="Axis.X"/> first; when asked for <see cref="Axis.Y"/> the width is final.</summary>
    LayoutSize Measure(Axis axis);
}
