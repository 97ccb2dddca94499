/*
 * Lists the rewards of an event's milestones or of its ranks in a scroll view. Init turns its
 * config into one cell config for each entry and marks the view dirty, which then asks back for
 * the count, the prefab and the content. An unknown list type or a missing source list counts as
 * empty and shows the label for no rewards.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The rewards of an event's milestones, or those for its ranks.</summary>
public sealed class QuestRewardListWidget : UIComponentBase, IScrollViewDelegate
{
    public sealed class Config
    {
        public string EventId = "";

        /// <summary><see cref="MILESTONES"/> or <see cref="RANKED"/>.</summary>
        public string ListType = "";
        public QuestEvent.QuestTime QuestTime;
        public List<MilestoneRewardsData>? Milestones;
        public List<LeaderboardRewardsData>? RankedRewards;
        public List<int>? MilestonePoints;
        public int CurrentMilestoneIndex;
        public bool IsCurrent = true;
        public string ScrollViewCell = Const.QUEST_REWARD_CELL_PREFAB;
    }

    public const string MILESTONES = "Milestones";
    public const string RANKED = "Ranked";

    [Stored] private ScrollView ScrollView = null!;
    [Stored] private SceneObject? NoRewardsLabel = null;

    private List<QuestRewardListCell.Config> cellConfigs = [];
    private Config config = new();

    public void Init(Config config)
    {
        this.config = config;
        BuildCellConfigs();
        NoRewardsLabel.SafeSetActive(cellConfigs.Count == 0);
        ScrollView.Delegate = this;
        ScrollView.SetDirty();
    }

    /// <summary>
    /// CellCount reads the source list in the config and not cellConfigs, so after a change of
    /// config this has to run before SetCell is asked, or the indexes no longer match.
    /// </summary>
    public void BuildCellConfigs() => cellConfigs = [.. Enumerable.Range(0, CellCount()).Select(BuildCellConfig)];

    public int CellCount() => config.ListType switch
    {
        MILESTONES => config.Milestones?.Count ?? 0,
        RANKED => config.RankedRewards?.Count ?? 0,
        _ => 0,
    };

    public string GetCellPath(int index) => config.ScrollViewCell;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<QuestRewardListCell>()?.Init(cellConfigs[index]);

    private QuestRewardListCell.Config BuildCellConfig(int index)
    {
        var cell = new QuestRewardListCell.Config
        {
            EventId = config.EventId,
            ListType = config.ListType,
            QuestTime = config.QuestTime,
            CurrentMilestoneIndex = config.CurrentMilestoneIndex,
            IsCurrent = config.IsCurrent,
            Index = index,
        };
        // The index comes from CellCount, which is 0 for an unknown type or a null list. So the
        // chosen list exists here, and a type other than MILESTONES can only be RANKED.
        if (config.ListType == MILESTONES)
        {
            (cell.Milestone, cell.AllMilestones) = (config.Milestones![index], config.Milestones);
            // Scores belong to milestones by index, so a list that isn't empty needs an entry for
            // each of them. Points of [150, 40] give the second cell 40; a null or empty list
            // gives it 0.
            cell.MilestoneScore = config.MilestonePoints is { Count: > 0 } points ? points[index] : 0;
        }
        else
        {
            cell.RankedReward = config.RankedRewards![index];
        }
        return cell;
    }
}
