using Brask.Pellam;

namespace Brask.Client;

// The socket channel and the events that the server sends on it. Main thread only.
public sealed partial class Client
{
    private readonly HashSet<string> receivedMessageIds = [];

    /// <summary>Null before <see cref="Connect"/>. Listeners belong to one socket, and none is registered while there is none.</summary>
    public SocketChannel? Socket { get; private set; }

    /// <summary>Starts connecting a new socket. An earlier one is closed, and its events are no longer delivered.</summary>
    public Client Connect(SocketOptions? options = null)
    {
        Socket?.Abandon();
        Socket = new SocketChannel(URI, options ?? new(MAX_RECONNECT_ATTEMPTS + 1, DEFAULT_TIMEOUT_MS), Line);
        Socket.Open();
        return this;
    }

    public void Disconnect()
    {
        CancelPendingRequests();
        Socket?.Abandon();
    }

    public void Close() => Socket?.Close();

    /// <summary>Listens for a named server event. Repeats are dropped, and the event is acknowledged when the server asks for it.</summary>
    public void On<T>(string eventName, Action<ResponseError?, T?> callback) => Socket?.On(eventName, arguments =>
        ResponseDeserializer.DeserializeSocketResponse<MessageReceived<T>>(null, arguments, (error, message) =>
        {
            if (!string.IsNullOrEmpty(message?.MessageId) && !receivedMessageIds.Add(message.MessageId))
                return;
            if (message is { MustAck: true })
                Acknowledge(message.MessageId);
            callback(error, message == null ? default : message.payload);
        }));

    public void Off(string eventName) => Socket?.Off(eventName);

    public void OnConnect(Action listener) => Socket?.Connected += listener;

    public void OnDisconnect(Action listener) => Socket?.Disconnected += listener;

    public void OnError(Action<SocketError?> listener) => Socket?.Error += listener;

    public void OnReconnecting(Action listener) => Socket?.Reconnecting += listener;

    public void OnReconnect(Action listener) => Socket?.Reconnected += listener;

    public void OnReconnectFailed(Action listener) => Socket?.ReconnectFailed += listener;

    private void Acknowledge(string? messageId) =>
        At("/user/ack").Body(new { _msg_id_ = messageId }).Background().Post<BaseResponseWrapper>(static (error, _) =>
        {
            if (error != null)
                LogManager.LogError("Error in ack: " + error.message);
        });
}
