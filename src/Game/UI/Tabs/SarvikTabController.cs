using System.Globalization;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The tabs of a screen whose pages share a folder.</summary>
public sealed class SarvikTabController : TabsControllerBase
{
    /// <summary>The values are the indices of page and button, so a screen lists its tabs in this order.</summary>
    public enum TabName
    {
        MainTab = 0,
        Leaderboard = 1,
        Reward = 2,
        CardCollection = 3,
    }

    [Stored] private List<TabName> _TabNames = [];

    private string _TabPath = "";

    /// <summary>Null while it is being loaded.</summary>
    public SarvikTabViewCell? CurrentPage => _TabContainer.Live() is { } pages ? pages.GetTab(pages.CurrentTab) as SarvikTabViewCell : null;

    /// <returns>A text id.</returns>
    public static string GetTitle(TabName tab) => tab switch
    {
        TabName.Leaderboard => "ID_TABS_SIEGELEADERBOARDS",
        TabName.Reward => "ID_TABS_SIEGEREWARDS",
        TabName.CardCollection => "ID_HEADER_MERCENARY_COLLECTION",
        _ => "ID_TABS_OVERVIEW",
    };

    /// <param name="tabPath">The pages' asset path, with {0} for the name of the tab.</param>
    public void Init(Action<TabName>? onActiveTabChange, string tabPath, TabName defaultTab)
    {
        _TabPath = tabPath;
        Init(tab => onActiveTabChange?.Invoke((TabName)tab), (int)defaultTab);
    }

    /// <summary>Tells a loaded page what it belongs to and what it shows.</summary>
    public void SetTab(TabName tabName, SarvikWindowController parent, object? tabConfig) =>
        FindPage<SarvikTabViewCell>((int)tabName)?.Init(parent, tabConfig);

    public void SetTabButtonActive(TabName tabName, bool active) => _NavBar.Live()?.SetButtonActive(_TabNames.IndexOf(tabName), active);

    public override List<string> GetTabs() => _TabNames.ConvertAll(name => string.Format(CultureInfo.InvariantCulture, _TabPath, name));
}
