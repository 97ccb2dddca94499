/*
 * Fills the clan line on creation and again whenever the player's guild changes, reading the local
 * user's info afresh each time.
 */
using Brask.Client.Model;
using Brask.Events;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Keeps a clan line showing the player's own clan.</summary>
public sealed class MainMenuClanBannerWidget : UIComponentBase
{
    [Stored] private GuildInfoWidget? _GuildInfo = null;

    public void UpdateView() => _GuildInfo?.Init(UserInfo.GetLocalUserInfo());

    protected override void OnCreate()
    {
        Listen(GameEventsConstants.ON_GUILD_PLAYER_GUILD_CHANGE, UpdateView);
        UpdateView();
    }
}
