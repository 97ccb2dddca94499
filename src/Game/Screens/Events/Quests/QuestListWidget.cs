/*
 * Fills one tab with its contests. Init turns each contest into a cell config, looking up the
 * player's standing and progress in the window and the reward rows in the game data, and then
 * becomes the scroll view's delegate, which supplies the cell count, prefabs and contents. In the
 * clan tab a player without a guild gets the join widget in place of the list.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A list of contests. In the clans' tab it asks a player without a clan to join one.</summary>
public sealed class QuestListWidget : AsyncTabViewCell, IScrollViewDelegate
{
    public sealed class Config
    {
        public required QuestEventsWindowController CollectionController;
        public List<QuestEvent> Quests = [];
        public string Tabname = "";
        public bool HasGuild;
    }

    [Stored] private ScrollView ScrollView = null!;
    [Stored] private Transform NoClanContainer = null!;

    private Config? config;
    private List<QuestListCell.Config> cellConfigs = [];

    public void Init(Config config)
    {
        this.config = config;
        BuildConfigs();
        bool needsClan = config is { Tabname: nameof(QuestTabController.TabName.Clan), HasGuild: false };
        ScrollView.Object.Active = !needsClan;
        NoClanContainer.Object.Active = needsClan;
        // Init runs again on tab changes and reloads; the child count keeps a second widget from
        // being loaded.
        if (needsClan && NoClanContainer.Object.Children.Count == 0)
            UIPrefabsManager.LoadInto<QuestNoClanWidget>(NoClanContainer, Const.QUEST_NO_CLAN_WIDGET_PREFAB);
        ScrollView.Delegate = this;
        ScrollView.SetDirty();
    }

    public void BuildConfigs() => cellConfigs = config!.Quests.ConvertAll(BuildConfig);

    /// <summary>
    /// At least 1, so that an empty list has room for the cell that GetCellPath then chooses to say
    /// there are no contests.
    /// </summary>
    public int CellCount() => Math.Max(1, cellConfigs.Count);

    public string GetCellPath(int index) => cellConfigs.Count > 0 ? Const.QUEST_LIST_CELL_PREFAB : Const.QUEST_NO_QUEST_WIDGET_PREFAB;

    /// <summary>
    /// For a cell of another type the cast gives null and the index isn't evaluated, so the
    /// placeholder doesn't read from the empty list.
    /// </summary>
    public void SetCell(int index, ScrollViewCell cell) => (cell as QuestListCell)?.Init(cellConfigs[index]);

    private QuestListCell.Config BuildConfig(QuestEvent quest)
    {
        var window = config!.CollectionController;
        var cell = new QuestListCell.Config
        {
            Quest = quest,
            TimerCallback = window.Reload,
            UserStanding = window.GetUserEventStanding(quest.ID),
            UserQuest = window.GetUserQuest(quest.ID, quest.GetGameData()!.EventType),
            Milestones = [.. Gamedata.QuestEventMilestones.FindMultipleByPK(quest.GamedataID)],
            RankedRewards = [.. Gamedata.QuestEventPayouts.FindMultipleByPK(quest.GamedataID)],
        };
        // A standing with a score of -1 is passed over: with 40 quest points the result is 40, and
        // with no progress it is 0.
        int points = cell.UserStanding is { Score: >= 0 } standing ? standing.Score : Math.Max(0, cell.UserQuest?.Points ?? 0);
        cell.MilestonePoints = MilestoneRewardsData.GetMilestonePoints(cell.Milestones, points, out cell.CurrentMilestoneIndex);
        cell.UpdateTime();
        return cell;
    }
}
