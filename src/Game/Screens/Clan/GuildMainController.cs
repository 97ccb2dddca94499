/*
 * Runs the clan window: Configure reads the clan from the server and only then shows the tabs.
 * Afterwards two events keep them current. A change of clan refreshes the tabs from
 * Clan.CurrentGuild, and a kick first reloads the user's data and then the clan. Each tab change
 * stores a title, which goes to the top bar only while this window is on top, and again when the
 * bar is set up.
 */
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.GuildTabsController;

namespace Brask.Sarvik.UI;

/// <summary>The clan's main window. Its tabs follow the player into a clan and out of it.</summary>
public sealed class GuildMainController : SarvikWindowController, IWindowConfigurable
{
    public sealed class Config : WindowConfig
    {
        /// <summary>
        /// Counts only for a player in a clan. Left unset it is ClanMain, the value 0.
        /// </summary>
        public TabName DefaultTab;
    }

    [Stored] private GuildTabsController _TabController = null!;

    private Config? _config;
    /// <summary>
    /// Empty until the first tab change; ShowTitle leaves the bar alone until then.
    /// </summary>
    private string _title = "";

    public WindowConfig? WinConfig => _config;

    protected override bool BackLeadsToHub => true;

    private static GuildManager Clan => ServiceLocator.Require<GuildManager>();

    [SampleScreen(Player = "Veteran")]
    public static void ClanMain() => Open(TabName.ClanMain);

    [SampleScreen(Player = "Veteran")]
    public static void ClanInfo() => Open(TabName.ClanInfo);

    [SampleScreen(Player = "Veteran")]
    public static void SearchClan() => Open(TabName.SearchClan);

    [SampleScreen(Player = "Veteran")]
    public static void ClanHelp() => Open(TabName.ClanHelp);

    [SampleScreen(Player = "AfterTutorial")]
    public static void JoinClan() => Open(TabName.JoinClan);

    /// <summary>The tabs appear once the clan has been read from the server.</summary>
    public void Configure(WindowConfig? config)
    {
        // A config of another type becomes null here, which leads to ClanMain below.
        _config = config as Config;
        FetchGuild(() =>
        {
            _TabController.Object.Active = true;
            // The missing clan is tested before the wish of the caller: asking for ClanHelp
            // without a clan opens JoinClan.
            _TabController.Init(Clan.CurrentGuild, OnTabChange, Clan.CurrentGuild == null ? TabName.JoinClan : _config?.DefaultTab ?? TabName.ClanMain);
        });
    }

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        // A tab change under another window only stores its title, so it is put up here.
        ShowTitle();
    }

    /// <summary>What the player has seen of a clan may differ from the list.</summary>
    public override void OnReturn()
    {
        base.OnReturn();
        this.GetInChildren<GuildSearchController>()?.OnWindowReturn();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Hidden until FetchGuild has finished, so that no page starts with a clan that has not
        // been read yet.
        _TabController.Object.Active = false;
        Listen(GameEventsConstants.ON_GUILD_PLAYER_GUILD_CHANGE, RefreshTabs);
        Listen(GameEventsConstants.ON_GUILD_LOCAL_USER_KICKED, OnKicked);
    }

    private static void Open(TabName tab) =>
        WindowsManager.Open<GuildMainController>(Const.GUILD_MAIN_SCREEN_PREFAB, UILayer.POPUP)?.Configure(new Config { DefaultTab = tab });

    /// <summary>Also reads the members, which the pages then find in the cache.</summary>
    private void FetchGuild(Action onComplete)
    {
        // The clan's id comes from the user's data, not from Clan.CurrentGuild. Without an id
        // nothing is requested and onComplete runs at once.
        if (ServiceLocator.Require<IUserStatProvider>().UserStat is not { GuildId: { Length: > 0 } id })
        {
            onComplete();
            return;
        }
        // One for each request below. Success and failure both count down, so the order of the
        // answers does not matter and a failed request does not keep the tabs hidden. The first
        // answer leaves 1, the second reaches 0 and calls onComplete.
        int awaited = 2;
        CallServer<GuildInfo>(
            done => Clan.GetGuildInfo(id, done),
            info =>
            {
                // The server tells of members who come, rise and go, but not of the trophies that they win.
                if (info.Guild is { } guild && guild.Id == Clan.CurrentGuild?.Id)
                    Clan.CurrentGuild.Influence = guild.Influence;
                OnAnswer();
            },
            _ => OnAnswer());
        // The list is not used here, only the fact that an answer came. An empty Guild is passed
        // while there is no current clan.
        CallServer<List<UserInfo>>(done => Clan.GetGuildUsersInfo(Clan.CurrentGuild ?? new(), done), _ => OnAnswer(), _ => OnAnswer());

        void OnAnswer()
        {
            if (--awaited == 0)
                onComplete();
        }
    }

    /// <summary>
    /// The tabs compare only whether there is a clan, so changes inside the same clan do not move
    /// the player to another tab.
    /// </summary>
    private void RefreshTabs() => _TabController.Refresh(Clan.CurrentGuild);

    private void OnKicked()
    {
        GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_GUILD_YOU_HAVE_BEEN_KICKED"));
        // The order matters: FetchGuild takes the clan's id from the user's data, and with the old
        // data it would ask for the clan that the player was sent away from. Once the id is empty,
        // it goes straight to RefreshTabs.
        CallServer(ServiceLocator.Require<UserService>().GetUserStat, () => FetchGuild(RefreshTabs));
    }

    private void OnTabChange(TabName tab)
    {
        // ClanHelp, for example, gives the key ID_HEADER_GUILD_TAB_CLANHELP.
        _title = LocalizeText("ID_HEADER_GUILD_TAB_" + tab.ToString().ToUpperInvariant());
        // The top bar belongs to the window on top, so a tab that changes underneath must not
        // overwrite its title.
        if (WindowsManager.Instance?.GetTopWindowConfig()?.winController == this)
            ShowTitle();
    }

    private void ShowTitle()
    {
        if (_title.Length > 0)
            _topBar.Live()?.SetWidgetText(OverlayWidgetConfig.WidgetType.Title, _title);
    }
}
