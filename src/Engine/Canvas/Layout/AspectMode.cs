namespace Engine;

/// <summary>How an <see cref="AspectFitter"/> keeps its ratio.</summary>
public enum AspectMode
{
    None,

    /// <summary>The height follows the width.</summary>
    WidthControlsHeight,

    /// <summary>The width follows the height.</summary>
    HeightControlsWidth,

    /// <summary>The largest size that fits in the parent.</summary>
    FitInParent,

    /// <summary>The smallest size that covers the parent.</summary>
    CoverParent,

    /// <summary>The parent's size, but never wider than the ratio.</summary>
    LimitWidth,
}
