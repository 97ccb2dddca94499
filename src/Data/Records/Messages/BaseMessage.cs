using Brask.ChatClient;

namespace Brask.Client.Model;

/// <summary>A message of the chat or of the clan's feed.</summary>
public sealed class BaseMessage
{
    public BaseMessage(ChatMessage message)
    {
        From = message.From;
        Timestamp = message.Timestamp;
        Payload = message.Payload is GuildFeedPayload feed ? feed.FeedItem?.Payload : message.Payload;
        MessageId = message.MessageId;
    }

    public BaseMessage(GuildFeedItem item)
    {
        From = item.From;
        Timestamp = item.Timestamp;
        ExpiresAt = item.ExpiresAt;
        Payload = item.Payload;
        MessageId = item.MessageId;
    }

    /// <summary>The user who sent it.</summary>
    public string From { get; set; }

    public DateTime Timestamp { get; set; }

    /// <summary>Chat messages don't expire.</summary>
    public DateTime ExpiresAt { get; set; }

    public IPayload? Payload { get; set; }

    public string MessageId { get; set; }
}
