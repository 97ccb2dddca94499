/*
 * Shows one row of a reward list, a milestone or a rank, and claims a milestone's gift. Init
 * stores the config and picks SetMilestoneCell or SetRankedCell by the list type; both fill in
 * name and rewards and set the look through ShowParts and then ShowTrack or ShowRank. A click on
 * the claim button goes to the server through QuestEventsManager, and the answer redraws the cell
 * from the stored config.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What a milestone or a rank earns. The reward of a milestone that was reached is claimed here.</summary>
public sealed partial class QuestRewardListCell : UIComponentBase
{
    public sealed class Config
    {
        public string EventId = "";

        /// <summary><see cref="QuestRewardListWidget.MILESTONES"/> or <see cref="QuestRewardListWidget.RANKED"/>.</summary>
        public string ListType = "";
        public QuestEvent.QuestTime QuestTime;
        public MilestoneRewardsData? Milestone;
        public LeaderboardRewardsData? RankedReward;
        public int MilestoneScore;
        public int CurrentMilestoneIndex;
        public bool IsCurrent = true;
        public int Index;

        /// <summary>The event's milestones in their order. The cell draws its part of the line that joins them.</summary>
        public IReadOnlyList<MilestoneRewardsData> AllMilestones = [];
    }

    [Stored] private Label NameText = null!;
    [Stored] private Label InProgressText = null!;
    [Stored] private QuestMilestoneWidget? MilestoneWidget = null;
    [Stored] private UIItemRewardListView? RewardListView = null;
    [Stored] private SceneObject? CompletedBackground = null;
    [Stored] private ButtonBaseController? ClaimButton = null;
    [Stored, Translated] private string MilestoneHeaderTextFormat = "ID_REWARDS_MILESTONE";
    [Stored, Translated] private string RankedHeaderTextFormat = "ID_REWARDS_RANK_DESCRIPTION";
    [Stored, Translated] private string TopHeaderTextFormat = "ID_REWARDS_PERCENTILE_DESCRIPTION";

    /// <summary>
    /// Not null even before Init, so the listener registered in OnCreate can read it at any time.
    /// </summary>
    private Config config = new();

    /// <summary>
    /// Reaching the exact points counts. Without a milestone, as for a rank, it is false.
    /// </summary>
    private bool IsReached => config.Milestone is { } milestone && config.MilestoneScore >= milestone.MilestonePoints;

    public void Init(Config config)
    {
        // Must come first, because IsReached, SetMilestoneCell and ShowTrack read the field.
        this.config = config;
        CompletedBackground.SafeSetActive(config.QuestTime != QuestEvent.QuestTime.Active);
        if (config is { ListType: QuestRewardListWidget.MILESTONES, Milestone: { } milestone })
            SetMilestoneCell(milestone, config.MilestoneScore, config.Index);
        else if (config is { ListType: QuestRewardListWidget.RANKED, RankedReward: { } reward })
            SetRankedCell(reward);
        // Runs after the cell is filled, because SetMilestoneCell switches this text on whenever
        // no reward waits. What remains is the text of an unreached milestone in a current list;
        // the claimed text appears only when ShowClaimed calls SetMilestoneCell directly.
        if (!config.IsCurrent || IsReached)
            InProgressText.Object.Active = false;
    }

    /// <summary>
    /// For a milestone of 100 points, a score of 80 shows it in progress, or missed if the event is
    /// a previous one. At 100 the claim button shows while QuestEventsManager still has the reward,
    /// and the claimed text after that.
    /// </summary>
    public void SetMilestoneCell(MilestoneRewardsData milestone, int score, int index)
    {
        NameText.Text = LocalizeText(MilestoneHeaderTextFormat, index + 1);
        ShowParts(isMilestone: true);
        SetMilestone(milestone, score);
        SetRewards(milestone.RewardItems, milestone.RewardTalismans);

        bool isReached = score >= milestone.MilestonePoints;
        bool isWaiting = isReached && QuestEventsManager.HasReward(config.EventId, milestone.MilestonePoints);
        // Has to be set before ShowTrack, whose highlighting skips a button that isn't active.
        ClaimButton.SafeSetActive(isWaiting);
        InProgressText.Object.Active = !isWaiting;
        InProgressText.Text = LocalizeText(isReached ? "ID_MILESTONE_CLAIMED"
            : config.QuestTime == QuestEvent.QuestTime.Previous ? "ID_MILESTONE_MISSED"
            : "ID_MILESTONE_IN_PROGRESS");
        ShowTrack(isReached, isWaiting);
    }

    public void SetRankedCell(LeaderboardRewardsData reward)
    {
        // A number rank names one place, a percentile the range from MinValue to MaxValue. With
        // another type the name keeps its former text.
        if (reward.RankType == LeaderboardRewardsData.RANK_TYPE_NUMBER)
            NameText.Text = LocalizeText(RankedHeaderTextFormat, reward.MinValue);
        else if (reward.RankType == LeaderboardRewardsData.RANK_TYPE_PERCENTILE)
            NameText.Text = LocalizeText(TopHeaderTextFormat, reward.MinValue, reward.MaxValue);
        ShowParts(isMilestone: false);
        InProgressText.Object.Active = false;
        ClaimButton.SafeSetActive(false);
        SetRewards(reward.RewardItems, reward.RewardTalismans);
        ShowRank(reward);
    }

    public void SetMilestone(MilestoneRewardsData milestone, int score) =>
        MilestoneWidget?.Init(new() { Milestones = [milestone], MilestonePoints = [score] });

    public void SetRewards(List<GamedataKeyValueStringInteger> items, List<string> talismans) => RewardListView?.Init(items, talismans);

    [Handler]
    public void OnClickClaim()
    {
        // Event id and milestone points together name the gift, the same pair that HasReward is
        // asked with. Without a milestone the click does nothing.
        if (config.Milestone is { } milestone)
            CallServer<ClaimGiftResponse>(done => QuestEventsManager.ClaimQuestGift(config.EventId, milestone.MilestonePoints, done), ShowClaimed);
    }

    /// <summary>
    /// A claim in one cell changes which gift is the first that waits, so the others have to look
    /// again.
    /// </summary>
    protected override void OnCreate() => Listen(GameEventsConstants.ON_QUEST_GIFT_CLAIMED, HighlightFirstClaim);

    /// <param name="claimed">Null if the gift was gone, so that nothing was claimed.</param>
    private void ShowClaimed(ClaimGiftResponse? claimed)
    {
        // Asks HasReward afresh, so the button goes once the manager no longer has the gift.
        SetMilestoneCell(config.Milestone!, config.MilestoneScore, config.Index);
        if (claimed != null)
            return;
        // Nothing was claimed, so the claimed text and the dimmed look that the redraw may have
        // set are taken back.
        InProgressText.Object.Active = false;
        ShowState(isClaimed: false, isWaiting: false);
    }
}
