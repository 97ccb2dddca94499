namespace Brask.Sarvik.UI;

/// <summary>The tabs of the clan's main window.</summary>
public sealed class GuildTabsController : UIComponentBase
{
    public enum TabName
    {
        ClanMain = 0,
        JoinClan = 1,
        ClanInfo = 2,
        SearchClan = 3,
        ClanHelp = 4,
    }
}
