using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The achievement screen's pages and their tabs.</summary>
public sealed class AchievementListTabController : Component, IButtonBaseToggleGroupDelegate, IAsyncTabViewDelegate, ITabViewListener
{
    /// <summary>The values are the positions of the tabs.</summary>
    public enum TabName
    {
        Daily = 0,
        Weekly = 1,
        Once = 2,
    }

    [Stored] private ButtonBaseToggleGroup _TabBar = null!;
    [Stored] private AsyncTabView _TabContainer = null!;

    private Action<TabName>? onActiveTabChange;
    private TabName defaultTab;

    /// <summary>The period of a tab whose achievements start anew.</summary>
    public static QuestType GetQuestType(TabName tab) => tab == TabName.Daily ? QuestType.DAILY : QuestType.WEEKLY;

    public void Init(Action<TabName> onActiveTabChange, TabName defaultTab)
    {
        (this.onActiveTabChange, this.defaultTab) = (onActiveTabChange, defaultTab);
        _TabContainer.AsyncTabViewDelegate = this;
        _TabContainer.AddListener(this);
        _TabContainer.Init();
    }

    /// <summary>Does nothing while the page is being loaded: it reports the tab change when it is there.</summary>
    public void SetTab(TabName tab, List<AchievementFullCellContoller.Config> configs) =>
        (_TabContainer.GetTab((int)tab) as AchievementListWidget)?.Init(tab, configs);

    public void ClickInnerTab(int index) => _TabBar.ClickButton(index);

    public List<string> GetTabs() => [.. Enum.GetValues<TabName>().Select(_ => Const.ACHIEVEMENT_LIST_WIDGET_PREFAB)];

    public int GetDefaultTab() => (int)defaultTab;

    public void OnTabsSetup() => _TabBar.Init(this, GetDefaultTab());

    public void OnTabChange(int previousTab, int currentTab) => onActiveTabChange?.Invoke((TabName)currentTab);

    public bool ValidateSelection(int index, ButtonBaseController button) => true;

    public void OnButtonSelected(int index, ButtonBaseController button) => _TabContainer.SelectTab(index);
}
