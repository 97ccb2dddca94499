using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Pellam.UI.News;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

/// <summary>Shows the popups of a login one after the other, and then the hub screen.</summary>
internal sealed class HubLoginFlow
{
    /// <summary>Shown from the last to the first. A late answer inserts at the front, and so joins the end of the walk.</summary>
    private readonly List<IEnumerator<Wait>> windows = [];

    private bool allWindowsReady;
    private bool areVisitsKnown;
    private bool isWaiting;
    private bool continueShowingPopups = true;

    private static bool IsHubOpen => WindowsManager.GetLayerComponent<HubUIController>(UILayer.SCREEN) != null;

    /// <summary>True while a link or a top bar button has taken the player to some window.</summary>
    private static bool IsInFeature
    {
        get
        {
            // Asked every frame, so it allocates nothing.
            var windows = WindowsManager.Instance?.OrderedConfigs ?? [];
            for (int i = 0; i < windows.Count; i++)
            {
                if (windows[i].Layer is UILayer.SCREEN or UILayer.POPUP && windows[i].winController.Live() is not (null or AlertController or { IsClosing: true }))
                    return true;
            }
            return false;
        }
    }

    public IEnumerator<Wait> Play()
    {
        QueueWindows();
        // On a slow connection, the valley would stand there without a single button.
        using (WindowsManager.HoldLoading(LoadingViewType.UI))
            yield return Wait.Until(() => allWindowsReady);

        yield return Wait.For(ReportLoss());
        yield return Wait.For(ShowWindows());
        // Whoever closes them quickly is here before the server has played the sieges of his time away.
        if (continueShowingPopups && !areVisitsKnown)
        {
            using (WindowsManager.HoldLoading(LoadingViewType.UI))
                yield return Wait.Until(() => areVisitsKnown);
            yield return Wait.For(ShowWindows());
        }

        foreach (var item in ForcedNews.GetStartupItems().TakeWhile(_ => continueShowingPopups))
            yield return Wait.For(ShowNews(item));

        // Some windows lead back to the hub by themselves, and others just close.
        yield return Wait.Until(() => IsHubOpen || !IsInFeature);
        if (!IsHubOpen)
            WindowsManager.Open(Const.MAIN_HUB_PREFAB, UILayer.SCREEN);
    }

    private IEnumerator<Wait> ShowWindows()
    {
        while (windows is [.., var next])
        {
            windows.Remove(next);
            yield return Wait.For(next);
        }
    }

    private void QueueWindows()
    {
        if (DailyLoginController.HasClaimableReward())
            windows.Add(Show<WindowController>(Const.LOGIN_REWARDS_MONTHLY_CALENDAR_SCREEN_PREFAB, calendar => calendar.Init(OnClosed)));
        if (NewsHelper.CheckNewsAfterLastLogin())
            windows.Insert(0, Show<WindowController>(Const.NEWS_POPUP_PREFAB, news => news.Init(OnClosed)));
        if (SiegeSeasonEndWindowManager.HasSeasonEnded(ServiceLocator.Require<IUserStatProvider>().UserStat?.SiegeSeason))
            windows.Insert(0, SiegeSeasonEndWindowManager.DisplaySiegeSeasonEndScreen());

        ServiceLocator.Require<DailyChallengesEventManager>().GetUserDailyChallengeEvent(_ => QueueChallenges());
        SiegeLoginReportController.CheckDefensesWhileAway(battles =>
        {
            areVisitsKnown = true;
            if (battles.Count > 0)
                windows.Insert(0, Show<SiegeLoginReportController>(Const.SIEGE_REPORT_SCREEN_PREFAB, report => report.Init(battles, OnClosed)));
        });
    }

    private void QueueChallenges()
    {
        var challenges = ServiceLocator.Require<DailyChallengesEventManager>();
        foreach (string id in challenges.userDailyChallengeEvent?.Events.Keys.Where(id => !challenges.HasEventBeenCompletedToday(id)) ?? [])
            windows.Add(Show<DailyChallengeEventWindowController>(Const.DAILY_CHALLENGE_WINDOW_PREFAB, window => window.Init(id, OnClosed, true)));
        allWindowsReady = true;
    }

    /// <summary>A battle against other players counts as lost when the game is closed before its end.</summary>
    private static IEnumerator<Wait> ReportLoss()
    {
        string? text = BattleUnderWay.TakeAbandoned() switch
        {
            CombatModeTypes.SIEGE => "ID_SIEGE_ABANDONED",
            CombatModeTypes.COLISEUM_APVP => "ID_COLISEUM_ABANDONED",
            _ => null,
        };
        if (text == null)
            yield break;
        var alert = Alert.Show(new()
        {
            Title = Texts.Localize("ID_BATTLE_ABANDONED_TITLE"),
            Message = Texts.Localize(text),
            UILayer = UILayer.POPUP,
            ShowClose = false,
            ButtonConfigs = [Alert.GetGenericButton("ID_CONTINUE", 0)],
        });
        yield return Wait.Until(() => alert.Live() == null);
    }

    private IEnumerator<Wait> ShowNews(NewsData item)
    {
        ForcedNews.RemoveFromQueue(item);
        isWaiting = true;
        return WaitUntilClosed(ForcedNews.OpenPopup(item, OnClosed, isGoing => continueShowingPopups = !isGoing));
    }

    /// <summary>Skips a popup whose template is not installed.</summary>
    private IEnumerator<Wait> Show<T>(string path, Action<T> init) where T : WindowController
    {
        if (!UIPrefabsManager.UIPrefabExists(path) || WindowsManager.Open<T>(path, UILayer.POPUP) is not { } window)
            yield break;

        isWaiting = true;
        init(window);
        yield return Wait.For(WaitUntilClosed(window));
    }

    // A window may also be removed with its layer, without a callback.
    private IEnumerator<Wait> WaitUntilClosed(WindowController? window)
    {
        yield return Wait.Until(() => !isWaiting || window.Live() == null);
        // The player has left for a feature, which the other popups must not cover.
        if (IsInFeature)
        {
            windows.Clear();
            continueShowingPopups = false;
        }
    }

    private void OnClosed(WindowController? window) => isWaiting = false;
}
