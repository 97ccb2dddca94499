using Brask.Client.Model;

namespace Brask.ChatClient;

/// <summary>A message of the clan's feed that comes over the chat.</summary>
public sealed class GuildFeedPayload() : ChatMessagePayload(ChatMessagePayloadType.GuildFeed), IGuildFeedItem
{
    public GuildFeedItem? FeedItem { get; set; }
}
