/*
 * Clan feed news that names the kicked member in TargetId and shares its cell with departures.
 */
namespace Brask.ChatClient;

public sealed class KickPayload() : ChatMessagePayload(ChatMessagePayloadType.UserKicked), IGuildFeedItem
{
    public string TargetId { get; set; } = "";

    public override string GetCellPath() => KickedLeftCell;
}
