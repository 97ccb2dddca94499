namespace Brask.ChatClient;

/// <summary>The line that tells the player which channel he has joined. The client makes it itself.</summary>
public sealed class LocalJoinPayload(ChatChannel channel) : ChatMessagePayload(ChatMessagePayloadType.LocalJoin)
{
    public ChatChannel Channel { get; } = channel;

    public override string GetCellPath() => "Sarvik/15.0_Chat/ChatNotificationCell";
}
