namespace Engine;

/// <summary>How an <see cref="AspectFitter"/> keeps its ratio.</summary>
public enum AspectMode
{
    None,

    /// <summary>The height follows the width.</summary>
    WidthControlsHeight,

    /// <summary>The width follows the height.</summary>
    HeightControlsWidth,

    /// <summary>As large as fits into the parent.</summary>
    FitInParent,

    /// <summary>As small as still covers the parent.</summary>
    CoverParent,
}
