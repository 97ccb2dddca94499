/*
 * Hands a contest's rewards to the shared reward controller and ties that controller to the tab.
 * It may set the window's title only while the tab is active, and its list is removed when the tab
 * is left.
 */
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
        var rewards = ColiseumQuestRewardController.Config.Of(contest);
        // Only a global contest passes on its ranked rewards; the others pass null.
        rewards.RankedRewards = contest.Quest.EventType == QuestEvent.Type.Global ? contest.RankedRewards : null;
        (rewards.PointsNeeded, rewards.MinimumPoints) = (contest.PointsNeeded, contest.Row.MinimumPoints);
        RewardController.Init(rewards);
    }
}
