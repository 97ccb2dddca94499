/*
 * Shows one player's profile and, for a clan mate, the buttons to kick or change rank. Init stores
 * what the caller permits, holds the content at the start of its fade and asks the server for the
 * profile. The reply fills _player, draws every section through RefreshView and only then plays
 * the fade; a failed request closes the window. A stats event later re-reads the viewer and the
 * clan mate's rank and draws again, so RefreshView must be able to run repeatedly and before the
 * profile has arrived.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A player's profile. Opened from the list of members, it also offers what the viewer's rank allows.</summary>
public sealed partial class PlayerInfoController : SarvikWindowController
{
    [Stored] private List<ClipPlayer> _ContentAnims = [];
    [Stored] private PlayerInfoWidget _PlayerInfo = null!;
    [Stored] private PlayerInfoMercenaryListController _MercenaryList = null!;
    [Stored] private GuildInfoWidget _GuildInfo = null!;
    [Stored] private PlayerGuildStatusWidget _GuildStatus = null!;
    [Stored] private PlayerInfoStatsSectionController _StatsSection = null!;
    [Stored] private SceneObject _CombatTopBar = null!;
    [Stored] private ButtonBaseController _GuildButton = null!;
    [Stored] private ButtonBaseController _KickButton = null!;
    [Stored] private ButtonBaseController _SetRankButton = null!;
    [Stored] private ButtonBaseController _PromoteButton = null!;
    [Stored] private ButtonBaseController _DemoteButton = null!;

    /// <summary>Null until the profile has arrived.</summary>
    private UserInfo? _player;
    /// <summary>
    /// Read again in Init and on each stats event, since the rank buttons compare the viewer's rank
    /// with that of the profile's player.
    /// </summary>
    private UserInfo _localPlayer = new();
    private bool _showGuildManagementControls;
    private bool _showClanButton;

    private static GuildManager Clan => ServiceLocator.Require<GuildManager>();

    private bool IsLocalPlayer => _player?.Id == _localPlayer.Id;

    /// <summary>
    /// Needs a loaded _player, which RefreshView checks before ShowButtons gets here. Testing
    /// IsInGuild first keeps two players without a clan from counting as mates because their guild
    /// ids happen to match.
    /// </summary>
    private bool IsClanMate => _player!.IsInGuild() && _player.GuildId == _localPlayer.GuildId && !IsLocalPlayer;

    [SampleScreen(Player = "Veteran")]
    public static void OwnProfile() => Open(ServiceLocator.Require<IUserProvider>().User!.Id!);

    /// <summary>
    /// Needs a viewer whose clan has at least one elder, as First throws when it finds none.
    /// </summary>
    [SampleScreen(Player = "Veteran")]
    public static void ClanMateProfile() => Open(Clan.CurrentGuild!.Users.Values.First(member => member.Status == GuildUserStatus.ELDER).Id);

    /// <param name="showGuildManagementControls">Offers to promote or kick a clan mate.</param>
    /// <param name="showClanButton">Offers to look at the player's clan.</param>
    public void Init(string playerId, bool showGuildManagementControls, bool showClanButton)
    {
        (_showGuildManagementControls, _showClanButton) = (showGuildManagementControls, showClanButton);
        _localPlayer = UserInfo.GetLocalUserInfo() ?? new();
        _CombatTopBar.Active = NeedsOwnTopBar;
        // Holds the content at time 0 of the fade-in until the reply plays it, so that widgets not
        // yet filled don't show in their final look.
        _ContentAnims.ForEach(content => content.SampleAtTime(Const.ANIM_CANVAS_FADE_IN, 0));
        CallServer<UserProfileResponse>(
            done => ServiceLocator.Require<UserService>().GetUserProfile(playerId, done),
            profile =>
            {
                _player = profile.UserInfo;
                RefreshView();
                _ContentAnims.ForEach(content => content.Play(Const.ANIM_CANVAS_FADE_IN));
            },
            _ => Close());
    }

    [Handler]
    public void OnClickGuild()
    {
        // The button can be clicked before the profile has arrived, and a player without a clan
        // has nothing to open.
        if (_player is not { } player || !player.IsInGuild())
            return;
        // The viewer's own clan has its own feature page. Another clan is fetched first, and the
        // popup opens only once its data is there.
        if (IsLocalPlayer)
            SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Clans);
        else
            CallServer<GuildInfo>(done => Clan.GetGuildInfo(player.GuildId, done), info =>
                WindowsManager.Open<GuildInfoPopupController>(Const.GUILD_INFO_POPUP_PREFAB, UILayer.POPUP)?.Init(info.Guild!, inCombat: false));
    }

    /// <summary>Leads to the viewer's own perks, whoever's profile it is.</summary>
    [Handler]
    public void OnPlayerPerksClicked() =>
        WindowsManager.Open<PlayerPerkWindowController>(Const.CASTLE_PERKS_PREFAB, UILayer.POPUP)?.Init();

    protected override void OnStart()
    {
        base.OnStart();
        Listen(GameEventsConstants.USER_STATS_UPDATED, OnStatsUpdated);
    }

    private static void Open(string playerId) =>
        WindowsManager.Open<PlayerInfoController>(Const.PLAYER_INFO_POPUP_PREFAB, UILayer.POPUP)?.Init(playerId, true, true);

    private void OnStatsUpdated()
    {
        // The profile is fetched just once, so a promotion made from this window would not show in
        // it. The new rank is copied from the current clan's member list instead; a player who
        // isn't on that list keeps the rank from the profile.
        _localPlayer = UserInfo.GetLocalUserInfo() ?? new();
        if (_player != null && Clan.CurrentGuild?.Users.GetValueOrDefault(_player.Id) is { } member)
            _player.GuildUserStatus = member.Status;
        RefreshView();
    }

    private void RefreshView()
    {
        // Stats events may come before the profile does; the reply then draws everything.
        if (_player is not { } player)
            return;
        _PlayerInfo.SetView(player, showOnline: false);
        _MercenaryList.Init(player.PartyInfo);
        _GuildStatus.Init(player);
        _GuildInfo.Init(player);
        _StatsSection.Init(player.UserGameStats ?? new());
        ShowButtons(player);
    }

    private void ShowButtons(UserInfo player)
    {
        // Managing a clan mate and looking at a clan exclude each other. With both flags set, a
        // clan mate shows the rank buttons that GuildRankRights allows and no clan button, while a
        // member of another clan shows the clan button alone.
        bool isManaged = _showGuildManagementControls && IsClanMate;
        var (own, rank) = (_localPlayer.GuildUserStatus, player.GuildUserStatus);
        _GuildButton.Object.Active = !isManaged && _showClanButton && player.IsInGuild();
        _KickButton.Object.Active = isManaged && GuildRankRights.MayKick(own, rank);
        _SetRankButton.Object.Active = isManaged && GuildRankRights.MaySetRank(own, rank);
        _PromoteButton.Object.Active = isManaged && GuildRankRights.MayPromote(own, rank);
        _DemoteButton.Object.Active = isManaged && GuildRankRights.MayDemote(own, rank);
    }
}
