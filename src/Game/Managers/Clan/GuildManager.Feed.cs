/*
 * Feeds the clan's screens from two sources: chat messages raised by the messaging manager, and
 * feed items handed in by callers. Both end in the maps, after which a feed event tells the
 * screens to read the sorted lists again. A chat message may also change the held member list, and
 * then the members' profiles are refreshed. The maps belong to the held clan: its setter and Reset
 * empty them, so a clan must be stored before its items are added.
 */
using Brask.ChatClient;
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam;
using static Brask.Events.GameEventsConstants;

namespace Brask.Sarvik.Managers;

// Routes the clan's chat events and feed items into three maps, each by message id.
public sealed partial class GuildManager
{
    public const string NEW_MESSAGE_EVENT = ChatManager.NEW_MESSAGE_EVENT;
    public const string DEL_MESSAGE_EVENT = "/chat/message-removed";
    /// <summary>
    /// Limits the chat map only; the two help maps have no limit.
    /// </summary>
    public const int MAX_GUILD_FEED_ITEMS = 100;

    private const string NoGuildMessage = "Getting guild messages even when I'm not in a guild!";

    private readonly Dictionary<string, BaseMessage> _guildFeedItems = [];
    private readonly Dictionary<string, BaseMessage> _guildHelpFeedItems = [];
    private readonly Dictionary<string, BaseMessage> _ownGuildHelpFeedItems = [];

    /// <summary>Chat events and requests to join. Like the two help lists, it is a new list, oldest first.</summary>
    public List<BaseMessage> GuildFeedItems => OldestFirst(_guildFeedItems);

    /// <summary>The other members' requests for help. They may have expired.</summary>
    public List<BaseMessage> GuildHelpFeedItems => OldestFirst(_guildHelpFeedItems);

    public List<BaseMessage> OwnGuildHelpFeedItems => OldestFirst(_ownGuildHelpFeedItems);

    public BaseMessage? GetGuildHelpMessage(string messageId) => _guildHelpFeedItems.GetValueOrDefault(messageId);

    public BaseMessage? GetOwnGuildHelpMessage(string messageId) => _ownGuildHelpFeedItems.GetValueOrDefault(messageId);

    /// <summary>Takes an item that is new or has changed.</summary>
    public void HandleGuildFeedItem(GuildFeedItem item)
    {
        // An item without a clan is dropped, not kept for later. SyncGuild then fetches the clan
        // if the player's statistics name one.
        if (CurrentGuild is not { } guild)
        {
            LogManager.LogError(NoGuildMessage);
            SyncGuild(null);
            return;
        }
        // A count above zero means that somebody has helped, so the resting hero or talent can be
        // updated. A fresh request with a count of 0 only enters the list.
        if (item.Payload is HelpPayload help && help.GetHelpCount() > 0)
            Broadcast(GetHelpEvent(help), help);
        AddGuildFeedItemToList(item);
        OnFeedUpdated();
        if (!guild.Users.ContainsKey(item.From))
            OnFeedGuildMemberUpdated(updateUserStat: false);
    }

    public void AddGuildFeedItems(List<GuildFeedItem> items)
    {
        // Sends one feed event for the whole batch. Unlike HandleGuildFeedItem, it neither checks
        // for a clan nor announces help.
        items.ForEach(AddGuildFeedItemToList);
        OnFeedUpdated();
    }

    public void RemoveGuildFeedItem(GuildFeedItem item)
    {
        RemoveGuildFeedItemFromBaseMessage(new(item), (int)(item.Payload?.Type ?? GuildFeedItemPayloadType.Invalid));
        // Answering somebody else's request also ends here, through RemoveAnswered. The sender
        // check keeps this event for the player whose own request is gone.
        if (item.Payload is AskToJoinPayload && IsLocalUser(item.From))
            Broadcast(ON_GUILD_JOIN_ANSWERED);
    }

    /// <param name="payloadType">A <see cref="GuildFeedItemPayloadType"/>.</param>
    public void RemoveGuildFeedItemFromBaseMessage(BaseMessage message, int payloadType)
    {
        // Relies on the help types standing next to each other in the enum. A help type added
        // outside this range would be looked for in the chat map.
        bool isHelp = (GuildFeedItemPayloadType)payloadType is >= GuildFeedItemPayloadType.AskPodHelp and <= GuildFeedItemPayloadType.AskAttackTalentHelp;
        (isHelp ? GetHelpMap(message.From) : _guildFeedItems).Remove(message.MessageId);
        OnFeedUpdated();
    }

    /// <summary>
    /// Takes the current client's handlers off both events. The subscriptions to the messaging
    /// manager last until Dispose.
    /// </summary>
    public void StopListening() => Array.ForEach([NEW_MESSAGE_EVENT, DEL_MESSAGE_EVENT], ClientManager.CurrentClient.Off);

    private static List<BaseMessage> OldestFirst(Dictionary<string, BaseMessage> map) => [.. map.Values.OrderBy(message => message.Timestamp)];

    private static void OnFeedUpdated() => Broadcast(ON_GUILD_FEED_UPDATED);

    /// <summary>
    /// The last arm takes every other kind of help, so a new kind needs its own arm above it.
    /// </summary>
    private static string GetHelpEvent(HelpPayload help) => help switch
    {
        AskPodHelpPayload => ON_GUILD_HELP_POD_RECIEVED,
        AskColiseumHelpPayload => ON_GUILD_HELP_COLISEUM_RECIEVED,
        _ => ON_GUILD_HELP_ATTACK_TALENT_RECIEVED,
    };

    private Dictionary<string, BaseMessage> GetHelpMap(string askerId) => IsLocalUser(askerId) ? _ownGuildHelpFeedItems : _guildHelpFeedItems;

    private void ClearFeed()
    {
        _guildFeedItems.Clear();
        _guildHelpFeedItems.Clear();
        _ownGuildHelpFeedItems.Clear();
    }

    /// <summary>
    /// A help request is kept only while the player can still answer it. One that expires exactly
    /// now is already left out, since the comparison is strict.
    /// </summary>
    private void AddGuildFeedItemToList(GuildFeedItem item)
    {
        if (item.Payload is not HelpPayload help)
            AddToChatFeed(new(item));
        else if (item.ExpiresAt > _timeProvider.GetUTCDateTime() && !help.HasUserHelped(_userProvider.User?.Id ?? "") && !help.HasReachedMaxHelp())
            GetHelpMap(item.From)[item.MessageId] = new(item);
    }

    private void AddToChatFeed(BaseMessage message)
    {
        // Writing by id replaces an earlier version without raising the count. The map is thus at
        // most one over the limit, and one removal is enough: the 101st message pushes out the
        // oldest, which may be the new one itself.
        _guildFeedItems[message.MessageId] = message;
        if (_guildFeedItems.Count > MAX_GUILD_FEED_ITEMS)
            _guildFeedItems.Remove(_guildFeedItems.Values.MinBy(held => held.Timestamp)!.MessageId);
    }

    private void OnChatMessagesReceived(ChatType type, ChatChannel? channel, ChatMessage? message)
    {
        if (type == ChatType.Guild && message?.Payload is IGuildFeedItem)
            HandleChatMessage(message);
    }

    private void HandleChatMessage(ChatMessage message)
    {
        if (_currentGuildInfo is not { Guild: { } guild } info)
        {
            LogManager.LogError(NoGuildMessage);
            return;
        }
        AddToChatFeed(new(message));
        OnFeedUpdated();
        // The member list already holds what happened before it was read.
        if (message.Timestamp >= info.Timestamp)
            ApplyToMembers(message, guild.Users);
    }

    private void ApplyToMembers(ChatMessage message, GuildUsers members)
    {
        switch (message.Payload)
        {
            case MembershipPayload { Joined: true }:
                // TryAdd leaves a known member alone, so a repeated join message can't reset a
                // rank to MEMBER.
                members.TryAdd(message.From, new() { Id = message.From, Status = GuildUserStatus.MEMBER });
                RefreshMember(message.From);
                break;
            case MembershipPayload:
                // Must come before the refresh, which fetches the profiles of whoever is still in
                // the list.
                members.Remove(message.From);
                RefreshMember(message.From);
                break;
            case RankChangedPayload change:
                members.GetValueOrDefault(change.TargetId)?.Status = change.NewRank;
                // A change of the player's own rank also reads his statistics again before the
                // screens are told.
                RefreshMember(change.TargetId, IsLocalUser(change.TargetId));
                break;
            // Must stand before the general kick case. The player isn't taken off the list here:
            // the statistics are read again, and the kick is announced only if no clan is held
            // afterwards.
            case KickPayload kick when IsLocalUser(kick.TargetId):
                UserInfos.Expire(kick.TargetId);
                OnFeedLocalUserKicked();
                break;
            case KickPayload kick:
                members.Remove(kick.TargetId);
                RefreshMember(kick.TargetId);
                break;
        }
    }
}
