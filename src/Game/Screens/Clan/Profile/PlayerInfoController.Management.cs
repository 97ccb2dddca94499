/*
 * Handles the buttons that kick a member or change a rank. Each handler does nothing while _player
 * is null and otherwise asks first, in a popup or an alert. Once the server has agreed, the loaded
 * player object is changed in place and the view redrawn, without reading the profile again.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

// Running the clan: ranks, and sending a member away.
public sealed partial class PlayerInfoController
{
    [Handler]
    public void OnClickKick()
    {
        if (_player is not { } player)
            return;
        WindowsManager.Open<GuildKickLeavePopupController>(Const.GUILD_KICK_LEAVE_POPUP_PREFAB, UILayer.POPUP)?.InitKick(player, () =>
        {
            // Empties the clan's fields by hand, so that RefreshView finds a player without a
            // clan.
            player.GuildId = player.GuildName = player.GuildIcon = player.GuildBanner = "";
            RefreshView();
        });
    }

    [Handler]
    public void OnClickSetRank()
    {
        if (_player != null)
            WindowsManager.Open<GuildSetRankPopupController>(Const.GUILD_SET_RANK_POPUP_PREFAB, UILayer.POPUP)?.Init(_player, _localPlayer.GuildUserStatus, ShowRank);
    }

    [Handler]
    public void OnClickPromote()
    {
        // A smaller value is a higher rank, so going up means minus 1. The target must stand below
        // LEADER, as GuildRankRights.MayPromote demands.
        if (_player is { } player)
            AskToChangeRank(
                "ID_GUILD_PROMOTE_CONFIRM_TITLE",
                player.GuildUserStatus == GuildUserStatus.CO_LEADER ? "ID_GUILD_PROMOTE_COLEADER_MESSAGE" : "ID_GUILD_PROMOTE_MESSAGE",
                player.GuildUserStatus - 1);
    }

    [Handler]
    public void OnClickDemote()
    {
        // Plus 1 is one rank down; the target must not be a MEMBER already, as in MayDemote.
        if (_player is { } player)
            AskToChangeRank("ID_DEMOTE_PLAYER_TITLE", "ID_DEMOTE_PLAYER_DESC", player.GuildUserStatus + 1);
    }

    /// <summary>
    /// Title and message arrive as text keys, and the message gets the new rank's name. The shown
    /// rank changes only after the server has accepted it.
    /// </summary>
    private void AskToChangeRank(string title, string message, GuildUserStatus rank) => Alert.Ask(
        LocalizeText(title),
        LocalizeText(message, GuildsHelper.GetLocalizedGuildUserStatus(rank)),
        "ID_BUTTON_CONFIRM",
        () => CallServer(done => Clan.SetRank(_player!.Id, rank, done), () => ShowRank(rank)));

    private void ShowRank(GuildUserStatus rank)
    {
        _player!.GuildUserStatus = rank;
        RefreshView();
    }
}
