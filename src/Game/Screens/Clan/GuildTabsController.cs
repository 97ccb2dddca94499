using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>The tabs of the clan's main window, with other pages for players without a clan.</summary>
public sealed class GuildTabsController : TabsControllerBase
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

    private bool isInClan;

    public void Init(Guild? guild, Action<TabName>? onTabChange, TabName defaultTab)
    {
        isInClan = guild != null;
        Init(tab => onTabChange?.Invoke((TabName)tab), (int)defaultTab);
    }

    /// <summary>A player who has just joined or left comes to the first of the new tabs. Other changes leave him where he is.</summary>
    public void Refresh(Guild? guild)
    {
        if (isInClan == (guild != null))
            return;
        isInClan = !isInClan;
        defaultTab = (int)(isInClan ? TabName.ClanMain : TabName.JoinClan);
        if (_NavBar is { Initialized: true })
            OnTabsSetup();
    }

    public override List<string> GetTabs() => [.. Enum.GetNames<TabName>().Select(name => Const.GUILD_TABS_DIR + "11.0_" + name)];

    public override void OnTabsSetup()
    {
        base.OnTabsSetup();
        foreach (var tab in Enum.GetValues<TabName>())
            _NavBar?.SetButtonActive((int)tab, IsVisible(tab));
    }

    private bool IsVisible(TabName tab) => tab == TabName.SearchClan || isInClan != (tab == TabName.JoinClan);
}
