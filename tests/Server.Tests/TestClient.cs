/*
 * Talks to a running server over one WebSocket and, where a test wants it, over plain HTTP. Call
 * ConnectAsync first, then SignInAsync, which stores the token that later requests carry in
 * Headers. A request is sent with a new acknowledgement id, and ReceiveAsync reads frames until
 * the one with that id arrives. Frames that come in between wait in unread, from which
 * TakeEventsAsync later takes the events. The list is not locked, so a client is meant for one
 * reader at a time.
 */
using System.Net.WebSockets;
using System.Text;
using Brask.Client;
using Brask.SocketIO;
using Newtonsoft.Json.Linq;

namespace Brask.Server.Tests;

/// <summary>Speaks the wire protocol frame by frame, without the game's client.</summary>
public sealed class TestClient(GameServer server) : IDisposable
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    private readonly ClientWebSocket socket = new();
    private readonly HttpClient http = new(new SocketsHttpHandler { UseProxy = false }) { BaseAddress = new(server.Address), Timeout = patience };
    private readonly List<SocketFrame> unread = [];
    /// <summary>
    /// Counts up for requests and events of all namespaces together, so an id belongs to one
    /// message of this client.
    /// </summary>
    private int lastAckId;

    public Dictionary<string, string> Headers { get; } = [];
    public string PlayerId { get; private set; } = "";
    public HttpClient Http => http;

    /// <param name="proxy">Its connections are used again. Null: a new one.</param>
    public async Task ConnectAsync(HttpClient? proxy = null)
    {
        socket.Options.Proxy = null;
        // Replacing "http" turns http into ws and https into wss.
        await socket.ConnectAsync(new(server.Address.Replace("http", "ws") + SocketCodec.PathAndQuery), proxy, default);
        // The server's opening frame has to come before a namespace can be joined.
        await ReceiveAsync(frame => frame.Kind == FrameKind.Open);
        await JoinAsync(SocketFrame.DefaultNamespace);
    }

    public async Task<SocketFrame> JoinAsync(string nameSpace)
    {
        await SendAsync(SocketCodec.Encode(new(FrameKind.Connect, nameSpace)));
        // A refused connection is returned as well and does not throw, so a caller who cares must
        // look at the kind.
        return await ReceiveAsync(frame => frame.Kind is FrameKind.Connect or FrameKind.ConnectError);
    }

    public async Task<TestAnswer> SignInAsync(string accountId, string language = "en")
    {
        // Sent with the login alone: it is removed again before the answer is read, and the
        // session token takes its place.
        Headers["authntoken"] = server.IssueAuthnToken(accountId);
        var answer = await RequestAsync("/user/login/zorvex", new { lang = language });
        Headers.Remove("authntoken");
        Headers["brask-token"] = answer.Part<Dictionary<string, string>>("headers")["token"];
        PlayerId = (string)answer.Envelope["user"]!["_id"]!;
        return answer;
    }

    /// <summary>Over the socket.</summary>
    public async Task<TestAnswer> RequestAsync(string path, object? body = null, string? requestId = null) =>
        await ReceiveAnswerAsync(await SendRequestAsync(path, body, requestId));

    /// <param name="slowParts">The message's second half comes in so many parts, a tenth of a second apart.</param>
    /// <returns>The id of the acknowledgement.</returns>
    public async Task<int> SendRequestAsync(string path, object? body = null, string? requestId = null, int slowParts = 0)
    {
        // Headers and body travel as JSON text inside the event, whereas EmitAsync sends its
        // argument as a JSON value.
        string payload = ServerJson.Write(new { headers = HeadersWith(requestId), body });
        string message = SocketCodec.Encode(SocketFrame.Event(SocketFrame.DefaultNamespace, ++lastAckId, path, payload));
        // With 100 characters and two slow parts, 50 go out first, then 25, and the last 25 end
        // the message below. Dividing the rest by the parts still to come leaves no remainder
        // behind. With no slow parts the loop is skipped and the message goes out whole.
        int length = message.Length / 2;
        for (int part = 0; part < slowParts; part++)
        {
            await socket.SendAsync(Encoding.UTF8.GetBytes(message[..length]), WebSocketMessageType.Text, endOfMessage: false, default);
            await Task.Delay(100);
            message = message[length..];
            length = message.Length / (slowParts - part);
        }
        await SendAsync(message);
        return lastAckId;
    }

    public async Task<TestAnswer> ReceiveAnswerAsync(int ackId)
    {
        var arguments = (await ReceiveAckAsync(ackId)).Arguments;
        // The first argument is the error, null on success, and the second the envelope with the
        // result.
        return new(arguments[0].ToObject<ResponseError>(), arguments[1]);
    }

    /// <summary>An event of a further namespace.</summary>
    /// <returns>The acknowledgement's one object.</returns>
    public async Task<JToken> EmitAsync(string nameSpace, string name, object argument)
    {
        await SendAsync(SocketCodec.Encode(SocketFrame.Event(nameSpace, ++lastAckId, name, ServerJson.ToToken(argument))));
        // Fails the test if the acknowledgement holds more or less than one argument.
        return Assert.Single((await ReceiveAckAsync(lastAckId)).Arguments);
    }

    /// <summary>Over HTTP: a POST of the body, or without one a GET.</summary>
    public async Task<TestAnswer> HttpAsync(string pathAndQuery, string? body = null, string? requestId = null)
    {
        using var request = new HttpRequestMessage(body == null ? HttpMethod.Get : HttpMethod.Post, pathAndQuery);
        request.Content = body == null ? null : new StringContent(body);
        foreach (var (name, value) in HeadersWith(requestId))
            request.Headers.Add(name, value);
        using var response = await http.SendAsync(request);
        // A refusal with a 4xx status is still a valid answer whose error is read below; a 5xx
        // status fails the test here.
        Assert.InRange((int)response.StatusCode, 200, 499);
        var envelope = JObject.Parse(await response.Content.ReadAsStringAsync());
        return new(envelope["error"]?.ToObject<ResponseError>(), envelope);
    }

    /// <summary>The events that the server has sent since the last call, up to now.</summary>
    public async Task<List<SocketFrame>> TakeEventsAsync()
    {
        // Serves as a marker: while its acknowledgement is awaited, the events sent before it are
        // read and put into unread.
        await RequestAsync("/user/splash");
        var events = unread.FindAll(frame => frame.Kind == FrameKind.Event);
        unread.RemoveAll(events.Contains);
        return events;
    }

    public Task SendAsync(string text) => socket.SendTextAsync(text, default);

    /// <exception cref="WebSocketException">The connection ended first.</exception>
    public async Task<SocketFrame> ReceiveAsync(Predicate<SocketFrame> wanted)
    {
        // One limit for the whole wait, so a stream of other frames does not prolong it.
        using var timeout = new CancellationTokenSource(patience);
        // Looks among the waiting frames first, since the wanted one may have arrived during an
        // earlier call. Find then takes the oldest match.
        while (!unread.Exists(wanted))
            unread.Add(SocketCodec.Decode(await socket.ReceiveTextAsync(int.MaxValue, timeout.Token) ?? throw new WebSocketException()));
        var frame = unread.Find(wanted)!;
        unread.Remove(frame);
        return frame;
    }

    public void Dispose()
    {
        socket.Dispose();
        http.Dispose();
    }

    private Task<SocketFrame> ReceiveAckAsync(int ackId) => ReceiveAsync(frame => frame.Kind == FrameKind.Ack && frame.AckId == ackId);

    /// <summary>
    /// A copy, so that the request id does not stay in Headers. Pass the same id twice to send a
    /// request as a repetition of the first.
    /// </summary>
    private Dictionary<string, string> HeadersWith(string? requestId) => new(Headers) { ["brask-req-id"] = requestId ?? Guid.NewGuid().ToString() };
}
