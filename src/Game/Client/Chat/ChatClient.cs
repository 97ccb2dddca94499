/*
 * Turns method calls into requests to the chat server and the server's socket events into C#
 * events. Outgoing calls go through Request, which logs the response and passes its error and
 * result to the callback. Incoming ones go from the handlers that Subscribe attaches to Deliver,
 * which splits them into single messages, converts each and raises OnMessageReceived or
 * OnControlMessageReceived.
 */
using Brask.Client;
using Brask.Pellam;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.ChatClient;

/// <summary>Speaks the chat server's protocol. It keeps no chat state.</summary>
public sealed class ChatClient : SocketIOClient, IMessengerService
{
    public delegate void MessageReceivedHandler(ChatMessage message);

    public delegate void ControlMessageReceivedHandler(ChatControlMessage message);

    private const string MessageEvent = "chatMessage";
    private const string ControlEvent = "chatControlMessage";

    public ChatClient(SocketOptions? options = null)
        : base(options)
    {
        // Registered on construction, ahead of the messages that Deliver converts.
        ChatMessagePayload.RegisterTypes();
        ChatControlPayload.RegisterTypes();
    }

    public event MessageReceivedHandler? OnMessageReceived;

    public event ControlMessageReceivedHandler? OnControlMessageReceived;

    public void Authenticate(string token, Action<ResponseError?, AuthUserResponse?> callback) => Request(new AuthUser(token), callback);

    public void JoinRandomGlobalChannel(Action<ResponseError?, ChannelResponse?> callback) => Request(new JoinRandomGlobalChannel(), callback);

    public void JoinChannelId(string channelId, Action<ResponseError?, ChannelResponse?> callback) => Request(new JoinChannel(channelId), callback);

    public void LeaveChannelId(string channelId, Action<ResponseError?, ChannelResponse?> callback) => Request(new LeaveChannel(channelId), callback);

    /// <summary>
    /// The reply's body is read as a plain JObject and dropped; the caller learns only whether
    /// there was an error.
    /// </summary>
    public void PostMessage(string channelId, string message, Action<ResponseError?> callback) =>
        Request<JObject>(new PostMessage(channelId, message), (error, _) => callback(error));

    /// <summary>The protocol has no such request: ask <see cref="MessagingManager.CurrentChannel"/>.</summary>
    public void CurrentChannelId(Action<ResponseError?, string?> callback) => throw new NotImplementedException();

    /// <summary>The protocol has no such request: the server sends a channel's latest messages when it is joined.</summary>
    public void GetMessages(string channelId, Action<ResponseError?, List<ChatMessage>?> callback) => throw new NotImplementedException();

    /// <summary>
    /// Handlers belong to the socket passed in, so a new socket delivers chat events only after
    /// this has run for it.
    /// </summary>
    protected override void Subscribe(SocketChannel socket)
    {
        base.Subscribe(socket);
        // The lambda reads the event when a message arrives, so subscribers added after this call
        // are reached too, and without subscribers the message is dropped.
        socket.On(MessageEvent, arguments => Deliver<ChatMessage>(MessageEvent, arguments, message => OnMessageReceived?.Invoke(message)));
        socket.On(ControlEvent, arguments => Deliver<ChatControlMessage>(ControlEvent, arguments, message => OnControlMessageReceived?.Invoke(message)));
    }

    /// <summary>An argument is a message or an array of them. One that is unreadable does not cost the others.</summary>
    private static void Deliver<T>(string eventName, IReadOnlyList<JToken> arguments, Action<T> raise)
    {
        // Flattens one level: the arguments a and [b, c] give a, b and c in that order. An array
        // inside an array stays whole and ends up in the error log below.
        foreach (var item in arguments.SelectMany(argument => argument as JArray ?? Enumerable.Repeat(argument, 1)))
        {
            // The guard spans the conversion and the subscribers, and is entered anew for each
            // message.
            if (item is JObject)
                ClientUtils.Guard(() => raise(item.ToObject<T>()!));
            else
                LogManager.LogError($"Got {eventName} event with unknown object: {item.ToString(Formatting.None)}");
        }
    }

    /// <summary>
    /// T is the type of the expected result. The callback gets error and result side by side and
    /// either may be null, so it has to check the error before it uses the result.
    /// </summary>
    private void Request<T>(BaseRequest request, Action<ResponseError?, T?> callback) => Send<T>(request, response =>
    {
        // Logged first, so that the response is on record even if the callback throws.
        Log(response);
        callback(response.Err, response.Result);
    });
}
