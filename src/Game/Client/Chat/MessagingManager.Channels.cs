using Brask.ChatClient;
using Brask.Pellam;

namespace Brask.Client;

// Joining, leaving and posting. Every operation calls back exactly once.
public sealed partial class MessagingManager
{
    private readonly Dictionary<ChatType, ChatChannel> _currentChannelByChatType = [];

    /// <summary>Every channel asked for so far: its messages may still be under way after it was left.</summary>
    private readonly Dictionary<string, ChatChannel> _channelByChannelId = [];

    public event Action<ChatControlMessage>? OnChatControlReceived;

    /// <summary>Also raised after each reconnection.</summary>
    public event Action<ChatChannel>? OnChannelJoined;

    public List<ChatChannel> CurrentChannels => [.. _currentChannelByChatType.Values];

    private string ChannelPrefix => MessagingTokenResponse?.ChannelPrefix ?? "";

    public ChatChannel? CurrentChannel(ChatType type) => _currentChannelByChatType.GetValueOrDefault(type);

    public string GetChannelId(ChatType type, string shortId) => ChatChannel.GetId(ChannelPrefix, type, shortId);

    /// <exception cref="ArgumentException">The id is not one of this type.</exception>
    public ChatChannel GetChannelFromChannelId(ChatType type, string fullId) =>
        ChatChannel.Parse(ChannelPrefix, type, fullId) ?? throw new ArgumentException(UnknownChannelMessage(fullId));

    public void JoinChat(ChatChannel channel, Action<ResponseError?>? callback) => JoinChat(channel.ChatType, channel.ShortId, callback);

    /// <summary>The type's current channel is left only once the new one is joined.</summary>
    public void JoinChat(ChatType type, string shortId, Action<ResponseError?>? callback)
    {
        if (!CheckReady(callback))
            return;
        var (channel, old) = (new ChatChannel(type, GetChannelId(type, shortId), shortId), CurrentChannel(type));
        if (channel == old)
        {
            callback?.Invoke(null);
            return;
        }
        ForgetClanMessages(type);
        // Messages may arrive before the answer, and while the old channel is being left.
        _channelByChannelId[channel.FullChannelId] = channel;
        JoinChannelId(channel.FullChannelId, error =>
        {
            if (error != null)
            {
                callback?.Invoke(error);
                return;
            }
            if (old == null)
                Finish();
            else
                LeaveChat(old.FullChannelId, _ => Finish());
        });

        void Finish()
        {
            OnChatJoined(channel);
            callback?.Invoke(null);
        }
    }

    public void JoinRandomGlobalChat(Action<ResponseError?>? callback)
    {
        if (!CheckReady(callback))
            return;
        _messengerService.JoinRandomGlobalChannel((error, joined) =>
        {
            if (ChatChannel.Parse(ChannelPrefix, ChatType.Global, joined?.ChannelId ?? "") is { } channel)
            {
                OnChatJoined(channel);
            }
            else if (error == null)
            {
                LogManager.LogError(UnknownChannelMessage(joined?.ChannelId));
                error = ClientUtils.ProcessingError();
            }
            callback?.Invoke(error);
        });
    }

    /// <summary>Only sends the request; the current channels stay as they are.</summary>
    public void JoinChannelId(string fullId, Action<ResponseError?>? callback) => _messengerService.JoinChannelId(fullId, (error, _) => callback?.Invoke(error));

    /// <inheritdoc cref="JoinChannelId"/>
    public void LeaveChat(string fullId, Action<ResponseError?>? callback) => _messengerService.LeaveChannelId(fullId, (error, _) => callback?.Invoke(error));

    /// <summary>Without a connection the channel is forgotten all the same, so that it is not joined again.</summary>
    public void LeaveChat(ChatType type, string shortId, Action<ResponseError?>? callback)
    {
        var channel = CurrentChannel(type) is { } current && current.ShortId == shortId ? current : null;
        if (channel != null)
            OnChatLeft(channel);
        if (!CheckReady(callback))
            return;
        if (channel == null)
        {
            callback?.Invoke(null);
            return;
        }
        LeaveChat(channel.FullChannelId, error =>
        {
            LogFailure("Error on leave chat: ", error);
            callback?.Invoke(error);
        });
    }

    /// <summary>The message is stored when the server echoes it.</summary>
    public void PostMessage(ChatType type, string text, Action<ResponseError?>? callback)
    {
        if (!CheckReady(callback))
            return;
        if (CurrentChannel(type) is { } channel)
            _messengerService.PostMessage(channel.FullChannelId, text, error => callback?.Invoke(error));
        else
            callback?.Invoke(new("ID_CHANNEL_NOT_CONNECTED"));
    }

    private static string UnknownChannelMessage(string? fullId) => "Could not determine channel from " + fullId;

    private bool CheckReady(Action<ResponseError?>? callback)
    {
        if (IsReady)
            return true;
        callback?.Invoke(new(NotConnectedMessage));
        return false;
    }

    private void RejoinChannels()
    {
        var channels = CurrentChannels;
        _currentChannelByChatType.Clear();
        channels.ForEach(channel => JoinChat(channel, error =>
        {
            // The connection is lost again: the next one must still know the channel.
            if (error is { message: NotConnectedMessage })
                _currentChannelByChatType.TryAdd(channel.ChatType, channel);
        }));
        if (!channels.Exists(channel => channel.ChatType == ChatType.Global))
            JoinRandomGlobalChat(null);
    }

    private void OnChatJoined(ChatChannel channel)
    {
        _currentChannelByChatType[channel.ChatType] = _channelByChannelId[channel.FullChannelId] = channel;
        OnChannelJoined?.Invoke(channel);
        if (channel.ChatType != ChatType.Guild)
            PostJoinLine(channel, after: _messageMap.FindSorted(channel.ChatType)?.LastOrDefault()?.Timestamp);
    }

    private void OnChatLeft(ChatChannel channel)
    {
        if (CurrentChannel(channel.ChatType) == channel)
            _currentChannelByChatType.Remove(channel.ChatType);
        ForgetClanMessages(channel.ChatType);
    }

    private void OnControlMessageReceived(ChatControlMessage message)
    {
        if (message.Payload is LeaveControlPayload leave && _channelByChannelId.TryGetValue(leave.ChannelId, out var channel))
            OnChatLeft(channel);
        OnChatControlReceived?.Invoke(message);
    }
}
