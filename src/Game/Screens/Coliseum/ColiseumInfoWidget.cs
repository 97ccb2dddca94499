/*
 * Fills the summary panel of one season from a single Config. Init writes the name, passes the
 * restrictions and bonuses to a child widget and shows the payout for rank 1. It then builds a
 * MilestoneProgress, from which ShowMilestone chooses between the progress bar with its rewards
 * and the completed mark. SetMilestoneBar is public, so a caller can move the bar without filling
 * the rest again.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A season in short: its name, the next milestone and what the first of the ranking gets.</summary>
public sealed class ColiseumInfoWidget : UIComponentBase
{
    public sealed class Config
    {
        public Coliseum Coliseum = null!;
        public List<MilestoneRewardsData> Milestones = [];

        /// <summary>The player's points, once for each milestone.</summary>
        public List<int> MilestonePoints = [];
        /// <summary>
        /// Goes to MilestoneProgress together with the two lists above, so all three must come from
        /// the same calculation.
        /// </summary>
        public int CurrentMilestoneIndex;
        public ColiseumRestriction? Restrictions;
        public ColiseumBonus? Bonuses;
        public bool IsCurrent;
    }

    [Stored] private Label? NameText = null;
    [Stored] private ColiseumRestrictionWidget? Restrictionwidget = null;
    [Stored] private SceneObject? MilestoneCompletedContainer = null;
    [Stored] private UIItemRewardListView? RankedRewardList = null;
    [Stored] private UIItemRewardListView? MilestoneRewardList = null;
    [Stored] private Label? MilestoneScoreText = null;
    [Stored] private ProgressWidgetsController? ExperienceBarWidget = null;

    public void Init(Config config)
    {
        NameText.SafeSetText(LocalizeText(config.Coliseum.GetGameData()!.LocName));
        Restrictionwidget?.Init(new() { Restrictions = config.Restrictions, Bonuses = config.Bonuses });
        ShowMilestone(new(config.Milestones, config.MilestonePoints, config.CurrentMilestoneIndex));
        // Without a payout for rank 1 the list is left alone and keeps what it held before.
        if (Gamedata.ColiseumPayouts.GetRewardsForRank(config.Coliseum.GameDataId, 1) is { } first)
            RankedRewardList?.Init(first.RewardItems, first.RewardTalismans);
    }

    public void SetMilestoneBar(float progress) => ExperienceBarWidget?.Set(progress, "");

    private void ShowMilestone(MilestoneProgress milestones)
    {
        // Both conditions count: without a current milestone the bar has no goal, and once all are
        // reached the completed mark stands instead.
        bool isAhead = milestones is { Current: not null, AreAllReached: false };
        MilestoneCompletedContainer.SafeSetActive(milestones.AreAllReached);
        ExperienceBarWidget.SafeSetActive(isAhead);
        MilestoneRewardList.SafeSetActive(isAhead);
        MilestoneScoreText.SafeSetText(milestones.ScoreText);
        SetMilestoneBar(milestones.Fraction);
        if (milestones.Current is { } current)
            MilestoneRewardList?.Init(current.RewardItems, current.RewardTalismans);
    }
}
