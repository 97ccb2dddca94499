using Brask.Pellam.Services;

namespace Brask.Sarvik.UI;

/// <summary>Leads back to the hub.</summary>
public sealed class TopBarMainMenuButton : TopBarNavigationButton
{
    /// <summary>Whether the front screen keeps the player in place by disabling this button.</summary>
    public static bool IsNavigationLocked =>
        ServiceLocator.Get<OverlayController>()?.GetWidgetInstance<TopBarMainMenuButton>(OverlayWidgetConfig.WidgetType.MenuButton)?.IsEnabled() == false;

    public void SetBeforeMenuAction(Action? action) => BeforeAction = action;

    public void ClearBeforeMenuAction() => BeforeAction = null;

    public void OpenMenuScreen() => Open();

    protected override void Open() => SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Hub);
}
