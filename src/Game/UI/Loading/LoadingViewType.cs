/*
 * Keys the loading views; LoadingLayerController sorts by these numbers and, after hiding one,
 * reactivates the lowest left.
 */
namespace Brask.Sarvik.UI;

public enum LoadingViewType
{
    GENERIC = 0,
    SERVER = 1,
    UI = 2,
    DESYNC = 3,
    INVISIBLE = 4,
    DIMMER = 5,
    FTE = 6,
    IAP = 7,
    BLOCKING_THROBBER = 8,
    MODE_CHANGE = 9,
    BLACK_BLOCKER = 10,
    COMBAT_MODE = 11,
}
