/*
 * Opens siege screens one by one, each from a parameterless method marked with SampleScreen, so
 * that a screen can be seen without playing up to it. Some get fixed values, such as the summaries
 * and the season's end; others show what the managers deliver for the current player. The private
 * helpers do the shared work: OpenHome picks a tab, OpenResults builds a summary, and WithDefenses
 * fetches the battles before it opens a window.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Simulation.SimSystem;

namespace Brask.Sarvik.UI;

/// <summary>Opens each of the siege screens alone.</summary>
public static class SiegeScreens
{
    private const string PLAYER = "Veteran";

    private static SiegeManager Sieges => ServiceLocator.Require<SiegeManager>();

    /// <summary>
    /// Built anew at each reading. OfType also drops null entries, so the positions in this list
    /// needn't match the party's slots.
    /// </summary>
    private static List<UserMercenary> Party => [.. ServiceLocator.Require<PartyManager>().GetMainParty(includeEmpty: false).OfType<UserMercenary>()];

    [SampleScreen(Player = PLAYER)]
    public static void SiegeHome() => OpenHome("Overview");

    [SampleScreen(Player = PLAYER)]
    public static void SiegeRanking() => OpenHome("Leaderboards");

    [SampleScreen(Player = PLAYER)]
    public static void SiegeRankingOfLastSeason() => OpenHome("Leaderboards:Previous");

    [SampleScreen(Player = PLAYER)]
    public static void SiegeRewards() => OpenHome("Rewards");

    [SampleScreen(Player = PLAYER)]
    public static void SiegeHistory() => OpenHome("History");

    [SampleScreen(Player = PLAYER)]
    public static void SiegeDefences()
    {
        // OpenHome returns nothing, so the window is fetched from the popup layer afterwards. The
        // coroutine runs on that window, because the list of battles may not exist yet.
        OpenHome("History");
        var home = WindowsManager.GetLayerComponent<SiegeMainTabsController>(UILayer.POPUP)!;
        home.Run(ShowDefences(home));
    }

    [SampleScreen(Player = PLAYER)]
    public static void SiegeLeagues() => WindowsManager.Open(Const.SIEGE_REWARDS_POPUP_PREFAB, UILayer.POPUP);

    [SampleScreen(Player = PLAYER)]
    public static void SiegeVictory() => OpenResults(Const.SIEGE_SUMMARY_SCREEN_PREFAB, ResultTypes.WIN, 24, [new("sc", 730), new("sp", 13), new("pc", 5)]);

    /// <summary>
    /// OpenResults sets TimesUp for each LOSS, so this shows a defeat by the clock and not one by
    /// fallen heroes.
    /// </summary>
    [SampleScreen(Player = PLAYER)]
    public static void SiegeDefeat() => OpenResults(Const.SIEGE_SUMMARY_SCREEN_PREFAB, ResultTypes.LOSS, -12, []);

    /// <summary>
    /// Has rewards despite the negative influence, so the summary shows a cost of 12 and a gain of
    /// 120 side by side.
    /// </summary>
    [SampleScreen(Player = PLAYER)]
    public static void SiegeRetreat() => OpenResults(Const.SIEGE_SUMMARY_SCREEN_PREFAB, ResultTypes.RETREAT, -12, [new("sc", 120)]);

    /// <summary>
    /// The prefab's path makes OpenResults mark a hero as fallen and pass midResults, which leaves
    /// out the result animation. With 0 influence only the reward gets a line.
    /// </summary>
    [SampleScreen(Player = PLAYER)]
    public static void SiegeRoomSummary() => OpenResults(Const.SIEGE_ROOM_SUMMARY_SCREEN_PREFAB, ResultTypes.WIN, 0, [new("sc", 120)]);

    [SampleScreen(Player = PLAYER, IsBrief = true)]
    public static void SiegeIntro() => WindowsManager.Open<SiegeIntroScreenController>(Const.SIEGE_INTRO_SCREEN_PREFAB, UILayer.OVERLAY)?.Init(null);

    [SampleScreen(Player = PLAYER)]
    public static void SiegeSearch() => WindowsManager.Open(Const.SIEGE_FIND_OPPONENT_SCREEN_PREFAB, UILayer.DIALOGUE);

    /// <summary>
    /// Goes past SiegeSeasonEndWindowManager, so the stored season stays as it is and a real result
    /// that is still due isn't used up.
    /// </summary>
    [SampleScreen(Player = PLAYER)]
    public static void SiegeSeasonEnd() => WindowsManager.Open<SiegeSeasonEndWindowController>(Const.SIEGE_SEASON_END_SCREEN_PREFAB, UILayer.POPUP)?.Init(new()
    {
        Ranking = 4,
        League = "ID_CASTLESIEGERANKINGS_2_NAME",
        IconPath = Const.SIEGE_LEAGUE_ICONS_DIR + "league_ladder",
        Rewards = [new GiftItem { Key = "sc", Quantity = 3000 }, new GiftItem { Key = "hc", Quantity = 30 }],
        IsLetterWaiting = true,
    });

    [SampleScreen(Player = PLAYER)]
    public static void SiegeSeasonMissed() => WindowsManager.Open(Const.SIEGE_SEASON_END_NO_PARTICIPATION_SCREEN_PREFAB, UILayer.POPUP);

    [SampleScreen(Player = PLAYER)]
    public static void SiegeReport() => WithDefenses(battles =>
        WindowsManager.Open<SiegeLoginReportController>(Const.SIEGE_REPORT_SCREEN_PREFAB, UILayer.POPUP)?.Init(battles, null));

    [SampleScreen(Player = PLAYER)]
    public static void SiegeReportedBattles() => WithDefenses(battles =>
        WindowsManager.Open<SiegeLoginReportMatchHistoryController>(Const.SIEGE_REPORT_MATCH_LIST_SCREEN_PREFAB, UILayer.POPUP)?.Init(battles));

    [SampleScreen(Player = PLAYER)]
    public static void SiegeMatchHistory()
    {
        // Held until the answer arrives and released in the callback, whether or not the call
        // succeeded. The window opens only then, after the empty siege has been requested.
        var loading = WindowsManager.HoldLoading(LoadingViewType.SERVER);
        Sieges.CreateEmptySiege((_, _) =>
        {
            loading.Dispose();
            var window = WindowsManager.Open(Const.CASTLE_SIEGE_DIR + "3.5_SiegeMatchHistory", UILayer.POPUP);
            window?.GetInChildren<MatchHistoryListController>()?.SetTabsWidget(
                ServiceLocator.Get<OverlayController>()?.GetWidgetInstance<TopBarTabWidgetController>(OverlayWidgetConfig.WidgetType.Tabs));
        });
    }

    [SampleScreen(Player = PLAYER)]
    public static void SiegeConfirm() => WindowsManager.Open<SiegeConfirmController>(Const.CASTLE_SIEGE_DIR + "3.5.1_SiegeConfirm", UILayer.POPUP)
        ?.Configure(new SiegeConfirmController.Config { OpponentModel = UserInfo.GetLocalUserInfo() });

    private static IEnumerator<Wait> ShowDefences(SiegeMainTabsController home)
    {
        // The tab's content may appear some frames after GoTo. Without the wait the lookup in the
        // next line could yield null.
        yield return Wait.Until(() => home.GetInChildren<SiegeHistoryListController>() != null);
        home.GetInChildren<SiegeHistoryListController>()!.TabClicked(1, "");
        home.SetTopBarConfig();
    }

    /// <summary>
    /// Opens the window even if the history can't be loaded; it then gets an empty list, never
    /// null.
    /// </summary>
    private static void WithDefenses(Action<List<Battle<SiegeBattlePayload>>> open)
    {
        var loading = WindowsManager.HoldLoading(LoadingViewType.SERVER);
        Sieges.GetSiegeDefenseHistory((_, battles) =>
        {
            loading.Dispose();
            open(battles ?? []);
        });
    }

    private static void OpenHome(string tab) =>
        WindowsManager.Open<SiegeMainTabsController>(Const.SIEGE_SCREEN_PREFAB, UILayer.POPUP)?.GoTo(tab);

    /// <summary>
    /// The path decides more than the look: for the room summary it also sets Fallen and
    /// midResults. That case needs a main party of at least two heroes, because Party[1] is the
    /// fallen one.
    /// </summary>
    private static void OpenResults(string path, ResultTypes result, int influence, List<Client.Gamedata.GamedataKeyValueStringInteger> rewards) =>
        WindowsManager.Open<SiegeResultsScreenController>(path, UILayer.POPUP)?.Init(new()
        {
            Party = Party,
            Fallen = path == Const.SIEGE_ROOM_SUMMARY_SCREEN_PREFAB ? [Party[1]] : [],
            MatchResult = result,
            TimeTaken = 161,
            TimesUp = result == ResultTypes.LOSS,
            DeltaInfluences = influence,
            Rewards = Client.Consumables.GamedataToProductDrops(rewards),
            OpponentLevel = 20,
        }, null, midResults: path == Const.SIEGE_ROOM_SUMMARY_SCREEN_PREFAB);
}
