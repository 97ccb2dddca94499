using Brask.Client.SocketPush;
using Brask.SocketIO;
using Newtonsoft.Json.Linq;

namespace Brask.Server;

// What the server sends unasked. All of it leaves after the commit.
public partial class ServerCall
{
    /// <summary>The clients that are connected to a socket namespace.</summary>
    public IEnumerable<SocketPeer> Peers(string nameSpace) => Transaction.Dispatcher.Peers.In(nameSpace);

    public bool IsOnline(string playerId) => GameSockets(playerId).Any();

    /// <summary>Sends a "push" to the player's game sockets. A player who is offline misses it.</summary>
    /// <param name="members">The payload without its type: <c>new { mercId }</c>.</param>
    public void Push(string playerId, SocketPushMessageType type, object? members = null) =>
        Emit(GameSockets(playerId), "push", CreatePush(type, members));

    /// <summary>A push for a client that gets it with an answer.</summary>
    public static JObject CreatePush(SocketPushMessageType type, object? members)
    {
        var payload = members == null ? [] : (JObject)ServerJson.ToToken(members);
        payload["type"] = (int)type;
        return new() { ["payload"] = payload };
    }

    /// <summary>Sends a named event, such as "achievementReceived". Unless acknowledged, it is sent once more at the next heartbeat.</summary>
    public void SendEvent(string playerId, string name, object payload)
    {
        var pending = new PendingEvent(Guid.NewGuid().ToString(), name, ServerJson.ToToken(payload));
        Store.GetOrAdd<PendingEvents>(playerId).Add(pending);
        Send(playerId, pending);
    }

    /// <summary>Sends a socket event with the arguments as they are now. It is written once for all who read the same language.</summary>
    /// <param name="peers">All in one namespace.</param>
    public void Emit(IEnumerable<SocketPeer> peers, string name, params object?[] arguments)
    {
        List<SocketPeer> receivers = [.. peers];
        if (receivers.Count == 0)
            return;
        string frame = SocketCodec.Encode(SocketFrame.Event(receivers[0].Namespace, null, name, arguments.Select(ServerJson.ToToken)));
        bool needsLanguage = MadeUpWords.AreIn(frame);
        foreach (var readers in receivers.GroupBy(peer => needsLanguage ? FindLanguage(peer) : null))
        {
            string said = Content.Say(frame, readers.Key);
            AfterCommit(() => readers.ToList().ForEach(peer => peer.Send(said)));
        }
    }

    /// <summary>Runs work in a transaction of its own once the delay has passed on the server's clock. A restart forgets it.</summary>
    public void Schedule(TimeSpan delay, Action<ServerCall> work) => AfterCommit(() => Transaction.Dispatcher.Schedule(delay, work));

    public void AfterCommit(Action action) => Transaction.AfterCommit.Add(action);

    internal void Send(string playerId, PendingEvent pending)
    {
        var message = new JObject { ["payload"] = pending.Payload, ["_msg_id_"] = pending.Id, ["_must_ack_"] = true };
        Emit(GameSockets(playerId), pending.Name, null, message);
    }

    private string? FindLanguage(SocketPeer peer) => peer.PlayerId is { } reader ? Store.FindWhole<User>(reader)?.Language : null;

    private IEnumerable<SocketPeer> GameSockets(string playerId) => Transaction.Dispatcher.Peers.Of(playerId).Where(peer => peer.Namespace == SocketFrame.DefaultNamespace);
}
