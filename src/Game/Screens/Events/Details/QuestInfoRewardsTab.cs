using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The rewards of a contest.</summary>
public sealed class QuestInfoRewardsTab : QuestInfoTab
{
    [Stored] private ColiseumQuestRewardController RewardController = null!;

    public override void OnWindowReturn()
    {
        RewardController.ChangeTopBarTitle();
        RewardController.SetTopBarTabs(firstLoad: false);
    }

    public override void OnTabDidBecomeActive()
    {
        base.OnTabDidBecomeActive();
        RewardController.SetTitle = true;
    }

    public override void OnTabDidBecomeInactive()
    {
        base.OnTabDidBecomeInactive();
        RewardController.SetTitle = false;
        RewardController.RemoveRewardList();
    }

    protected override void Show(QuestInfoWindowController.Config config)
    {
        var contest = config.Contest;
        RewardController.Init(new()
        {
            EventId = contest.Quest.ID,
            QuestTime = contest.QuestTime,
            Milestones = contest.Milestones,
            RankedRewards = contest.Quest.EventType == QuestEvent.Type.Global ? contest.RankedRewards : null,
            MilestonePoints = contest.MilestonePoints,
            CurrentMilestoneIndex = contest.CurrentMilestoneIndex,
            PointsNeeded = contest.PointsNeeded,
            MinimumPoints = contest.Row.MinimumPoints,
        });
    }
}
