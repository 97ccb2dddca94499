using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

// Which windows open when the player enters the hub or comes back to it.
public sealed partial class HubMode
{
    /// <summary>The windows that were open when the player left for the hero view.</summary>
    private static TransitionWindowsInfo? _windowInfo;

    /// <param name="hubModeObject">The running mode, which the login flow needs. Screens pass null.</param>
    public static void ShowHubMode(HubModeConfig? config, HubMode? hubModeObject = null)
    {
        if (config == null)
        {
            LogManager.LogError("Hub mode config is null.");
            return;
        }

        // A screen that a restart or a battle has closed still asks for the way back.
        if (GameModeManager.Instance is { CurrentModeType: not GameModeManager.GameModeType.HubMode })
            return;

        ServiceLocator.Get<IAnalyticsManager>()?.ReportEvent(new ScreenLoaded_AnalyticEvent("HUB", true));
        // Letters and gifts may have come meanwhile.
        if (hubModeObject != null)
            ServiceLocator.Require<GiftsNewsManager>().GetGiftsAndNews(null);
        else
            ServiceLocator.Get<GiftsNewsManager>()?.GetGifts();
        BadgeDailyReward();
        SwitchMapOn();
        PartyManagementMode.Unload();
        GachaMode.Unload();
        CastleViewMode.Unload();
        OpenWindows(config, hubModeObject);
        _windowInfo = null;
    }

    /// <summary>Goes back from a hero screen, to the castle view if the player came from there.</summary>
    public static void ReturnToPrevious()
    {
        if (ServiceLocator.Get<CastleMainController>()?.InCastleMode() != true)
        {
            ShowHubMode(new());
            return;
        }

        CastleViewMode.ShowCastleViewMode(new() { Force = true });
        _windowInfo?.OpenWindows();
        _windowInfo = null;
    }

    /// <summary>Closes the hub's screens and popups.</summary>
    /// <param name="clearWindows">False remembers them for the way back.</param>
    public static void Unload(bool clearWindows)
    {
        if (!clearWindows)
        {
            _windowInfo = new();
            _windowInfo.BuildWindowsInfo();
            EngineHost.OnReset(() => _windowInfo = null);
        }

        WindowsManager.CloseAllOnLayer(UILayer.SCREEN);
        WindowsManager.CloseAllOnLayer(UILayer.POPUP);
    }

    public static void ClearWindowInfo()
    {
        _windowInfo = null;
        WorldPanCam?.ZoomOut();
    }

    public static bool ShouldShowContextualPopup() => SettingsManager.Instance?.Settings.RateMyAppComplete.HasBeenRated() != true;

    /// <summary>The login flow may be cut short, or not run at all because of the tutorial, and midnight may have passed since.</summary>
    internal static void BadgeDailyReward()
    {
        if (DailyLoginController.HasClaimableReward())
            NotificationsManager.Instance.StoreNewNotification(
                NotificationType.DAILY_REWARDS, Const.DAILY_REWARD_NOTIFICATION_KEY, Const.DAILY_REWARD_CLAIMABLE_NOTIFICATION);
        else
            NotificationsManager.Instance.RemoveNotification(NotificationType.DAILY_REWARDS, Const.DAILY_REWARD_NOTIFICATION_KEY);
    }

    private static void OpenWindows(HubModeConfig config, HubMode? mode)
    {
        if (config is { WindowsInfo: null, CombatModeType: CombatModeTypes.SIEGE, IsSiegeTest: true })
        {
            SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.CastleManagement);
            return;
        }

        config.WindowsInfo ??= GetWindowsAfterBattle(config);
        if ((config.WindowsInfo ?? _windowInfo) is { } windows)
        {
            windows.OpenWindows();
        }
        else if (TryStartTutorial() || !config.IsLogin)
        {
            WindowsManager.Open(Const.MAIN_HUB_PREFAB, UILayer.SCREEN);
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_RETURN_TO_HUB);
            ForcedNews.ShowNext();
        }
        else
        {
            config.IsLogin = false;
            mode?.StartLoginFlow();
        }
    }

    private static TransitionWindowsInfo? GetWindowsAfterBattle(HubModeConfig config) => config.CombatModeType switch
    {
        CombatModeTypes.CAMPAIGN when config.Victory && TransitionWindowsHelper.FindOpenedChapter(config.LevelID) is { } first =>
            TransitionWindowsHelper.TransitToCampaignLevel(first.ID, first.Difficulty, showPrebattleScreen: false),
        CombatModeTypes.CAMPAIGN or CombatModeTypes.TIMEDUNGEON =>
            TransitionWindowsHelper.TransitToCampaignLevel(config.LevelID, config.Difficulty, config.ShowPrebattleScreen),
        CombatModeTypes.SIEGE => TransitionWindowsHelper.TransitToSiege(),
        CombatModeTypes.TOWERDUNGEON => TransitionWindowsHelper.TransitToPitOfDespair(config.LevelID, config.Victory),
        CombatModeTypes.COLISEUM_APVP => TransitionWindowsHelper.TransitToColiseum(config.ColiseumID),
        _ => null,
    };

    private static bool TryStartTutorial() =>
        FtueManager.CheckAndStartSequence("fte_hub", isPrefix: true) || FtueManager.CheckAndStartContextualSequence("fte_castle_hub");
}
