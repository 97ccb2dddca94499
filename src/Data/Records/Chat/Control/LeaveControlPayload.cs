namespace Brask.ChatClient;

/// <summary>The server has taken the player out of a channel.</summary>
public sealed class LeaveControlPayload() : ChatControlPayload(ChatControlType.LeaveChannel)
{
    public string Reason { get; set; } = "";

    public string ChannelId { get; set; } = "";
}
