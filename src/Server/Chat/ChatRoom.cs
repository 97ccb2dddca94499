/*
 * Gives access to one channel during a call. An instance stores nothing itself: the messages lie
 * in the store under the channel's id, and membership lies in each peer's Rooms, so two instances
 * with the same id act on the same room. Join, Post and Expel change these and emit the matching
 * event.
 */
using System.Globalization;
using Brask.ChatClient;

namespace Brask.Server;

/// <summary>A chat channel: who is in it, and its latest messages.</summary>
internal sealed class ChatRoom(ServerCall call, ChatChannel channel)
{
    public const string Namespace = "/chat";
    public const string Prefix = "vimo";

    private const string MessageEvent = "chatMessage";
    private const int HistoryLength = 50;

    /// <summary>
    /// Runs before the first use of the class, so the payload types are registered before a history
    /// is read through it.
    /// </summary>
    static ChatRoom() => ChatMessagePayload.RegisterTypes();

    public ChatChannel Channel => channel;

    public string Id => channel.FullChannelId;

    /// <summary>
    /// Collected anew at each read, as a list of its own, so a loop over it may change the peers'
    /// Rooms.
    /// </summary>
    public List<SocketPeer> Peers => [.. call.Peers(Namespace).Where(peer => peer.Rooms.Contains(Id))];

    public List<ChatMessage> History => call.Store.GetOrAdd<ChatHistory>(Id);

    public static ChatRoom Numbered(ServerCall call, int number) => Create(call, ChatType.Global, number.ToString(CultureInfo.InvariantCulture));

    public static ChatRoom OfClan(ServerCall call, string clanId) => Create(call, ChatType.Guild, clanId);

    public static void LimitTimes(ServerCall call)
    {
        foreach (var message in call.Store.All<ChatHistory>().SelectMany(history => history))
            message.Timestamp = call.Limit(message.Timestamp);
    }

    /// <summary>A newcomer gets the latest messages.</summary>
    public void Join(SocketPeer peer)
    {
        // Add is false for a peer already inside, who doesn't get the history twice.
        if (peer.Rooms.Add(Id) && History.Count > 0)
            call.Emit([peer], MessageEvent, History);
    }

    /// <summary>Sends the message to everybody in the room, the sender included.</summary>
    public ChatMessage Post(string from, ChatMessagePayload payload)
    {
        var message = new ChatMessage(Id, from, payload) { MessageId = call.NewId(), Timestamp = call.Now };
        History.Add(message);
        // Drops the oldest: the 51st message pushes out one, and up to 50 nothing goes.
        History.RemoveRange(0, Math.Max(0, History.Count - HistoryLength));
        call.Emit(Peers, MessageEvent, message);
        return message;
    }

    /// <summary>Takes effect at once and is not rolled back: call it after the last check that may refuse.</summary>
    public void Expel(string playerId, string reason)
    {
        // A player may have several sockets in the room, and each must leave.
        foreach (var peer in Peers.Where(peer => peer.PlayerId == playerId))
        {
            peer.Rooms.Remove(Id);
            call.Emit([peer], "chatControlMessage", new ChatControlMessage { Payload = new LeaveControlPayload { Reason = reason, ChannelId = Id } });
        }
    }

    public void Delete() => call.Store.Remove<ChatHistory>(Id);

    private static ChatRoom Create(ServerCall call, ChatType type, string shortId) => new(call, new(type, ChatChannel.GetId(Prefix, type, shortId), shortId));

    private sealed class ChatHistory : List<ChatMessage>;
}
