namespace Brask.ChatClient;

/// <param name="ChannelId">The full id of the channel that was joined or left.</param>
public sealed record ChannelResponse(string ChannelId);
