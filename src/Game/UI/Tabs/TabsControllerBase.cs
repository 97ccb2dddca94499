using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Joins a row of buttons with the pages that they lead to. Button and page have the same index.</summary>
public abstract class TabsControllerBase : Component, IButtonBaseToggleGroupDelegate, IAsyncTabViewDelegate, ITabViewListener
{
    [Stored] protected ButtonBaseToggleGroup? _NavBar;
    [Stored] protected AsyncTabView? _TabContainer;

    private int defaultTab;
    private Action<int>? onTabChange;

    public abstract List<string> GetTabs();

    public int GetDefaultTab() => defaultTab;

    public void OnTabsSetup() => _NavBar.Live()?.Init(this, defaultTab);

    public void OnTabChange(int previousTab, int currentTab) => onTabChange?.Invoke(currentTab);

    public bool ValidateSelection(int index, ButtonBaseController button) => true;

    public void OnButtonSelected(int index, ButtonBaseController button) => _TabContainer.Live()?.SelectTab(index);

    /// <summary>Shows the default tab. It can be called again.</summary>
    protected void Init(Action<int> onTabChange, int defaultTab)
    {
        (this.onTabChange, this.defaultTab) = (onTabChange, defaultTab);
        if (_TabContainer.Live() is not { } pages)
            return;
        pages.AsyncTabViewDelegate = this;
        pages.RemoveListener(this);
        pages.AddListener(this);
        pages.Init();
    }
}
