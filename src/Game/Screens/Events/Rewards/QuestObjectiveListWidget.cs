/*
 * Fills a scroll view with one cell for each objective of an event. Init stores the list and marks
 * the scroll view dirty; the view asks back through CellCount, GetCellPath and SetCell, which
 * looks up the objective's hook by its id.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What earns points in an event.</summary>
public sealed class QuestObjectiveListWidget : UIComponentBase, IScrollViewDelegate
{
    public sealed class Config
    {
        public required QuestEvent Quest;
        public IReadOnlyList<QuestEventSetup> QuestObjectives = [];
    }

    [Stored] private Label? HeaderText = null;
    [Stored] private ScrollView ScrollView = null!;

    private IReadOnlyList<QuestEventSetup> objectives = [];

    public void Init(Config config)
    {
        // Has to be stored before the scroll view is refreshed, since CellCount and SetCell read
        // it.
        objectives = config.QuestObjectives;
        HeaderText.SafeSetText(LocalizeText("ID_EVENTOBJECTIVES_HEADER", LocalizeText(config.Quest.GetGameData()?.NameLocId ?? "")));
        ScrollView.Delegate = this;
        ScrollView.SetDirty();
    }

    public int CellCount() => objectives.Count;

    public string GetCellPath(int index) => Const.QUEST_OBJECTIVE_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<QuestObjectiveCell>()?.Init(new()
    {
        QuestObjective = Gamedata.QuestEventHooks.FindByPK(objectives[index].HookID),
        PointOverride = objectives[index].PointOverride,
    });
}
