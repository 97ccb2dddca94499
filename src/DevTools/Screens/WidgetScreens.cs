/*
 * Shows top bars, list cells, effects, tooltips and small popups with fixed sample values. The top
 * bar screens call ShowTopBar, which sets up the bar from lists of widget types, and then fetch
 * single widgets from it to fill them. Other screens lay out prefabs with CreateBoard and Place,
 * which the talisman screens use too. Times are given relative to the current UTC time, so the
 * countdowns look the same on each run.
 */
using System.Numerics;
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;
using static Brask.Sarvik.UI.OverlayWidgetConfig.WidgetType;

namespace Brask.Sarvik.DevTools;

/// <summary>Shows the shared widgets without the screens that use them.</summary>
public static class WidgetScreens
{
    [SampleScreen(Player = "Veteran")]
    public static void TopBarOfHub()
    {
        var bar = ShowTopBar("", [PlayerInfo], [Keys, SoftCurrency, PremiumCurrency], [Boosts, News, Mailbox, Settings, MenuButton],
            bottom: [Trophies, PvpCurrency, PvpEnergy, SiegePoints, GuildCurrency, PODKeys, RaidTickets, SoulDust]);
        // A widget can be fetched only after ShowTopBar has set the configuration that lists it.
        var keys = bar.GetWidgetInstance<TopBarTooltipConfig>(Keys)!;
        keys.Later(0.1f, keys.OnClickTopBar);
    }

    [SampleScreen(Player = "Veteran")]
    public static void TopBarOfHeroes()
    {
        var bar = ShowTopBar("ID_FEATURE_MERCENARYCOLLECTION", [BackButton, Title, MercenaryCapacity, Might, LockButton, InfoButton], [],
            [SellButton, SortButton, Boosts, HelpButton],
            bottom: [PartyStats, SetUnsummonModeButton, UnequipAllTalismansButton, SwapAllTalismansButton, GenericRoundButton, SaveCastleButton]);
        bar.SetWidgetText(Might, 4218);
        bar.GetWidgetInstance<TopBarCapacityWidget>()!.SetView(Const.INLINE_ICON_CAPACITY, 22, 40);
        var boosts = bar.GetWidgetInstance<TopBarBoostButtonWidget>(Boosts)!;
        // The click is delayed by 0.3 instead of being made at once, while the bar is still being
        // set up.
        boosts.Later(0.3f, boosts.OnClick);
    }

    [SampleScreen(Player = "Veteran")]
    public static void TopBarWithTabs()
    {
        var bar = ShowTopBar("ID_FEATURE_CASTLESIEGE", [BackButton, Title, Tabs], [], [ShieldWidget, RefreshNotification, MenuButton],
            bottom: [WidgetType.Timer, WidgetType.Dropdown, Notification, GenericButton, UndoCastleButton, RevertCastleButton, ClearSiegePathButton]);
        double now = ServiceLocator.Require<ITimeProvider>().GetUTCTime();
        bar.GetWidgetInstance<TopBarTabWidgetController>()!.Init(new() { TabNamesAndPips = new() { [Texts.Localize("ID_SIEGE_RANKING_TAB_CURRENT")] = 0, [Texts.Localize("ID_SIEGE_RANKING_TAB_PREVIOUS")] = 3 }, FirstLoad = true });
        // 130 seconds back is 2 minutes and 10 seconds ago.
        bar.GetWidgetInstance<TopBarRefreshWidgetController>()!.Init(now - 130, "", null);
        // 3725 seconds ahead leaves 1 hour, 2 minutes and 5 seconds.
        bar.GetWidgetInstance<TopBarTimer>()!.Init(now + 3725, labelText: Texts.Localize("ID_NEWS_ENDS_IN"));
        bar.GetWidgetInstance<TopBarDropDownWidget>()!.SetOptions(["Normal", "Hard"], ["normal", "hard"], null);
        bar.GetWidgetInstance<TopBarNotificationWidget>()!.ShowRanking(isRanked: false, 50, Const.INLINE_ICON_STAR);
        bar.GetWidgetInstance<TopBarGenericButtonWidget>()!.Init(null, Texts.Localize("ID_TABS_SIEGEREWARDS"));
        bar.GetWidgetInstance<TopBarMainMenuButton>(MenuButton)!.SetEnabled(false);
    }

    [SampleScreen]
    public static void ListCells()
    {
        var board = CreateBoard();
        string[] items = ["sc", "hc", "item_potion_large", "item_scroll_rare", "awaken_fire", "item_lamp_oil"];
        // Cells stand 140 apart, from x -490 to 210. The number passed with the item grows by 7,
        // from 0 for the first to 35 for the sixth.
        foreach (var (i, id) in items.Index())
            Place<ItemInfoWidget>(Const.ITEM_CARD_PREFAB, board, new(140 * i - 490, 250)).SetItem(Consumables.FindItemByKey(id, i * 7)!, null);
        for (int rank = 1; rank <= 5; rank++)
        {
            // Each row differs in one detail: rank 2 has no second name, rank 4 is the user, and
            // the fifth gets rank 0 from the remainder. Scores fall from 540 to 300, and y goes
            // from 118 down to -170.
            Place<LeaderboardListBaseCell>(Const.GLOBAL_DIR + "LeaderboardCell", board, new(-176, 190 - 72 * rank)).Init(new()
            {
                Rank = rank % 5,
                MainName = "Ingrid#2041",
                SubName = rank == 2 ? null : "Northern Lamps",
                IsUser = rank == 4,
                Score = 600 - 60 * rank,
                ScoreFormat = Const.INLINE_ICON_TROPHY + "{0}",
                TimeText = "4:20",
            });
        }
        Place<GuildBannerController>(Const.GUILD_BANNER_PREFAB, board, new(400, 0)).Init(GuildBannerController.GetDefaultBannerConfig());
    }

    [SampleScreen]
    public static void WidgetEffects()
    {
        // Loaded synchronously and first, so that the bundle's contents are in place before PlayEC
        // runs.
        AssetManager.Instance!.LoadBundleSync("fx_bundle");
        var board = new SceneObject("Effects", rect: true);
        WindowsManager.AddToCanvas(board, UILayer.SCREEN);
        // Makes two cards to compare: the left one in colour with the effect drawn directly, the
        // right one without colour and with the effect in a render texture.
        foreach (bool isFilmed in (bool[])[false, true])
        {
            var card = Place<ItemInfoWidget>(Const.ITEM_CARD_PREFAB, board, new(isFilmed ? 150 : -150, 0));
            card.SetItem(Consumables.FindItemByKey("hc", 50)!, null);
            card.Object.Add<UIMaterialController>().desaturation = isFilmed ? 1 : 0;
            // The two ways need different sizes: the render texture gets an area of 256 by 256 at
            // scale 1, the direct effect an area of 1 by 1 at scale 60. Both are set before the
            // effect plays.
            var effect = new SceneObject("Effect", card.Object).Add<UIFXController>();
            (effect.ECString, effect.IsRenderTexture) = ("ec_ui_shine", isFilmed);
            (effect.Rect.SizeDelta, effect.Transform.LocalScale) = isFilmed ? (new Vector2(256), Vector3.One) : (Vector2.One, new Vector3(60));
            effect.PlayEC();
        }
    }

    [SampleScreen]
    public static void BoostList()
    {
        double now = ServiceLocator.Require<ITimeProvider>().GetUTCTime();
        // EndTime is a point in time, not a duration, hence the sum. The calls below give 1:02:05
        // and 2 days, 7:33:20 to run.
        TopbarBoostWidgetCell.Config Boost(string text, int seconds) =>
            new() { Modifier = new ModifierEvent { Title = "ID_MODIFIERS_MOD_PAY_DAY_NAME", Description = text, Icon = "item_boost_coins", EndTime = now + seconds } };
        // The second description is the localized text four times over, so the list holds a short
        // cell and a long one.
        var list = new BoostsTooltipWidget.Config
        {
            Configs = [Boost("ID_EVENT_MOD_PAY_DAY", 3725), Boost(string.Join(' ', Enumerable.Repeat(Texts.Localize("ID_EVENT_MOD_PAY_DAY"), 4)), 200000)],
        };
        // The tooltip's place is a share of the window: in one of 1000 by 500 it is at 400, 400
        // before the conversion to world coordinates.
        ServiceLocator.Require<ITooltipProvider>().OpenTooltip(
            new() { ObjPrefab = Const.TOPBAR_BOOST_TOOL_TIP_PREFAB, ObjConfig = list },
            WindowsManager.UIScreenToWorldPoint(new(Screen.Size * new Vector2(0.4f, 0.8f), 0)));
    }

    [SampleScreen]
    public static void ModeInfo() =>
        ModeInfoPopupController.Show("ID_POD_INFO_POPUP_HEADER", "ID_POD_INFO_POPUP_BODY1", "ID_POD_INFO_POPUP_BODY2", "ID_POD_INFO_POPUP_BODY3");

    [SampleScreen]
    public static void OutOfEnergy() => WindowsManager.Open(Const.OUT_OF_ENERGY_POPUP_PREFAB, UILayer.POPUP);

    [SampleScreen]
    public static void MessageInput() =>
        WindowsManager.Open<InputMessagePopupController>(Const.MESSAGE_INPUT_POPUP_PREFAB, UILayer.POPUP)?.Init(null, Texts.Localize("ID_GUILD_TYPE_ASK_TO_JOIN"), Texts.Localize("ID_GUILD_JOIN_REQUEST_MESSAGE"));

    /// <summary>The hub's top bar, or a new one where there is no hub.</summary>
    public static OverlayController GetTopBar()
    {
        // An existing bar is reused, so callers may find widgets and settings on it until they
        // call SetConfig.
        if (ServiceLocator.Get<OverlayController>() is { } existing)
            return existing;
        var bar = UIPrefabsManager.Load<OverlayController>(Const.GLOBAL_TOP_BAR_PREFAB)!;
        // The bar goes on a layer of its own, which ShowTopBar does not clear when it closes the
        // SCREEN layer.
        WindowsManager.AddToCanvas(bar.Object, UILayer.TOPBAR);
        return bar;
    }

    private static OverlayController ShowTopBar(string title, WidgetType[] left, WidgetType[] center, WidgetType[] right, WidgetType[] bottom)
    {
        var config = OverlayController.Config.Top(title, left, center, right);
        // Top is used here only to build an area with the bottom widgets in its centre. That area
        // is then marked as Bottom and added to the real configuration; the rest of this second
        // one is dropped.
        var bottomArea = OverlayController.Config.Top("", [], bottom).AreaConfigs![0];
        bottomArea.area = OverlayController.LayoutArea.Bottom;
        config.AreaConfigs!.Add(bottomArea);
        // The hub screen's buttons would lie under the bottom area.
        WindowsManager.CloseAllOnLayer(UILayer.SCREEN);
        var bar = GetTopBar();
        bar.SetConfig(config);
        return bar;
    }

    /// <summary>A plain surface over the whole screen.</summary>
    public static SceneObject CreateBoard()
    {
        var board = new SceneObject("Cells", rect: true);
        WindowsManager.AddToCanvas(board, UILayer.SCREEN);
        // Needs the canvas as parent, so it must follow AddToCanvas.
        board.Rect!.StretchOverParent();
        board.Add<Image>().Color = Color.Parse("#163F4A");
        return board;
    }

    /// <summary>
    /// The path must lead to a prefab that carries a T, as the result is used unchecked. The parent
    /// is set before the position, so that the position is the one held under that parent.
    /// </summary>
    public static T Place<T>(string path, SceneObject parent, Vector2 position) where T : Component
    {
        var cell = UIPrefabsManager.Load<T>(path)!;
        cell.Object.SetParent(parent);
        cell.Rect.Position = position;
        return cell;
    }
}
