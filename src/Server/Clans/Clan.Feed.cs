using Brask.Client.SocketPush;
using Brask.SocketIO;

namespace Brask.Server;

// The open requests to join and for help.
internal sealed partial class Clan
{
    /// <summary>The room of the game sockets that have asked for the clan's named events with "/chat/Connect".</summary>
    public const string ListenersRoom = "clan-events";

    private static readonly TimeSpan joinRequestLifetime = TimeSpan.FromDays(3);

    static Clan() => GuildFeedItemPayload.RegisterTypes();

    /// <summary>The feed's items, the oldest first.</summary>
    public List<GuildFeedItem> Feed => Call.Store.GetOrAdd<ClanFeed>(Id);

    /// <returns>The player's clan, and those at which he has asked for something.</returns>
    public static List<Clan> WaitingFor(Player player)
    {
        var store = player.Call.Store;
        // This transaction may have changed some feeds.
        var ids = player.Call.Transaction.Dispatcher.Clans.FindAsked(player.Id).Concat(store.LoadedKeys<ClanFeed>()).Append(player.Stat.GuildId).Distinct();
        return
        [
            .. ids.Select(store.FindWhole<Guild>).OfType<Guild>().Select(guild => new Clan(player.Call, guild))
                .Where(clan => clan.Id == player.Stat.GuildId || clan.Feed.Exists(item => item.From == player.Id)),
        ];
    }

    /// <returns>Null for a clan that doesn't exist or is damaged.</returns>
    public static ClanSummary? Summarize(DocumentStore store, string id) =>
        store.FindWhole<Guild>(id) is { } guild ? ClanSummary.Of(guild, store.FindWhole<ClanFeed>(id) ?? []) : null;

    /// <returns>The ids of the clans that a <see cref="DocumentStore.Save()"/> of this transaction has changed.</returns>
    public static List<string> FindChanged(DocumentStore store) => [.. store.ChangedKeys<Guild>().Union(store.ChangedKeys<ClanFeed>())];

    public List<GuildFeedItem> GetFeedFor(Player member) => Feed.FindAll(item => item.ExpiresAt > Call.Now && IsShownTo(member.Id, item));

    /// <exception cref="Refusal">It has been answered, withdrawn or has expired.</exception>
    public GuildFeedItem GetRequest<TPayload>(string messageId) =>
        Feed.Find(item => item.MessageId == messageId && item.Payload is TPayload && item.ExpiresAt > Call.Now)
        ?? throw new Refusal("ID_ERROR_GUILD_REQUEST_GONE", Refusal.NotFoundCode);

    /// <summary>A clan that has opened its door since can be joined without an answer.</summary>
    public bool IsWaitingForAnswer(Player applicant) =>
        Guild.GuildType == GuildTypes.ASK_TO_JOIN && Feed.Exists(item => item.From == applicant.Id && item.Payload is AskToJoinPayload && item.ExpiresAt > Call.Now);

    /// <summary>Replaces the player's earlier request, unless the new one says nothing.</summary>
    public void Apply(Player applicant, string message)
    {
        if (message.Length == 0 && IsWaitingForAnswer(applicant))
            return;
        RemoveFromFeed(item => item.From == applicant.Id);
        AddToFeed(applicant, new AskToJoinPayload { Message = message }, joinRequestLifetime);
    }

    /// <summary>The applicant is told as well.</summary>
    public void Deny(GuildFeedItem request)
    {
        RemoveFromFeed(item => item == request);
        PushFeedItem(request.From, request, isAdd: false);
    }

    public GuildFeedItem AddToFeed(Player from, GuildFeedItemPayload payload, TimeSpan lifetime)
    {
        string id = Call.NewId();
        var expiry = DateTime.UnixEpoch.AddSeconds((long)Call.NowSeconds) + lifetime;
        var item = new GuildFeedItem { Id = id, MessageId = id, From = from.Id, Timestamp = Call.Now, ExpiresAt = expiry, Payload = payload };
        Feed.Add(item);
        PushChange(item);
        return item;
    }

    /// <summary>Sends the item to the members, and takes it away from those who can no longer answer it.</summary>
    public void PushChange(GuildFeedItem item)
    {
        foreach (string id in Guild.Users.Keys)
            PushFeedItem(id, item, isAdd: IsShownTo(id, item));
        SendToListeners("/chat/message-received", item);
    }

    public void RemoveFromFeed(Predicate<GuildFeedItem> match)
    {
        foreach (var item in Feed.FindAll(match))
        {
            Feed.Remove(item);
            foreach (string id in Guild.Users.Keys)
                PushFeedItem(id, item, isAdd: false);
        }
    }

    public void SendMatchStatus(Player member, bool inMatch) =>
        SendToListeners("/guild/member-match-status", new GuildMemberMatchStatus { MemberNickname = member.User.Nickname ?? "", _status = inMatch ? 1 : 0 });

    /// <summary>Each item stays open as long as it would have.</summary>
    public void LimitTimes()
    {
        Guild.Created = Call.Limit(Guild.Created);
        foreach (var item in Feed.Where(item => item.Timestamp > Call.Now))
            (item.Timestamp, item.ExpiresAt) = (Call.Now, item.ExpiresAt - (item.Timestamp - Call.Now));
    }

    private static bool IsShownTo(string memberId, GuildFeedItem item) =>
        item.Payload is not HelpPayload help || item.From == memberId || ClanHelp.IsOpenTo(memberId, help);

    private void PushFeedItem(string playerId, GuildFeedItem feedItem, bool isAdd)
    {
        if (playerId != Arriving?.Id)
            Call.Push(playerId, SocketPushMessageType.GuildMessage, new { feedItem, isAdd });
    }

    private void SendToListeners(string name, object payload)
    {
        var listeners = Call.Peers(SocketFrame.DefaultNamespace).Where(peer => peer.Rooms.Contains(ListenersRoom) && Guild.Users.ContainsKey(peer.PlayerId ?? ""));
        Call.Emit(listeners, name, null, new { payload });
    }

    private sealed class ClanFeed : List<GuildFeedItem>;
}
