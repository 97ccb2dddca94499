/*
 * Imitates a chat service within the process. Joining a channel makes Chatter send bursts of
 * random text, and PostMessage sends back the caller's own; both go through Deliver, which raises
 * OnMessageReceived on the calling thread before the method returns.
 */
using Brask.Client;

namespace Brask.ChatClient;

/// <summary>A chat without a server, in which strangers talk nonsense. Each call has ended when it returns.</summary>
public sealed class MockMessengerService : IMessengerService
{
    private const string CHARACTERS = "ABCDEGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789,. ";
    private const string GLOBAL_CHANNEL = "vimo-global-";
    private const int MESSAGE_LENGTH = 100;

    private readonly Random random_ = new();

    public event ChatClient.MessageReceivedHandler? OnMessageReceived = static _ => { };

    public bool IsConnected => true;

    public void Connect(string host, string nameSpace)
    {
    }

    public void Close()
    {
    }

    public void Authenticate(string token, Action<ResponseError?, AuthUserResponse?> callback) => callback(null, new("", "Authorized"));

    /// <summary>
    /// Next excludes its upper bound, so the channels are vimo-global-1 to vimo-global-9.
    /// </summary>
    public void JoinRandomGlobalChannel(Action<ResponseError?, ChannelResponse?> callback) => JoinChannelId(GLOBAL_CHANNEL + random_.Next(1, 10), callback);

    public void JoinChannelId(string channelId, Action<ResponseError?, ChannelResponse?> callback)
    {
        // One burst arrives before the callback and one after it, so a listener meets messages
        // both before and after it learns that it has joined. A join brings 2 to 18 messages.
        Chatter(channelId);
        callback(null, new(channelId));
        Chatter(channelId);
    }

    public void LeaveChannelId(string channelId, Action<ResponseError?, ChannelResponse?> callback)
    {
    }

    public void PostMessage(string channelId, string message, Action<ResponseError?> callback)
    {
        // The sender's listeners get the message before the callback reports success.
        Deliver(channelId, message);
        callback(null);
    }

    /// <summary>
    /// A fixed answer, as joined channels aren't remembered.
    /// </summary>
    public void CurrentChannelId(Action<ResponseError?, string?> callback) => callback(null, GLOBAL_CHANNEL + "1");

    public void GetMessages(string channelId, Action<ResponseError?, List<ChatMessage>?> callback) => callback(null, []);

    private void Chatter(string channelId)
    {
        // The count is drawn once, from 1 to 9.
        for (int left = random_.Next(1, 10); left > 0; left--)
            Deliver(channelId, new(random_.GetItems<char>(CHARACTERS, MESSAGE_LENGTH)));
    }

    private void Deliver(string channelId, string message) =>
        OnMessageReceived?.Invoke(new(channelId, Guid.NewGuid().ToString(), new TextPayload { Message = message }));
}
