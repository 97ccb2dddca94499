/*
 * Hosts the store's tabs and leads callers to a category or to one product's checkout. GoTo splits
 * a config string and hands its parts to the tabs controller, which picks the page. The pools are
 * set up before the base class opens the window and cleared before it closes it. The static
 * methods open the window at a fixed place for sample screens, some of them after buying a few
 * products.
 */
using Brask.Events;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Pellam.UI.Store;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The store, with a tab for each category of products.</summary>
public sealed class StoreWindowController : SarvikWindowController
{
    [Stored] private StoreTabsController _StoreTabsController = null!;
    [Stored] private StorePoolController _StorePoolController = null!;

    [SampleScreen(Player = "Veteran")]
    public static void Store() => OpenAt("SPECIALS");

    [SampleScreen(Player = "Veteran")]
    public static void StoreStall() => OpenAt("ROTATING");

    [SampleScreen(Player = "AfterTutorial")]
    public static void StoreClanShelfWithoutClan() => OpenAt("GUILD");

    [SampleScreen(Player = "AfterTutorial")]
    public static void StoreArenaShelfLocked() => OpenAt("PVP");

    [SampleScreen(Player = "Veteran")]
    public static void StoreWares() => OpenAt("CURRENCY");

    [SampleScreen(Player = "Veteran")]
    public static void StoreUsefulThings() => OpenAt("CONSUMABLE");

    [SampleScreen(Player = "Veteran")]
    public static void StoreSoldOut() => ShowSoldOut("SPECIALS");

    [SampleScreen(Player = "Veteran")]
    public static void StoreStallSoldOut() => ShowSoldOut("ROTATING");

    [SampleScreen(Player = "Veteran")]
    public static void StoreWaresSoldOut() => ShowSoldOut("PVP");

    [SampleScreen(Player = "Veteran")]
    public static void StoreCheckout() => OpenAt("GUILD/clan_oil");

    [SampleScreen(Player = "Veteran")]
    public static void StoreTalismanCheckout() => OpenAt("PVP/arena_feather");

    [SampleScreen(Player = "Veteran")]
    public static void StoreShieldCheckout() => OpenAt("CONSUMABLE/do_not_disturb");

    [SampleScreen(Player = "Veteran")]
    public static void StoreBoostCheckout() => OpenAt("CONSUMABLE/pay_day");

    [SampleScreen(Player = "Veteran")]
    public static void StoreSpecialCheckout() => OpenAt("SPECIALS/scholars_box");

    /// <param name="config">A category, which may be followed by a slash and a product's id. Null changes nothing.</param>
    public void GoTo(object? config)
    {
        if (config == null)
            return;
        // "GUILD/clan_oil" gives the tab GUILD and the product clan_oil, while "PVP" gives the tab
        // alone and null for the product. With nothing before the slash no tab is chosen, but the
        // store's notifications are still removed.
        string[] parts = (config as string ?? "").Split('/');
        if (parts[0].Length > 0)
            _StoreTabsController.GoToTab(parts[0], parts.ElementAtOrDefault(1));
        NotificationsManager.Instance.RemoveAllNotifications(NotificationType.STORE);
    }

    public override void OnOpen()
    {
        _StorePoolController.InitializePools();
        base.OnOpen();
    }

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        // Without a top bar the tabs get null and show no title. Otherwise the widget is filled at
        // once if a tab is already current, and again on later tab changes.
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

    /// <summary>What was sold out for the day can be bought again.</summary>
    [Handler]
    public void OnNewDay() => ServiceLocator.Require<IStoreManager>().GetUserStore();

    private static void OpenAt(string config) =>
        WindowsManager.Open<StoreWindowController>(Const.STORE_SCREEN_PREFAB, UILayer.POPUP)?.GoTo(config);

    /// <summary>
    /// Buys the same three products whatever the category, which only decides the tab that is shown
    /// afterwards. The rotating one is the second in its list, so that store must hold at least
    /// two.
    /// </summary>
    private static void ShowSoldOut(string category)
    {
        var store = ServiceLocator.Require<IStoreManager>();
        store.Buy("scholars_box", ProductCategories.SPECIALS, null);
        store.Buy("arena_star", ProductCategories.PVP, null);
        store.Buy(store.GetRotatingStoreProducts()[1].UID, ProductCategories.ROTATING, null);
        OpenAt(category);
    }
}
