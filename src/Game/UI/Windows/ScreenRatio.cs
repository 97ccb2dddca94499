namespace Brask.Sarvik.UI;

/// <summary>Shapes of the window, for layouts that depend on them.</summary>
public enum ScreenRatio
{
    /// <summary>At least twice as wide as high.</summary>
    RATIO_IPHONEX = 0,

    RATIO_16_9 = 1,
    RATIO_4_3 = 2,

    /// <summary>Counts as <see cref="RATIO_4_3"/>.</summary>
    RATIO_3_2 = 3,
}
