/*
 * Writes the line for membership, rank and kick messages and for texts. Some of them name a second
 * player, so UserIdsToGet asks for that one too, SetUsersInfo finds both in the answer and
 * SetTypeView builds the texts. GetTargetId decides who the second player is, also for the list
 * that fetches profiles ahead.
 */
using Brask.ChatClient;
using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>Who came, went or changed rank, and plain texts.</summary>
public sealed class GuildFeedNotificationController : GuildFeedCellBaseController
{
    private UserInfo? _targetUserInfo;

    /// <summary>The one whose name the line begins with.</summary>
    protected override UserInfo? ShownPlayer =>
        senderInfo != null && _feedItem?.Payload is RankChangedPayload or KickPayload ? _targetUserInfo : senderInfo;

    /// <returns>The second player that the message names; empty if there is none.</returns>
    public static string GetTargetId(IPayload? payload) => payload switch
    {
        MembershipPayload change => change.ApprovedByUserId,
        RankChangedPayload change => change.TargetId,
        KickPayload kick => kick.TargetId,
        _ => "",
    };

    protected override List<string> UserIdsToGet() =>
        GetTargetId(_feedItem?.Payload) is { Length: > 0 } target ? [.. base.UserIdsToGet(), target] : base.UserIdsToGet();

    protected override void SetUsersInfo(List<UserInfo> players)
    {
        base.SetUsersInfo(players);
        // Searched by id and not by place, since players who weren't found are missing from the
        // list.
        string target = GetTargetId(_feedItem?.Payload);
        _targetUserInfo = players.Find(player => player.Id == target);
    }

    protected override void UpdateDisplayInfo()
    {
        base.UpdateDisplayInfo();
        SetTypeView();
    }

    private void SetTypeView()
    {
        // The order of the membership cases counts: a departure is caught first, then an approved
        // entry, and what remains joined without approval. For ranks and kicks the names change
        // places: if A kicks B, the line begins with B and the message names A.
        string sender = SenderName, target = User.GetDisplayName(_targetUserInfo?.Nickname) ?? "";
        (displayPlayerName, displayMessage) = _feedItem?.Payload switch
        {
            MembershipPayload { Joined: false } => (sender, LocalizeText("ID_GUILD_FEED_USER_LEFT")),
            MembershipPayload { ApprovedByUserId.Length: > 0 } => (sender, LocalizeText("ID_GUILD_FEED_USER_ACCEPTED_FORMAT", target)),
            MembershipPayload => (sender, LocalizeText("ID_GUILD_FEED_USER_JOINED")),
            RankChangedPayload change => (target, LocalizeText(
                change.Promoted ? "ID_GUILD_FEED_USER_PROMOTED_FORMAT" : "ID_GUILD_FEED_USER_DEMOTED_FORMAT",
                GuildsHelper.GetLocalizedGuildUserStatus(change.NewRank),
                sender)),
            KickPayload => (target, LocalizeText("ID_GUILD_FEED_USER_KICKED_FORMAT", sender)),
            ServerTextPayload text => (sender, LocalizeText(text.Message)),
            TextPayload text => (sender, text.Message),
            _ => (sender, ""),
        };
    }
}
