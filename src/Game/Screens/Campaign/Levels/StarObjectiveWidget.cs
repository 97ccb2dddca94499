using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One of a level's star objectives: its text, and the star once it is earned.</summary>
public sealed class StarObjectiveWidget : UIComponentBase
{
    [Stored] private SceneObject? _Star = null;
    [Stored] private Label? _ObjectiveText = null;

    /// <summary>Fills the widgets with the level's objectives, in order, and hides those that are left over.</summary>
    /// <param name="earned">By objective id; null leaves all stars unlit.</param>
    public static void InitAll(List<StarObjectiveWidget> widgets, ChapterLevelData level, Dictionary<string, bool>? earned)
    {
        foreach (var (index, widget) in widgets.Index())
        {
            string objective = level.GetStarObjective(index);
            widget.Object.Active = objective.Length > 0;
            widget.Init(objective, level.GetStarValue(index), earned?.GetValueOrDefault(objective) == true);
        }
    }

    public void Init(string starDataId, int goal, bool completed)
    {
        SetStarActive(completed);
        if (Gamedata.GameStats.FindByPK(starDataId) is { } stat)
            _ObjectiveText?.Text = LocalizeText(stat.LocalizationDescription, goal);
    }

    /// <summary>Adds to the objective how much of it is done.</summary>
    public void ShowProgress(int done, int goal) => _ObjectiveText?.Text += $" ({done}/{goal})";

    public void SetStarActive(bool active) => _Star.SafeSetActive(active);
}
