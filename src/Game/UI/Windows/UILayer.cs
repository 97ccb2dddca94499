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

    /// <summary>Story, tutorial and notifications. Neither takes the top from a window nor gives it back.</summary>
    DIALOGUE = 5,

    /// <summary>Like <see cref="DIALOGUE"/>, for whatever covers a wait.</summary>
    LOADING = 6,

    /// <summary>Popups over everything.</summary>
    CRITICAL = 7,

    /// <summary>How many there are.</summary>
    NUM_UILayer = 8,
}
