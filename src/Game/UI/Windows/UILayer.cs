namespace Brask.Sarvik.UI;

/// <summary>The layers of windows, each drawn over those before it.</summary>
public enum UILayer
{
    BATTLE = 0,

    /// <summary>Full screens.</summary>
    SCREEN = 1,

    OVERLAY = 2,
    POPUP = 3,
    TOPBAR = 4,

    /// <summary>Story, tutorial and notifications. They don't change which window is the top one.</summary>
    DIALOGUE = 5,

    /// <summary>Like <see cref="DIALOGUE"/>, for loading views.</summary>
    LOADING = 6,

    /// <summary>Popups over everything.</summary>
    CRITICAL = 7,

    /// <summary>The number of layers.</summary>
    NUM_UILayer = 8,
}
