/*
 * Text that, unlike TextPayload, also carries the clan feed marker; both use the same cell.
 */
namespace Brask.ChatClient;

public sealed class ServerTextPayload() : ChatMessagePayload(ChatMessagePayloadType.ServerText), IGuildFeedItem
{
    public string Message { get; set; } = "";

    public override string GetCellPath() => JoinCell;
}
