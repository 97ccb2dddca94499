namespace Brask.ChatClient;

/// <summary>The sender has joined or left the clan.</summary>
public sealed class MembershipPayload() : ChatMessagePayload(ChatMessagePayloadType.MembershipChanged), IGuildFeedItem
{
    public bool Joined { get; set; }

    /// <summary>Empty when nobody had to approve.</summary>
    public string ApprovedByUserId { get; set; } = "";

    public override string GetCellPath() => Joined ? JoinCell : KickedLeftCell;
}
