using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>A row of buttons, each with its list of contests.</summary>
/// <typeparam name="TTab">The tabs, in the order of their buttons.</typeparam>
public abstract class QuestTabStrip<TTab> : TabsControllerBase where TTab : struct, Enum
{
    public void Init(Action<TTab> onTabChange, TTab defaultTab) =>
        Init(tab => onTabChange(Enum.GetValues<TTab>()[tab]), Convert.ToInt32(defaultTab));

    /// <summary>Fills the tab, if it is loaded.</summary>
    public void SetTab(TTab tab, bool hasGuild, QuestEventsWindowController window, List<QuestEvent> quests) =>
        FindPage<QuestListWidget>(Convert.ToInt32(tab))?.Init(new()
        {
            CollectionController = window,
            Quests = quests,
            Tabname = $"{tab}",
            HasGuild = hasGuild,
        });

    public override List<string> GetTabs() => [.. Enum.GetNames<TTab>().Select(_ => Const.QUEST_LIST_WIDGET_PREFAB)];
}
