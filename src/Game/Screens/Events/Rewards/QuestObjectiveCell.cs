using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One thing that earns points in an event.</summary>
public sealed class QuestObjectiveCell : UIComponentBase
{
    public sealed class Config
    {
        /// <summary>Null if the game data lacks it.</summary>
        public QuestEventHook? QuestObjective;

        /// <summary>Below 1: the objective's own points count.</summary>
        public int PointOverride;
    }

    [Stored] private Label NameText = null!;
    [Stored] private Label ScoreText = null!;
    [Stored, Translated] private string ObjectivePointsTextFormat = "ID_QUEST_OBJECTIVE_POINTS";

    public void Init(Config config)
    {
        var objective = config.QuestObjective;
        NameText.Text = objective == null ? "" : LocalizeText(objective.LocId, [.. objective.LocIdValues.Select(LocalizeText)]);
        ScoreText.Text = objective == null ? "" : LocalizeText(ObjectivePointsTextFormat, config.PointOverride >= 1 ? config.PointOverride : objective.Points);
    }
}
