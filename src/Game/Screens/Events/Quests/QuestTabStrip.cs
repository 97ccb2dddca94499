using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A row of buttons, each with its list of contests.</summary>
/// <typeparam name="TTab">The tabs, in the order of their buttons.</typeparam>
public abstract class QuestTabStrip<TTab> : Component, IButtonBaseToggleGroupDelegate, IAsyncTabViewDelegate, ITabViewListener where TTab : struct, Enum
{
    [Stored] private ButtonBaseToggleGroup NavBar = null!;
    [Stored] private AsyncTabView TabContainer = null!;

    private Action<TTab>? onTabChange;
    private int defaultTab;

    public void Init(Action<TTab> onTabChange, TTab defaultTab)
    {
        (this.onTabChange, this.defaultTab) = (onTabChange, Convert.ToInt32(defaultTab));
        TabContainer.AsyncTabViewDelegate = this;
        TabContainer.RemoveListener(this);
        TabContainer.AddListener(this);
        TabContainer.Init();
    }

    /// <summary>Fills the tab, if it is loaded.</summary>
    public void SetTab(TTab tab, bool hasGuild, QuestEventsWindowController window, List<QuestEvent> quests) =>
        (TabContainer.GetTab(Convert.ToInt32(tab)) as QuestListWidget)?.Init(new()
        {
            CollectionController = window,
            Quests = quests,
            Tabname = $"{tab}",
            HasGuild = hasGuild,
        });

    /// <summary>Does what a click on the tab's button does.</summary>
    public void ClickInnerTab(int tabId) => NavBar.ClickButton(tabId);

    public List<string> GetTabs() => [.. Enum.GetNames<TTab>().Select(_ => Const.QUEST_LIST_WIDGET_PREFAB)];

    public int GetDefaultTab() => defaultTab;

    public void OnTabsSetup() => NavBar.Init(this, defaultTab);

    public void OnTabChange(int previousTab, int currentTab) => onTabChange?.Invoke(Enum.GetValues<TTab>()[currentTab]);

    public bool ValidateSelection(int index, ButtonBaseController button) => true;

    public void OnButtonSelected(int index, ButtonBaseController button) => TabContainer.SelectTab(index);
}
