namespace Brask.ChatClient;

/// <summary>Marks the chat payloads that belong in the clan's feed.</summary>
public interface IGuildFeedItem;
