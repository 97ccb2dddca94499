/*
 * Declares a chat transport: connect to a host and namespace, authenticate with a token, then
 * join, leave and post to channels by their full ids. Results come through callbacks, where a null
 * error means success and the response may be null.
 */
using Brask.Client;

namespace Brask.ChatClient;

/// <summary>The chat's transport, as the messaging manager uses it.</summary>
public interface IMessengerService
{
    event ChatClient.MessageReceivedHandler? OnMessageReceived;

    bool IsConnected { get; }

    void Connect(string host, string nameSpace);

    void Close();

    void Authenticate(string token, Action<ResponseError?, AuthUserResponse?> callback);

    void JoinRandomGlobalChannel(Action<ResponseError?, ChannelResponse?> callback);

    void JoinChannelId(string channelId, Action<ResponseError?, ChannelResponse?> callback);

    void LeaveChannelId(string channelId, Action<ResponseError?, ChannelResponse?> callback);

    void PostMessage(string channelId, string message, Action<ResponseError?> callback);

    void CurrentChannelId(Action<ResponseError?, string?> callback);
}
