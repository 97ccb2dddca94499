/*
 * Opens the quest list on a chosen tab and, for some screens, goes on to a page or popup of the
 * first contest in it. OpenContest builds on OpenContests, and both chain their steps through
 * WhenThere, because each step needs components that the one before only brings up later. The
 * chain runs from the list widget to a list cell and then to the contest's tab, so the screen
 * methods return long before their page is visible.
 */
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>The pages of the contests that run on the local server.</summary>
public static class ContestScreens
{
    [SampleScreen(Player = "Veteran")]
    public static void ContestOverview() => OpenContest(QuestTabController.TabName.Solo, SarvikTabController.TabName.MainTab);

    [SampleScreen(Player = "Veteran")]
    public static void ContestRanking() => OpenContest(QuestTabController.TabName.Solo, SarvikTabController.TabName.Leaderboard);

    [SampleScreen(Player = "Veteran")]
    public static void ContestRewards() => OpenContest(QuestTabController.TabName.Solo, SarvikTabController.TabName.Reward);

    [SampleScreen(Player = "Veteran")]
    public static void ClanContests() => OpenContests(QuestTabController.TabName.Clan);

    /// <summary>
    /// Makes the same call as ClanContests; only the signed-in player differs.
    /// </summary>
    [SampleScreen(Player = "AfterTutorial")]
    public static void ClanContestsWithoutClan() => OpenContests(QuestTabController.TabName.Clan);

    [SampleScreen(Player = "Veteran")]
    public static void PastContests() => OpenContests(QuestTabController.TabName.Previous);

    [SampleScreen(Player = "Veteran")]
    public static void ClanContestOverview() => OpenContest(QuestTabController.TabName.Clan, SarvikTabController.TabName.MainTab);

    [SampleScreen(Player = "Veteran")]
    public static void ClanContestRanking() => OpenContest(QuestTabController.TabName.Clan, SarvikTabController.TabName.Leaderboard);

    /// <summary>
    /// Takes the contest from the first cell but opens the info window directly, without a click on
    /// the cell.
    /// </summary>
    [SampleScreen(Player = "Veteran")]
    public static void ContestOnOnePage() => OpenContests(QuestTabController.TabName.Solo, contest =>
        WindowsManager.Open<QuestInfoController>(Const.QUESTS_DIR + "14.1_QuestsInfo", UILayer.POPUP)?.Init(new() { Contest = contest.Contest! }));

    /// <summary>
    /// The tab that is waited for only signals that the contest's page is there. The click goes to
    /// the last SarvikTabController in the scenes, with the enum's value as the tab's number.
    /// </summary>
    private static void OpenContest(QuestTabController.TabName list, SarvikTabController.TabName page) => OpenContests(list, contest =>
    {
        contest.OnClickCell();
        WhenThere<QuestInfoTab>(_ => Scenes.All<SarvikTabController>()[^1].ClickInnerTab((int)page));
    });

    private static void OpenContests(QuestTabController.TabName list, Action<QuestListCell>? onLoaded = null)
    {
        WindowsManager.Open(Const.QUEST_LIST_WINDOW_PREFAB, UILayer.POPUP);
        WhenThere<QuestListWidget>(_ =>
        {
            Scenes.All<QuestTabController>()[^1].ClickInnerTab((int)list);
            // Without a callback nothing waits for a cell. That matters for lists that may stay
            // empty, since WhenThere has no limit to its attempts.
            if (onLoaded != null)
                WhenThere(onLoaded);
        });
    }

    /// <summary>Lists and pages come with the server's answer. The loading view keeps the preview waiting for them.</summary>
    private static void WhenThere<T>(Action<T> act) where T : Component
    {
        // Each attempt holds the loading view for itself. A failed attempt starts the next one,
        // with its own hold, before it releases this one, and so does a step that starts another.
        // So there is no gap in which the preview could take the chain for finished.
        var loading = WindowsManager.HoldLoading(LoadingViewType.UI);
        // Even the first look comes 0.05 seconds later, never inside the call.
        WindowsManager.Instance!.Later(0.05f, () =>
        {
            if (Scenes.All<T>() is [var found, ..])
                act(found);
            else
                WhenThere(act);
            loading.Dispose();
        });
    }
}
