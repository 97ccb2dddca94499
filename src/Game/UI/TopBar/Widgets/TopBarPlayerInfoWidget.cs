/*
 * Shows the local player and his guild and keeps both current by reading the user info again
 * whenever the guild, the stats or the nickname change.
 */
using Brask.Client.Model;
using Brask.Events;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The player's own card. A click opens the profile.</summary>
public sealed class TopBarPlayerInfoWidget : UIComponentBase
{
    public PlayerInfoWidget? PlayerInfo;
    public GuildInfoWidget? GuildInfo;

    [Handler]
    public void OnClick()
    {
        // Without a local user the click does nothing.
        if (UserInfo.GetLocalUserInfo() is { } player)
            WindowsManager.Open<PlayerInfoController>(Const.PLAYER_INFO_POPUP_PREFAB, UILayer.POPUP)?.Init(player.Id, false, player.IsInGuild());
    }

    protected override void OnCreate()
    {
        Listen(GameEventsConstants.ON_GUILD_PLAYER_GUILD_CHANGE, ShowLocalPlayer);
        Listen(GameEventsConstants.USER_STATS_UPDATED, ShowLocalPlayer);
        Listen(GameEventsConstants.USER_NICKNAME_UPDATED, ShowLocalPlayer);
        // The events only tell of later changes, so the first view is drawn here.
        ShowLocalPlayer();
    }

    private void ShowLocalPlayer()
    {
        var player = UserInfo.GetLocalUserInfo();
        PlayerInfo?.Init(player, showOnline: false);
        GuildInfo?.Init(player);
    }
}
