/*
 * Previews the rewards of the next milestone, of the first rank, or of both. Init tries the
 * milestone first, because SetNextMilestoneRewards can withdraw it in favour of the ranks by
 * clearing a flag in the shared config. The flags left after that decide which containers are
 * visible.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A preview of what a contest gives next: for the milestone ahead, or for the first rank.</summary>
public sealed class QuestInfoRewardsWidget : UIComponentBase
{
    public sealed class Config
    {
        public List<MilestoneRewardsData> Milestones = [];
        public List<LeaderboardRewardsData> RankedRewards = [];
        public List<int> MilestonePoints = [];
        public bool HasMilestoneRewards = true;
        public bool HasRankedRewards = true;

        /// <summary>Otherwise the ranked rewards are shown only in place of the milestone's.</summary>
        public bool ShowBoth = true;
    }

    [Stored] private Label? MilestoneText = null;
    [Stored] private SceneObject? MilestoneContainer = null;
    [Stored] private UIItemRewardListView? MilestoneRewards = null;
    [Stored] private Label? RankedText = null;
    [Stored] private SceneObject? RankedContainer = null;
    [Stored] private UIItemRewardListView? RankedRewards = null;

    private Config config = new();

    /// <summary>
    /// Changes the flags of the config it is given, so a config used twice may show something else
    /// the second time.
    /// </summary>
    public void Init(Config config)
    {
        this.config = config;
        if (config.HasMilestoneRewards)
            SetNextMilestoneRewards(config.Milestones, config.MilestonePoints);
        MilestoneContainer.SafeSetActive(config.HasMilestoneRewards);
        // Reads HasMilestoneRewards only after the step above may have cleared it.
        if (!config.ShowBoth && config.HasRankedRewards)
            config.HasRankedRewards = !config.HasMilestoneRewards;
        if (config.HasRankedRewards)
            SetTopRankedRewards(config.RankedRewards);
        RankedContainer.SafeSetActive(config.HasRankedRewards);
    }

    /// <summary>The last milestone gives way to the ranked rewards.</summary>
    public void SetNextMilestoneRewards(List<MilestoneRewardsData> milestones, List<int> points)
    {
        // With goals of 10, 20 and 30 and points of 10, 12 and 0, the index ahead is 1, shown as
        // milestone 2. If all are reached it is -1, and the last index is used.
        int ahead = QuestMilestoneWidget.FindAhead(milestones, points);
        int index = ahead < 0 ? milestones.Count - 1 : ahead;
        if (index == milestones.Count - 1 && config.HasRankedRewards)
        {
            config.HasMilestoneRewards = false;
            return;
        }
        // Reached with -1 only when there are no ranked rewards to show instead; the empty row
        // then lists no milestone's rewards.
        var next = ahead < 0 ? new() : milestones[ahead];
        MilestoneRewards?.Init(next.RewardItems, next.RewardTalismans);
        MilestoneText.SafeSetText(LocalizeText("ID_REWARDS_MILESTONE", index + 1));
    }

    public void SetTopRankedRewards(List<LeaderboardRewardsData> rewards)
    {
        // Looks for the row whose number range starts at rank 1; without one an empty row is used.
        var first = rewards.Find(reward => reward is { RankType: LeaderboardRewardsData.RANK_TYPE_NUMBER, MinValue: 1 }) ?? new();
        RankedRewards?.Init(first.RewardItems, first.RewardTalismans);
        RankedText.SafeSetText(LocalizeText("ID_TOPRANKEDREWARDS"));
    }
}
