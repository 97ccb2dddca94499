/*
 * Carries out the jump that OpenFeature has chosen: a target closes what is in the way, opens its
 * window and hands it the configuration. Most targets go through OpenAlone, which clears screens
 * and popups and falls back to the hub if nothing opens; the hub, gacha and party targets hand
 * over to their mode classes instead. The store and the siege screen are reused when they are
 * already on top. Clearing has to come before opening, or the new window would be closed along
 * with its layer.
 */
using Brask.Sarvec.UI;

namespace Brask.Sarvik.UI;

// Which windows each feature closes and opens.
public static partial class SarvikFeatureNavigation
{
    private static void GoToHub()
    {
        ClearWindows();
        ShowHub();
    }

    private static void GoToGacha()
    {
        // Screens are closed only if the top one isn't the gacha list, so a jump from the gacha
        // list to itself keeps it open. Popups aren't closed here.
        if (WindowsManager.Instance?.GetTopWindowInLayerConfig(UILayer.SCREEN)?.winController is not GachaListController)
            WindowsManager.CloseAllOnLayer(UILayer.SCREEN);
        HubMode.ClearWindowInfo();
        GachaMode.ShowGachaMode(new GachaMode.Config());
    }

    private static void GoToQuests() => OpenAlone<WindowController>(Const.QUEST_LIST_WINDOW_PREFAB);

    private static void GoToMailbox() => OpenAlone<WindowController>(Const.MAILBOX_SCREEN_PREFAB);

    private static void GoToAchievements() => OpenAlone<WindowController>(Const.ACHIEVEMENT_SIMPLE_LIST_SCREEN_PREFAB);

    private static void GoToSettings() => OpenAlone<WindowController>(Const.SETTINGS_PREFAB);

    private static void GoToCastleMenu() => OpenAlone<WindowController>(Const.CASTLE_MANAGEMENT_MAIN_MENU_PREFAB);

    /// <summary>
    /// Init gets the callback that brings back the hub, because OpenAlone has closed everything the
    /// player could otherwise return to.
    /// </summary>
    private static void GoToNews() => OpenAlone<WindowController>(Const.NEWS_POPUP_PREFAB)?.Init(ShowHubAfterBackButton);

    private static void GoToLoginRewards() =>
        OpenAlone<WindowController>(Const.LOGIN_REWARDS_MONTHLY_CALENDAR_SCREEN_PREFAB)?.Init(ShowHubAfterBackButton);

    private static void GoToClans() =>
        OpenAlone<IWindowConfigurable>(Const.GUILD_MAIN_SCREEN_PREFAB)?.Configure(new GuildMainController.Config());

    /// <summary>
    /// The same window as for GoToClans, but opened on the help tab.
    /// </summary>
    private static void GoToClansHelp() => OpenAlone<IWindowConfigurable>(Const.GUILD_MAIN_SCREEN_PREFAB)
        ?.Configure(new GuildMainController.Config { DefaultTab = GuildTabsController.TabName.ClanHelp });

    private static void GoToPitOfDespair() =>
        OpenAlone<IWindowConfigurable>(Const.POD_MAIN_SCREEN_PREFAB)?.Configure(new PitOfDespairWindowController.Config());

    private static void GoToColiseum() => OpenAlone<IWindowConfigurable>(Const.COLISEUM_SELECT_SCREEN_PREFAB)
        ?.Configure(new ColiseumWindowController.Config { PreviousTab = -1, CurrentTab = 0 });

    private static void GoToPartyManagement()
    {
        // Closes overlays as well as screens and popups before the party mode is shown.
        ClearWindows(UILayer.OVERLAY);
        PartyManagementMode.ShowPartyMode(new() { ClearWindows = true });
    }

    private static void GoToMercenaryCollection()
    {
        // Only the hub's memory of its windows is cleared here; closing the windows is left to the
        // party mode through its ClearWindows setting.
        HubMode.ClearWindowInfo();
        PartyManagementMode.ShowPartyMode(new() { RequiredScreen = PartyManagementMode.ScreenName.CharacterCollection, ClearWindows = true });
    }

    /// <summary>Without an entry it opens the list of all heroes.</summary>
    private static void GoToCodexInfoScreen(object? config)
    {
        // The configuration must be of this type and also carry a hero. Anything else, including
        // null or an entry without a hero, leads to the codex tab of the collection.
        if (config is not CardCollectionInfoWindow.Config { UserMercenary: { } hero } entry)
        {
            OpenAlone<CardCollectionController>(Const.CARD_COLLECTION_SCREEN_PREFAB)
                ?.Init(new CardCollectionController.Config { ModeReturn = true, Tab = CardCollectionController.TabName.Codex });
            return;
        }
        HubMode.ClearWindowInfo();
        PartyManagementMode.ShowPartyMode(new()
        {
            UserMercenary = hero,
            MercenaryIndex = entry.Index,
            RequiredScreen = PartyManagementMode.ScreenName.CodexInfo,
            ClearWindows = true,
        });
    }

    private static void GoToInventory()
    {
        ClearWindows(UILayer.OVERLAY);
        OpenOrShowHub<WindowController>(Const.INVENTORY_SCREEN_PREFAB);
    }

    private static void GoToCampaign()
    {
        // Stops the hub's world camera from being moved before the map covers it; a missing camera
        // is skipped.
        HubMode.WorldPanCam?.ToggleMovement(false);
        OpenCampaignMap(new());
    }

    private static void GoToDailyDungeon() =>
        OpenCampaignMap(new() { LevelID = Const.DAILY_DUNGEON_CHAPTER_ID, OpenMapChapterId = Const.DAILY_DUNGEON_CHAPTER_ID });

    /// <summary>
    /// Shared by the campaign and the daily dungeon, which differ only in the configuration. The
    /// map goes on the screen layer, while the other windows opened through OpenOrShowHub use its
    /// default, the popup layer.
    /// </summary>
    private static void OpenCampaignMap(CampaignWindowController.Config config)
    {
        ClearWindows(UILayer.OVERLAY);
        OpenOrShowHub<IWindowConfigurable>(Const.CAMPAIGN_CHAPTERS_SCREEN_PREFAB, UILayer.SCREEN)?.Configure(config);
    }

    private static void GoToStore(object? config)
    {
        // If the store is already the top popup, nothing is closed or reopened and it only moves
        // to the requested place. Otherwise dialogues and overlays are closed too before it opens.
        var store = FindTopPopup<StoreWindowController>();
        if (store == null)
        {
            ClearWindows(UILayer.OVERLAY, UILayer.DIALOGUE);
            store = OpenOrShowHub<StoreWindowController>(Const.STORE_SCREEN_PREFAB);
        }
        store?.GoTo(config);
    }

    private static void GoToCastleManagement(object? config, bool closeAllWindows)
    {
        var overview = OpenCastleWindow<CastleOverviewWindowController>(Const.CASTLE_MANAGEMENT_OVERVIEW_PREFAB, closeAllWindows);
        // The way back is the inverse of closeAllWindows: only an overview opened on top of other
        // windows returns to the castle menu.
        overview?.Init(backToCastleMainMenu: !closeAllWindows);
        overview?.GoToRoom(config);
    }

    private static void GoToCastleSiege(object? config, bool closeAllWindows)
    {
        // A siege screen that is already on top is reused, and then no window is closed, even if
        // closeAllWindows is true. Init and GoTo run in both cases, so the way back and the tab
        // follow the latest call.
        var siege = FindTopPopup<SiegeMainTabsController>()
            ?? OpenCastleWindow<SiegeMainTabsController>(Const.SIEGE_SCREEN_PREFAB, closeAllWindows);
        siege?.Init(backToCastleMainMenu: !closeAllWindows);
        siege?.GoTo(config);
    }

    private static void GoToDailyChallengeEventScreen(object? config)
    {
        ClearWindows();
        // The configuration is the event id as text. The callback shows the hub without looking at
        // how the window was closed, unlike ShowHubAfterBackButton.
        if (config is string eventId)
            OpenOrShowHub<DailyChallengeEventWindowController>(Const.DAILY_CHALLENGE_WINDOW_PREFAB)?.Init(eventId, _ => ShowHub(), false);
    }

    private static void ShowHub() => HubMode.ShowHubMode(new HubMode.HubModeConfig(), null);

    /// <summary>
    /// A window may also be closed by ClearWindows during another jump. Showing the hub then would
    /// interfere with the new target, so only the back button leads there.
    /// </summary>
    private static void ShowHubAfterBackButton(WindowController window)
    {
        if (window.IsClosedViaBackButton)
            ShowHub();
    }

    /// <summary>Closes screens, popups and the given layers, and makes the hub forget the windows that it would reopen.</summary>
    private static void ClearWindows(params ReadOnlySpan<UILayer> furtherLayers)
    {
        HubMode.ClearWindowInfo();
        WindowsManager.CloseAllOnLayer(UILayer.SCREEN);
        WindowsManager.CloseAllOnLayer(UILayer.POPUP);
        foreach (var layer in furtherLayers)
            WindowsManager.CloseAllOnLayer(layer);
    }

    /// <summary>
    /// Returns null if the window can't be opened; the hub is showing by then, so callers just skip
    /// their setup with a null check.
    /// </summary>
    private static T? OpenAlone<T>(string path) where T : class
    {
        ClearWindows();
        return OpenOrShowHub<T>(path);
    }

    /// <summary>
    /// Without closeAllWindows the windows below stay open, so a failed opening needs no fallback
    /// to the hub and Open is called directly.
    /// </summary>
    private static T? OpenCastleWindow<T>(string path, bool closeAllWindows) where T : class =>
        closeAllWindows ? OpenAlone<T>(path) : WindowsManager.Open<T>(path, UILayer.POPUP);

    /// <summary>Everything else is closed by now, so a window that fails to open would leave the player without any control.</summary>
    private static T? OpenOrShowHub<T>(string path, UILayer layer = UILayer.POPUP) where T : class
    {
        var window = WindowsManager.Open<T>(path, layer);
        if (window == null)
            ShowHub();
        return window;
    }

    /// <summary>
    /// A window that is covered or already closing doesn't count: the player wouldn't see the
    /// first, and the second is about to vanish.
    /// </summary>
    private static T? FindTopPopup<T>() where T : WindowController =>
        WindowsManager.GetLayerComponent<T>(UILayer.POPUP) is { TopMostWindow: true, IsClosing: false } window ? window : null;
}
