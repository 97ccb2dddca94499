using System.Globalization;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Joins a row of buttons with the pages that they lead to.</summary>
public sealed class SarvikTabController : Component, IButtonBaseToggleGroupDelegate, IAsyncTabViewDelegate, ITabViewListener
{
    /// <summary>The values are the indices of page and button, so a screen lists its tabs in this order.</summary>
    public enum TabName
    {
        MainTab = 0,
        Leaderboard = 1,
        Reward = 2,
        CardCollection = 3,
    }

    [Stored] private ButtonBaseToggleGroup? _NavBar = null;
    [Stored] private AsyncTabView? _TabContainer = null;
    [Stored] private List<TabName> _TabNames = [];

    private TabName _defaultTab;
    private Action<TabName>? _onActiveTabChange;
    private string _TabPath = "";

    /// <param name="tabPath">The pages' asset path, with {0} for the name of the tab.</param>
    public void Init(Action<TabName>? onActiveTabChange, string tabPath, TabName defaultTab)
    {
        (_onActiveTabChange, _TabPath, _defaultTab) = (onActiveTabChange, tabPath, defaultTab);
        if (_TabContainer.Live() is not { } pages)
            return;
        pages.AsyncTabViewDelegate = this;
        pages.RemoveListener(this);
        pages.AddListener(this);
        pages.Init();
    }

    /// <summary>Tells a loaded page what it belongs to and what it shows.</summary>
    public void SetTab(TabName tabName, SarvikWindowController parent, object? tabConfig) =>
        (_TabContainer.Live()?.GetTab((int)tabName) as SarvikTabViewCell)?.Init(parent, tabConfig);

    /// <summary>Does what a click on the tab's button does.</summary>
    public void ClickInnerTab(int tabId) => _NavBar.Live()?.ClickButton(tabId);

    public void SetTabButtonActive(TabName tabName, bool active) => _NavBar.Live()?.SetButtonActive(_TabNames.IndexOf(tabName), active);

    public List<string> GetTabs() => _TabNames.ConvertAll(name => string.Format(CultureInfo.InvariantCulture, _TabPath, name));

    public int GetDefaultTab() => (int)_defaultTab;

    public void OnTabsSetup() => _NavBar.Live()?.Init(this, GetDefaultTab());

    public void OnTabChange(int previousTab, int currentTab) => _onActiveTabChange?.Invoke((TabName)currentTab);

    public bool ValidateSelection(int index, ButtonBaseController button) => true;

    public void OnButtonSelected(int index, ButtonBaseController button) => _TabContainer.Live()?.SelectTab(index);
}
