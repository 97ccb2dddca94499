/*
 * Shows a contest's milestones as a row of bars with a score text beneath the same Init call. Init
 * clears the row, finds the first unreached milestone, loads a bar for each one and formats the
 * score for the current one. FindAhead and FormatScore are static because other reward displays
 * use them too.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A row of bars, one for each milestone: those reached are full, the one after them shows its progress.</summary>
public sealed class QuestMilestoneWidget : UIComponentBase
{
    public sealed class Config
    {
        public List<MilestoneRewardsData> Milestones = [];

        /// <summary>The earned points for each milestone.</summary>
        public List<int> MilestonePoints = [];
    }

    [Stored] private Transform BarContainer = null!;
    [Stored] private Label? ScoreText = null;

    /// <param name="milestone">Null: the event has only points.</param>
    public static string FormatScore(int points, MilestoneRewardsData? milestone) => milestone == null
        ? Texts.Localize("ID_REWARDS_NO_MILESTONE_COLISEUM_SCORE_FORMAT", points)
        : Texts.Localize("ID_REWARDS_MILESTONE_COLISEUM_SCORE_FORMAT", points, milestone.MilestonePoints);

    /// <returns>The index of the first milestone that isn't reached, or -1.</returns>
    public static int FindAhead(List<MilestoneRewardsData> milestones, List<int> points)
    {
        // Needs a points entry for each milestone up to the first unreached one. Points equal to
        // the goal count as reached.
        for (int i = 0; i < milestones.Count; i++)
            if (points[i] < milestones[i].MilestonePoints)
                return i;
        return -1;
    }

    public void Init(Config config)
    {
        // Without this, a second Init would add its bars to the old ones.
        UIUtility.ClearChildren(BarContainer);
        var (milestones, points) = (config.Milestones, config.MilestonePoints);
        int ahead = FindAhead(milestones, points);
        // When all are reached the last one stays current; without milestones this is -1.
        int current = ahead < 0 ? milestones.Count - 1 : ahead;
        foreach (var (index, milestone) in milestones.Index())
        {
            // Bars after the current one are empty whatever their points say. The cast avoids
            // integer division, which would turn 15 of 20 into 0 instead of 0.75.
            SetMilestoneBar(UIPrefabsManager.Load<QuestMilestoneBar>(Const.QUEST_QUEST_CELL_BAR_PREFAB), new()
            {
                MilestoneNumber = index + 1,
                IsSingleBar = milestones.Count < 2,
                CompletionPercentage = index > current ? 0 : points[index] / (float)milestone.MilestonePoints,
            });
        }
        // With no milestones the index is -1: the points are then read at 0 and the milestone is
        // null, which selects the format with points only.
        SetScoreText(FormatScore(points.ElementAtOrDefault(Math.Max(0, current)), milestones.ElementAtOrDefault(current)));
    }

    public void SetScoreText(string text) => ScoreText.SafeSetText(text);

    public void SetMilestoneBar(QuestMilestoneBar? bar, QuestMilestoneBar.Config config)
    {
        if (bar == null)
            return;
        bar.Object.SetParent(BarContainer.Object);
        bar.Init(config);
    }
}
