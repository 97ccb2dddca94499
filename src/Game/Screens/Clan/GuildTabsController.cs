using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The tabs of the clan's main window, with other pages for players without a clan.</summary>
public sealed class GuildTabsController : UIComponentBase, IButtonBaseToggleGroupDelegate, IAsyncTabViewDelegate, ITabViewListener
{
    /// <summary>The values are the indices of page and button.</summary>
    public enum TabName
    {
        ClanMain = 0,
        JoinClan = 1,
        ClanInfo = 2,
        SearchClan = 3,
        ClanHelp = 4,
    }

    [Stored] private ButtonBaseToggleGroup _NavBar = null!;
    [Stored] private AsyncTabView _TabContainer = null!;

    private bool isInClan;
    private TabName _defaultTab = TabName.JoinClan;
    private Action<TabName>? _onTabChange;

    public void Init(Guild? guild, Action<TabName>? onTabChange, TabName defaultTab)
    {
        (isInClan, _onTabChange, _defaultTab) = (guild != null, onTabChange, defaultTab);
        _TabContainer.AsyncTabViewDelegate = this;
        _TabContainer.RemoveListener(this);
        _TabContainer.AddListener(this);
        _TabContainer.Init();
    }

    /// <summary>A player who has just joined or left comes to the first of the new tabs. Other changes leave him where he is.</summary>
    public void Refresh(Guild? guild)
    {
        if (isInClan == (guild != null))
            return;
        isInClan = !isInClan;
        _defaultTab = isInClan ? TabName.ClanMain : TabName.JoinClan;
        if (_NavBar.Initialized)
            OnTabsSetup();
    }

    public List<string> GetTabs() => [.. Enum.GetNames<TabName>().Select(name => Const.GUILD_TABS_DIR + "11.0_" + name)];

    public int GetDefaultTab() => (int)_defaultTab;

    public void OnTabsSetup()
    {
        _NavBar.Init(this, GetDefaultTab());
        foreach (var tab in Enum.GetValues<TabName>())
            _NavBar.SetButtonActive((int)tab, IsVisible(tab));
    }

    public void OnTabChange(int previousTab, int currentTab) => _onTabChange?.Invoke((TabName)currentTab);

    public bool ValidateSelection(int index, ButtonBaseController button) => true;

    public void OnButtonSelected(int index, ButtonBaseController button) => _TabContainer.SelectTab(index);

    private bool IsVisible(TabName tab) => tab == TabName.SearchClan || isInClan != (tab == TabName.JoinClan);
}
