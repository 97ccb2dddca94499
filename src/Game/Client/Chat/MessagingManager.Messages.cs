using Brask.ChatClient;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Engine;
using Newtonsoft.Json;

namespace Brask.Client;

// The received messages, and the muted players whose messages are held back.
public sealed partial class MessagingManager
{
    private const char Comma = ',';

    private readonly MessageMap _messageMap = [];
    private readonly Dictionary<ChatType, List<ChatMessage>> _blockedUserMessages = Enum.GetValues<ChatType>().ToDictionary(type => type, _ => new List<ChatMessage>());

    /// <summary>The type, its current channel and the new message. After an unmute there is no message, and there may be no channel.</summary>
    public event Action<ChatType, ChatChannel?, ChatMessage?>? OnChatMessagesReceived;

    public IReadOnlyCollection<string> MutedUsers => Muted;

    // Each player has a list of his own, and this manager is made before anybody has signed in.
    private HashSet<string> Muted => field ??= [.. Prefs.GetText(Const.PLAYER_PREFS_MUTED_USER_KEY).Split(Comma, StringSplitOptions.RemoveEmptyEntries)];

    private static string PlayerId => ServiceLocator.Require<IUserProvider>().User?.Id ?? "";

    /// <returns>A new list, oldest first; null if the type has never had a message.</returns>
    public List<BaseMessage>? GetMessagesForChatType(ChatType type) => _messageMap.FindSorted(type) is { } messages ? [.. messages] : null;

    /// <summary>Treats the message as received.</summary>
    public void PostLocalMessage(ChatMessage message) => OnMessageReceived(message);

    public bool IsMuted(string userId) => Muted.Contains(userId);

    /// <returns>Whether the player was not muted before. His stored messages stay.</returns>
    public bool Mute(string userId)
    {
        if (!Muted.Add(userId))
            return false;
        SaveMutedUsers();
        return true;
    }

    /// <returns>Whether the player was muted.</returns>
    public bool UnMute(string userId)
    {
        if (!Muted.Remove(userId))
            return false;
        SaveMutedUsers();
        ReleaseMessages(ChatType.Guild, userId);
        ReleaseMessages(ChatType.Global, userId);
        return true;
    }

    private void OnMessageReceived(ChatMessage message)
    {
        if (!_channelByChannelId.TryGetValue(message.ChannelId, out var channel))
        {
            LogManager.LogError("Got message of unknown chatType - Huh? " + JsonConvert.SerializeObject(message));
            return;
        }
        // The message was under way when its channel was left.
        if (CurrentChannel(channel.ChatType) is not { } current)
            return;
        if (message.Payload is MembershipPayload { Joined: true } && message.From == PlayerId)
            PostJoinLine(channel, after: message.Timestamp);
        if (IsMuted(message.From))
        {
            _blockedUserMessages[channel.ChatType].Add(message);
            return;
        }
        _messageMap.Store(channel.ChatType, message);
        OnChatMessagesReceived?.Invoke(channel.ChatType, current, message);
    }

    private void PostJoinLine(ChatChannel channel, DateTime? after)
    {
        var line = new ChatMessage(channel.FullChannelId, PlayerId, new LocalJoinPayload(channel));
        line.Timestamp = after?.AddMilliseconds(1) ?? line.Timestamp;
        PostLocalMessage(line);
    }

    /// <summary>The numbered channels share one history, but one clan's messages never show in another.</summary>
    private void ForgetClanMessages(ChatType type)
    {
        if (type != ChatType.Guild)
            return;
        _messageMap.Clear(type);
        _blockedUserMessages[type].Clear();
    }

    private void ReleaseMessages(ChatType type, string userId)
    {
        var heldBack = _blockedUserMessages[type];
        foreach (var message in heldBack.Where(message => message.From == userId))
            _messageMap.Store(type, message);
        if (heldBack.RemoveAll(message => message.From == userId) > 0)
            OnChatMessagesReceived?.Invoke(type, CurrentChannel(type), null);
    }

    private void SaveMutedUsers()
    {
        if (Muted.Count == 0)
            Prefs.Delete(Const.PLAYER_PREFS_MUTED_USER_KEY);
        else
            Prefs.SetText(Const.PLAYER_PREFS_MUTED_USER_KEY, string.Join(Comma, Muted));
        Prefs.Save();
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_PLAYER_MUTED);
    }
}
