/*
 * Opens one loading view per sample method: each passes its own LoadingViewType to the shared
 * Show, which asks the WindowsManager for the view.
 */
namespace Brask.Sarvik.UI;

/// <summary>Loading views to look at.</summary>
public static class SampleLoading
{
    [SampleScreen] public static void LoadingGeneric() => Show(LoadingViewType.GENERIC);
    [SampleScreen] public static void LoadingServer() => Show(LoadingViewType.SERVER);
    [SampleScreen] public static void LoadingUI() => Show(LoadingViewType.UI);
    [SampleScreen] public static void LoadingDesync() => Show(LoadingViewType.DESYNC);
    [SampleScreen] public static void LoadingDimmer() => Show(LoadingViewType.DIMMER);
    [SampleScreen] public static void LoadingPurchase() => Show(LoadingViewType.IAP);
    [SampleScreen] public static void LoadingThrobber() => Show(LoadingViewType.BLOCKING_THROBBER);
    [SampleScreen] public static void LoadingModeChange() => Show(LoadingViewType.MODE_CHANGE);
    [SampleScreen] public static void LoadingBlack() => Show(LoadingViewType.BLACK_BLOCKER);
    [SampleScreen] public static void LoadingBattle() => Show(LoadingViewType.COMBAT_MODE);

    /// <summary>
    /// Blocking of input is decided here for all the samples alike, so a new one needs only its
    /// type.
    /// </summary>
    private static void Show(LoadingViewType type) => WindowsManager.ShowLoading(type, blockInput: true);
}
