/*
 * Connects the player to his clan's chat through ChatService and then listens to three events on
 * the game socket. A successful Connect replaces Messages, stores badges for what is newer than
 * the last connect, and subscribes. After that, feed items go out through OnGuildFeedItem without
 * being added to Messages here, while clan and match updates are broadcast as game events.
 * _connectionResponse and _guildId together decide whether a further Connect asks the server
 * again, and the pause, reconnect and reset methods work by clearing one or both.
 */
using System.Globalization;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Client;

/// <summary>Follows the clan's feed on the game socket. The screens use <see cref="MessagingManager"/> and the clan manager instead.</summary>
public sealed partial class ChatManager : Component
{
    public delegate void GuildMessageHandler(GuildFeedItem item);

    public const string NEW_MESSAGE_EVENT = "/chat/message-received";
    public const string GUILD_UPDATE_EVENT = "/guild/update";
    public const string GUILD_MEMBER_MATCH_STATUS = "/guild/member-match-status";
    public const string PREFS_KEY_SUFFIX = "_CHAT_LAST_CONNECT_TIMESTAMP";

    private static ChatManager? _instance;

    /// <summary>
    /// Null until a connect succeeds, and again after a failure, a resume or a reset. While it is
    /// null, Connect does not treat the clan as connected, even if _guildId matches.
    /// </summary>
    private ConnectResponse? _connectionResponse;
    private bool _connecting;
    private bool _isListening;
    private string? _guildId;

    public event GuildMessageHandler? OnGuildFeedItem;

    public static ChatManager? Instance => _instance.Live();

    public List<GuildFeedItem> Messages { get; private set; } = [];

    /// <summary>Whether each member is in a battle, by nickname.</summary>
    public Dictionary<string, bool> MembersMatchStatus { get; } = [];

    private static string? UserId => ServiceLocator.Require<IUserProvider>().User?.Id;

    public static bool IsValidMessage(GuildFeedItem item) => true;

    public static bool IsSourceOfMessage(ServiceChatMessage message, string nickname) => message.From == nickname;

    public static bool IsMessageTarget(ServiceChatMessage message, string nickname) => message.Payload?.TargetId == nickname;

    /// <param name="onConnect">Also comes after a failure, and for a player without a clan.</param>
    public void Connect(Action? onConnect = null)
    {
        string? guildId = ServiceLocator.Require<IUserStatProvider>().UserStat?.GuildId;
        // No request goes out while another is under way, without a clan, or when this clan is
        // already connected. The callback then runs at once, so during a running attempt it comes
        // before that attempt's answer.
        if (_connecting || string.IsNullOrEmpty(guildId) || (_connectionResponse != null && _guildId == guildId))
        {
            onConnect?.Invoke();
            return;
        }
        (_connecting, _guildId) = (true, guildId);
        ClientUtils.RunAsync(ServiceLocator.Require<ChatService>().ConnectAsync, (_, response) =>
        {
            (_connecting, _connectionResponse) = (false, response);
            if (response != null)
            {
                Messages = response.LastMessages;
                AddBadgesForNewMessages();
                ListenToChatMessages();
            }
            // A given callback takes the place of the broadcast; ON_CHAT_CONNECTED is sent only
            // for a successful connect without one.
            if (onConnect != null)
                onConnect();
            else if (response != null)
                GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_CHAT_CONNECTED);
        });
    }

    public void ListenToChatMessages()
    {
        // Connect comes here after each successful answer, so the earlier subscriptions are
        // removed before new ones are made.
        StopListening();
        _isListening = true;
        var client = ClientManager.CurrentClient;
        Subscribe<GuildFeedItem>(NEW_MESSAGE_EVENT, HandleGuildFeedItem);
        Subscribe<Guild>(GUILD_UPDATE_EVENT, _ => GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GUILD_XP_UPDATE));
        Subscribe<GuildMemberMatchStatus>(GUILD_MEMBER_MATCH_STATUS, status =>
        {
            // Stored before the broadcast, so that a listener already reads the new status.
            MembersMatchStatus[status.MemberNickname] = status.InMatch;
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GUILD_MEMBER_MATCH_STATUS);
        });

        void Subscribe<T>(string eventName, Action<T> handle) => client.On<T>(eventName, (_, payload) =>
        {
            if (payload != null)
                handle(payload);
        });
    }

    public void StopListening()
    {
        // These names must match the ones subscribed in ListenToChatMessages; an event missing
        // here would keep its handler.
        if (_isListening && ClientManager.Instance?.Client is { } client)
            Array.ForEach([NEW_MESSAGE_EVENT, GUILD_UPDATE_EVENT, GUILD_MEMBER_MATCH_STATUS], client.Off);
        _isListening = false;
    }

    public void Disconnect()
    {
        // Read before the reset, because StopListening clears the flag and the server would then
        // not be told.
        bool wasListening = _isListening;
        ResetChatConnection();
        if (wasListening && ClientManager.Instance is { IsConnected: true })
            ClientUtils.RunAsync(ServiceLocator.Require<ChatService>().DisconnectAsync, (_, _) => { });
    }

    public void ResetChatConnection()
    {
        (_guildId, _connectionResponse) = (null, null);
        StopListening();
    }

    /// <summary>
    /// Makes the clan comparison in Connect fail, so the next call asks the server again. Until
    /// then the messages and subscriptions stay.
    /// </summary>
    public void OnReconnect() => _guildId = null;

    public void HandleGuildFeedItem(GuildFeedItem item) => OnGuildFeedItem?.Invoke(item);

    public void ClearMessages() => Messages.Clear();

    public void RemoveMessageAtTimestamp(DateTime time)
    {
        // The time serves as the message's key; of several with the same time, only the first is
        // removed.
        if (Messages.Find(message => message.Timestamp == time) is { } first)
            Messages.Remove(first);
    }

    protected override void OnCreate() => _instance = this;

    protected override void OnPause(bool paused)
    {
        // After a resume the next Connect fetches the latest messages again, although the clan is
        // the same.
        if (!paused)
            _connectionResponse = null;
    }

    protected override void OnDestroy() => Disconnect();

    private void AddBadgesForNewMessages()
    {
        string key = UserId + PREFS_KEY_SUFFIX;
        // Prefs holds seconds since the Unix epoch: with 600 stored, a message from second 601
        // gets a badge and one from second 600 does not. With nothing stored, no message is later
        // than MaxValue, so a first connect brings no badges.
        var lastConnect = Prefs.Has(key) ? DateTime.UnixEpoch.AddSeconds(Prefs.GetFloat(key)) : DateTime.MaxValue;
        foreach (var message in Messages.Where(message => message.Timestamp > lastConnect))
            NotificationsManager.Instance.StoreNewNotification(NotificationType.CHAT, message.Timestamp.ToString(CultureInfo.InvariantCulture), null);
        // Written only after the comparison, since it moves the limit for the next connect.
        Prefs.SetFloat(key, (float)ServiceLocator.Require<ITimeProvider>().GetUTCTime());
        Prefs.Save();
    }
}
