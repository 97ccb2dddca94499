/*
 * Clan feed news of a member's new rank, where Promoted alone picks the cell: a promotion looks
 * like a join, a demotion like a departure.
 */
using Brask.Client.Model;

namespace Brask.ChatClient;

public sealed class RankChangedPayload() : ChatMessagePayload(ChatMessagePayloadType.RankChanged), IGuildFeedItem
{
    public bool Promoted { get; set; }

    public string TargetId { get; set; } = "";

    /// <summary>
    /// Set explicitly because the enum has no name for 0, its default value.
    /// </summary>
    public GuildUserStatus NewRank { get; set; } = GuildUserStatus.MEMBER;

    public override string GetCellPath() => Promoted ? JoinCell : KickedLeftCell;
}
