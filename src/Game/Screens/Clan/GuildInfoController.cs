/*
 * Shows one clan, its members and the buttons to join, leave or change it. Init stores the clan
 * and then fills the info group, the member list and the buttons; Refresh repeats this with the
 * manager's current clan. The stored clan is compared again when the members arrive, and a flag
 * limits how often they are fetched. A click on join checks the conditions, asks for a message
 * where the clan wants one and ends in Join.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A clan with its members, and the ways into it and out of it.</summary>
public sealed class GuildInfoController : UIComponentBase
{
    private const int REFRESH_SECONDS = 60;
    private const int DEFAULT_MAX_MEMBERS = 50;

    private static readonly FeatureLink clans = new("Clans");

    [Stored] private ClipPlayer? _ContentAnim = null;
    [Stored] private PlayerListController _MembersList = null!;
    [Stored] private ButtonBaseController _JoinButton = null!;
    [Stored] private ButtonBaseController _LeaveButton = null!;
    [Stored] private ButtonBaseController _SettingsButton = null!;
    [Stored] private GuildInfoGroupController _GuildInfo = null!;

    /// <summary>Tells members of other clans why they can't join.</summary>
    [Stored] private SceneObject _LeaveFirst = null!;

    private Guild? _guild;
    /// <summary>
    /// Whether RefreshMembers may ask the server. Init and the timer raise it, and RefreshMembers
    /// lowers it.
    /// </summary>
    private bool _shouldCallServer = true;

    public Guild? Guild => _guild;

    /// <summary>Whether the player has asked to join.</summary>
    public bool IsWaitingForAnswer => _guild is { HasAsked: true };

    private static GuildManager Clan => ServiceLocator.Require<GuildManager>();

    private static UserStat? Stat => ServiceLocator.Require<IUserStatProvider>().UserStat;

    private bool IsOwnGuild => _guild != null && Stat?.GuildId == _guild.Id;

    /// <summary>
    /// Reaching a minimum is enough: level 10 meets a minimum of 10. Without stats the answer is
    /// no. The clan must be set, here and in IsFull.
    /// </summary>
    private bool MeetsRequirements => Stat is { } stat && stat.Influences >= _guild!.MinInfluence && stat.Level >= _guild.MinCastleLevel;

    private bool IsFull => _guild!.TotalUsers >= Gamedata.Constants.GetIntConstant(Const.DATA_GUILD_MAX_MEMBERS, DEFAULT_MAX_MEMBERS);

    public void Init(Guild guild)
    {
        (_guild, _shouldCallServer) = (guild, true);
        _GuildInfo.Init(guild);
        RefreshMembers();
        ShowButtons();
    }

    /// <summary>Shows what has changed in the player's own clan. Other clans stay as they are.</summary>
    public void Refresh()
    {
        if (IsOwnGuild && Clan.CurrentGuild is { } guild)
            Init(guild);
    }

    [Handler]
    public void OnClickJoin()
    {
        // An empty clan id means that the stats are there and the player has no clan; missing
        // stats don't match. The lock comes last, so only a player without a clan is told of it.
        if (_guild is not { } guild || Stat is not { GuildId: "" } || clans.TellIfLocked())
            return;
        // The order decides which reason the player hears when several apply: a pending request,
        // then unmet requirements, then a full clan.
        if (IsWaitingForAnswer)
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_GUILD_REQUEST_SENT"));
        else if (!MeetsRequirements)
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_GUILD_REQUIREMENTS_NOT_MET_MESSAGE"));
        else if (IsFull)
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_ERROR_GUILD_FULL"));
        else if (guild.GuildType == GuildTypes.OPEN)
            Join(guild, "");
        else if (guild.GuildType == GuildTypes.ASK_TO_JOIN)
            AskForMessage(guild);
        else
            LogManager.LogError("Unhandled guild join type: " + guild.GuildType);
    }

    [Handler]
    public void OnClickLeave()
    {
        if (_guild != null)
            WindowsManager.Open<GuildKickLeavePopupController>(Const.GUILD_KICK_LEAVE_POPUP_PREFAB, UILayer.POPUP)?.InitLeave(_guild, null);
    }

    [Handler]
    public void OnSettingsClick()
    {
        if (_guild != null)
            WindowsManager.Open<GuildEditInfoController>(Const.GUILD_EDIT_INFO_SCREEN_PREFAB, UILayer.POPUP)?.Init(_guild);
    }

    protected override void OnStart()
    {
        Listen(GameEventsConstants.USER_STATS_UPDATED, ShowButtons);
        Listen(GameEventsConstants.ON_GUILD_MEMBERS_UPDATE, Refresh);
    }

    protected override void OnEnable()
    {
        // Does nothing while the flag is down. A page that is hidden after 40 seconds and shown
        // again keeps its list, and the wait starts over.
        RefreshMembers();
        Run(AllowRefreshes());
    }

    protected override void OnDisable() => StopAllSteps();

    /// <summary>While the page is shown. The next time it appears, it reads the members anew.</summary>
    private IEnumerator<Wait> AllowRefreshes()
    {
        while (true)
        {
            yield return Wait.RealSeconds(REFRESH_SECONDS);
            // Only permits the next fetch and doesn't start one.
            _shouldCallServer = true;
        }
    }

    private void RefreshMembers()
    {
        // A hidden page leaves the flag up, so OnEnable can fetch later.
        if (_guild is not { } guild || !_shouldCallServer || !IsActive)
            return;
        // Lowered before the call, so that another refresh doesn't ask again while the answer is
        // pending.
        _shouldCallServer = false;
        // Remembered for the callback, which may play the fade only if it was set to its start
        // here. A list that already has members is replaced without a fade.
        bool isRefresh = _MembersList.CellCount() > 0;
        if (!isRefresh)
            _ContentAnim?.SampleAtTime(Const.ANIM_CANVAS_FADE_IN, 0);
        Clan.GetGuildUsersInfo(guild, (_, members) =>
        {
            // Init may have set another clan while the request ran.
            if (Destroyed || _guild != guild)
                return;
            _MembersList.Init(members == null ? null : new() { PlayerListConfigs = PlayerListController.UserInfoToCellConfigs(members) });
            if (!isRefresh)
                _ContentAnim?.Play(Const.ANIM_CANVAS_FADE_IN);
        });
    }

    private void ShowButtons()
    {
        if (_guild is not { } guild)
            return;
        string userId = ServiceLocator.Require<IUserProvider>().User?.Id ?? "";
        bool isLeading = guild.CheckStatus(userId, GuildUserStatus.LEADER) || guild.CheckStatus(userId, GuildUserStatus.CO_LEADER);
        _SettingsButton.Object.Active = IsOwnGuild && isLeading;
        _LeaveButton.Object.Active = IsOwnGuild;
        _JoinButton.Object.Active = Stat is { GuildId: "" };
        _JoinButton.SetText(LocalizeText(IsWaitingForAnswer ? "ID_CLAN_KNOCKED" : "ID_BUTTON_JOIN"));
        // The same conditions as in OnClickJoin, which tells the reason. Keep the two in step.
        _JoinButton.LooksDisabled = clans.IsLocked || IsWaitingForAnswer || !MeetsRequirements || IsFull;
        // Relies on the join button being set above. A player in clan A sees the leave button on
        // A's page and this hint on B's.
        _LeaveFirst.Active = !IsOwnGuild && !_JoinButton.Object.Active;
    }

    private void AskForMessage(Guild guild) => WindowsManager.Open<InputMessagePopupController>(Const.MESSAGE_INPUT_POPUP_PREFAB, UILayer.POPUP)?.Init(
        message => Join(guild, message),
        LocalizeText("ID_GUILD_JOIN_TITLE", guild.Name),
        LocalizeText("ID_GUILD_JOIN_REQUEST_MESSAGE"),
        LocalizeText("ID_BUTTON_REQUEST"));

    /// <summary>The new clan closes a popup that shows it before the answer arrives here.</summary>
    private void Join(Guild guild, string message)
    {
        // Held until the answer and released before the result is looked at, so an error ends it
        // too.
        var loading = WindowsManager.HoldLoading(LoadingViewType.UI);
        Clan.JoinGuild(guild.Id, message, (error, _) =>
        {
            loading.Dispose();
            if (error != null)
            {
                GlobalCalloutsController.ShowInMiddle(LocalizeText(error.message));
                return;
            }
            // The clan may have changed its door since the player saw it.
            GlobalCalloutsController.ShowInMiddle(Stat?.GuildId == guild.Id
                ? $"{LocalizeText("ID_GUILD_JOINED")} {RichText.Quote(guild.Name)}"
                : LocalizeText("ID_GUILD_REQUEST_SENT"));
            // Also sent after a mere request, so listeners must check for themselves whether the
            // player's clan has changed.
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GUILD_PLAYER_GUILD_CHANGE);
        });
    }
}
