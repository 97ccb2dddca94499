/*
 * Puts a contest on one page and opens its leaderboards, milestone rewards and ranked rewards as
 * separate popups. Init fills the page at once and asks for the rankings, whose answer only
 * refreshes the points and ranks. The click handlers work from the config that Init stored and do
 * nothing before it is there. QuestInfoMainTab calls Init again when the contest's time changes.
 */
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A contest on a single page, with its rankings and rewards in windows of their own. No feature opens it.</summary>
public sealed class QuestInfoController : SarvikWindowController, IWindowConfigurable
{
    [Stored] private QuestInfoMainTab Page = null!;
    [Stored] private QuestInfoRewardsWidget RewardsWidget = null!;
    [Stored] private SceneObject MilestoneButton = null!;
    [Stored] private SceneObject RankedButton = null!;

    private QuestInfoWindowController.Config? config;

    public WindowConfig? WinConfig => config;

    public void Init(QuestInfoWindowController.Config config)
    {
        this.config = config;
        var contest = config.Contest;
        // Comes before ShowNotification, which depends on the contest's QuestTime.
        contest.UpdateTime();
        ShowNotification();
        Page.Init(this, config);
        config.LoadLeaderboards(isLoaded =>
        {
            // The answer may come after the window was closed or destroyed; the page must not be
            // touched then.
            if (isLoaded && !Destroyed && !IsClosing)
                Page.SetLeaderboards();
        });
        MilestoneButton.Active = contest.Milestones.Count > 0;
        RankedButton.Active = contest.RankedRewards.Count > 0;
        RewardsWidget.Init(new() { Milestones = contest.Milestones, RankedRewards = contest.RankedRewards, MilestonePoints = contest.MilestonePoints });
    }

    public void Configure(WindowConfig? config)
    {
        if (config is QuestInfoWindowController.Config contest)
            Init(contest);
    }

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        // Shown again after the base class has set up the bar. Before Init there is no config and
        // nothing happens.
        ShowNotification();
    }

    [Handler]
    public void OnClickOpenLeaderboards()
    {
        if (config != null)
            WindowsManager.Open<QuestLeaderboardListController>(Const.QUEST_LEADERBOARDS_PREFAB, UILayer.POPUP)?.Init(config);
    }

    [Handler]
    public void OnClickOpenMilestoneRewards()
    {
        if (config?.Contest is { } contest)
            OpenRewards("_EVENT_MILESTONE_REWARDS", contest, ColiseumQuestRewardController.Config.Of(contest));
    }

    [Handler]
    public void OnClickOpenRankedRewards()
    {
        if (config?.Contest is not { } contest)
            return;
        // The same start as for the milestones, but the milestones are then emptied so that only
        // ranked rewards are listed. PointsNeeded is held at 0 or more: -20 becomes 0.
        var rewards = ColiseumQuestRewardController.Config.Of(contest);
        (rewards.Milestones, rewards.RankedRewards) = ([], contest.RankedRewards);
        (rewards.PointsNeeded, rewards.MinimumPoints) = (Math.Max(0, contest.PointsNeeded), contest.Row.MinimumPoints);
        OpenRewards("_EVENT_RANKED_REWARDS", contest, rewards);
    }

    private static void OpenRewards(string buttonId, QuestListCell.Config contest, ColiseumQuestRewardController.Config rewards)
    {
        // The event type precedes the button id, so clicks in players' and clans' contests are
        // reported under different names.
        ServiceLocator.Get<IAnalyticsManager>()?.ReportEvent(new ButtonPressed_AnalyticEvent(contest.Row.EventType + buttonId, contest.Quest.GamedataID));
        WindowsManager.Open<QuestRewardListController>(Const.QUEST_REWARDS_PREFAB, UILayer.POPUP)?.Init(rewards);
    }

    private void ShowNotification() => config?.ShowNotification(_topBar, onlyIfNeeded: true);
}
