using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Joins a row of buttons with the pages that they lead to. Button and page have the same index.</summary>
public abstract class TabsControllerBase : Component, IButtonBaseToggleGroupDelegate, IAsyncTabViewDelegate, ITabViewListener
{
    [Stored] protected ButtonBaseToggleGroup? _NavBar;
    [Stored] protected AsyncTabView? _TabContainer;

    protected int defaultTab;

    private Action<int>? onTabChange;

    public abstract List<string> GetTabs();

    public int GetDefaultTab() => defaultTab;

    public virtual void OnTabsSetup()
    {
        _NavBar.Live()?.Init(this, defaultTab);
        SetPressable(true);
    }

    public void OnTabChange(int previousTab, int currentTab) => onTabChange?.Invoke(currentTab);

    /// <summary>Does what a click on the tab's button does.</summary>
    public void ClickInnerTab(int index) => _NavBar.Live()?.ClickButton(index);

    public bool ValidateSelection(int index, ButtonBaseController button) => true;

    public void OnButtonSelected(int index, ButtonBaseController button) => _TabContainer.Live()?.SelectTab(index);

    /// <summary>Until the pages are there, their buttons lead nowhere.</summary>
    protected override void OnCreate()
    {
        if (_NavBar.Live() is { Initialized: false })
            SetPressable(false);
    }

    /// <returns>Null for a page that isn't loaded.</returns>
    protected T? FindPage<T>(int index) where T : AsyncTabViewCell => _TabContainer.Live()?.GetTab(index) as T;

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

    private void SetPressable(bool isPressable) => _NavBar.Live()?.Object.GetOrAdd<OpacityGroup>().Interactable = isPressable;
}
