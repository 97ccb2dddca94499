using Brask.Events;
using Brask.Pellam.UI.Store;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The store, with a tab for each category of products.</summary>
public sealed class StoreWindowController : SarvikWindowController
{
    [Stored] private StoreTabsController _StoreTabsController = null!;
    [Stored] private StorePoolController _StorePoolController = null!;

    [SampleScreen(Player = "Veteran")]
    public static void Store() => SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Store, "SPECIALS");

    public override void OnOpen()
    {
        _StorePoolController.InitializePools();
        base.OnOpen();
    }

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        _StoreTabsController.SetHeaderWidget(_topBar.Live()?.GetWidgetInstance<TopBarTextWidget>(OverlayWidgetConfig.WidgetType.LeftAlignedTitle));
    }

    public override void OnBackButton()
    {
        base.OnBackButton();
        HubMode.ShowHubMode(new(), null);
    }

    public override void Close()
    {
        _StorePoolController.ClearPools();
        base.Close();
    }

    /// <param name="config">A category, which may be followed by a slash and a product's id. Null changes nothing.</param>
    public void GoTo(object? config)
    {
        if (config == null)
            return;
        string[] parts = (config as string ?? "").Split('/');
        if (parts[0].Length > 0)
            _StoreTabsController.GoToTab(parts[0], parts.ElementAtOrDefault(1));
        NotificationsManager.Instance.RemoveAllNotifications(NotificationType.STORE);
    }
}
