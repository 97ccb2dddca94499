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
        contest.UpdateTime();
        ShowNotification();
        config.LoadLeaderboards(isLoaded =>
        {
            if (isLoaded && !Destroyed && !IsClosing)
                Page.Init(this, config);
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
        ShowNotification();
    }

    [Handler]
    public void OnClickOpenLeaderboards()
    {
        if (config != null)
            WindowsManager.Open<QuestLeaderboardListController>(Const.QUEST_LEADERBOARDS_PREFAB, UILayer.POPUP)?.Init(config);
    }

    [Handler]
    public void OnClickOpenMilestoneRewards() => OpenRewards("_EVENT_MILESTONE_REWARDS", contest => new() { Milestones = contest.Milestones, RankedRewards = [] });

    [Handler]
    public void OnClickOpenRankedRewards() => OpenRewards("_EVENT_RANKED_REWARDS", contest => new()
    {
        Milestones = [],
        RankedRewards = contest.RankedRewards,
        PointsNeeded = Math.Max(0, contest.PointsNeeded),
        MinimumPoints = contest.Row.MinimumPoints,
    });

    private void OpenRewards(string buttonId, Func<QuestListCell.Config, ColiseumQuestRewardController.Config> choose)
    {
        if (config?.Contest is not { } contest)
            return;
        ServiceLocator.Get<IAnalyticsManager>()?.ReportEvent(new ButtonPressed_AnalyticEvent(contest.Row.EventType + buttonId, contest.Quest.GamedataID));
        var rewards = choose(contest);
        (rewards.EventId, rewards.QuestTime) = (contest.Quest.ID, contest.QuestTime);
        (rewards.MilestonePoints, rewards.CurrentMilestoneIndex) = (contest.MilestonePoints, contest.CurrentMilestoneIndex);
        WindowsManager.Open<QuestRewardListController>(Const.QUEST_REWARDS_PREFAB, UILayer.POPUP)?.Init(rewards);
    }

    private void ShowNotification() => config?.ShowNotification(_topBar, onlyIfNeeded: true);
}
