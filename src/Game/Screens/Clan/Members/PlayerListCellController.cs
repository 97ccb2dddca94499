/*
 * Shows one player as a row and opens the profile on a click. Init stores the row's config and
 * hands the player to whichever widgets the template has; OnClick later reads the same config. Its
 * ListType decides whether the row is treated as a clan member.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A member of a clan. A click opens the profile.</summary>
public sealed class PlayerListCellController : ScrollViewCell
{
    public sealed class Config
    {
        public PlayerListController.ListType ListType;
        public UserInfo? PlayerInfo;
    }

    [Stored] private PlayerInfoWidget? _PlayerInfo = null;
    [Stored] private GuildInfoWidget? _GuildInfo = null;
    [Stored] private PlayerGuildStatusWidget? _GuildStatus = null;

    /// <summary>Shown on the player's own row.</summary>
    [Stored] private SceneObject? _UserBg = null;

    private Config? _config;

    /// <summary>
    /// False before Init, because a null config equals no list type.
    /// </summary>
    private bool IsGuildMember => _config?.ListType == PlayerListController.ListType.GuildMembers;

    public void Init(Config config)
    {
        _config = config;
        if (config.PlayerInfo is not { } player)
            return;
        _PlayerInfo?.SetView(player, showOnline: IsGuildMember);
        _GuildInfo?.Init(player);
        _GuildStatus?.Init(player);
        // Also called with false for other players, so a cell that is reused loses the mark of the
        // player's own row.
        _UserBg.SafeSetActive(ServiceLocator.Require<GuildManager>().IsLocalUser(player.Id));
    }

    [Handler]
    public void OnClick()
    {
        // The two switches are opposites: a row of the member list opens the profile with
        // management controls and without the clan button.
        if (_config?.PlayerInfo is { } player)
            WindowsManager.Open<PlayerInfoController>(Const.PLAYER_INFO_POPUP_PREFAB, UILayer.POPUP)?.Init(player.Id, IsGuildMember, !IsGuildMember);
    }
}
