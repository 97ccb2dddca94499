/*
 * Decodes each text that the receive loop hands over and acts on it: pongs, joining and leaving
 * namespaces, and events. Events wait for their turn with the dispatcher, then pass through
 * ReceiveEvent to a handler, whose reply goes back as an acknowledgement; other frames are handled
 * at once. FindMaxBytes and RefuseUnreadable work on texts that are cut short or broken, to choose
 * the size limit and to answer whoever waits.
 */
using Brask.SocketIO;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Server;

// What the received frames mean.
internal sealed partial class SocketConnection
{
    /// <summary>
    /// Shared by all connections, so nobody may write to it.
    /// </summary>
    private static readonly Dictionary<string, string> noHeaders = [];

    /// <summary>
    /// At most one peer for each namespace. What is left when the connection ends, RunAsync takes
    /// out of the dispatcher.
    /// </summary>
    private readonly Dictionary<string, SocketPeer> peers = [];

    /// <returns>False when the client closes the connection.</returns>
    private async Task<bool> ReceiveAsync(string text)
    {
        // Dispatcher and Receive share this Lazy, so the text is decoded at most once; a
        // FormatException is kept too and thrown again to whoever asks next.
        var message = new Lazy<Message>(() => Read(text));
        if (SocketCodec.DecodeHead(text) is not { Kind: FrameKind.Event })
            return Receive(text, message);
        // The receive loop stands still during the wait and can't read a pong, so PingAsync must
        // not take the silence for a dead connection.
        isKeptWaiting = true;
        await dispatcher.QueueAsync(memory, text, message, () => Receive(text, message));
        isKeptWaiting = false;
        return true;
    }

    /// <inheritdoc cref="ReceiveAsync(string)"/>
    private bool Receive(string text, Lazy<Message> message)
    {
        SocketFrame frame;
        try
        {
            frame = message.Value.Frame;
        }
        catch (FormatException)
        {
            // One bad text doesn't end the connection; the loop goes on with the next.
            RefuseUnreadable(text, Refusal.BadRequest());
            return true;
        }
        switch (frame.Kind)
        {
            case FrameKind.Pong:
                awaitingPong = false;
                break;
            case FrameKind.Connect:
                Join(frame.Namespace);
                break;
            // Remove is test and action in one: leaving a namespace that was not joined matches no
            // case and changes nothing.
            case FrameKind.Disconnect when peers.Remove(frame.Namespace, out var peer):
                dispatcher.Peers.Remove(peer);
                break;
            case FrameKind.Event:
                ReceiveEvent(frame, message.Value.Payload);
                break;
        }
        return frame.Kind != FrameKind.Close;
    }

    private void Join(string nameSpace)
    {
        if (nameSpace != SocketFrame.DefaultNamespace && !dispatcher.Routes.HasNamespace(nameSpace))
        {
            Send(new SocketFrame(FrameKind.ConnectError, nameSpace, Data: new JObject { ["message"] = "Invalid namespace" }));
            return;
        }
        // Joining again keeps the first peer with its player and rooms, yet is answered like the
        // first time, with a new sid.
        if (!peers.ContainsKey(nameSpace))
            dispatcher.Peers.Add(peers[nameSpace] = new(nameSpace, Send, memory.Cut));
        Send(new SocketFrame(FrameKind.Connect, nameSpace, Data: new JObject { ["sid"] = NewSid() }));
    }

    /// <summary>
    /// In the default namespace the payload brings headers and body. Elsewhere the first argument
    /// is passed on as it came, without headers, so a null payload is no error there.
    /// </summary>
    private void ReceiveEvent(SocketFrame frame, JObject? payload)
    {
        string path = frame.EventName!;
        if (!peers.TryGetValue(frame.Namespace, out var peer))
            Acknowledge(frame, new(Refusal.BadRequest().ToError()));
        else if (frame.Namespace != SocketFrame.DefaultNamespace)
            Pass(FaultStage.Request, () => dispatcher.HandleSocketEvent(new(path, noHeaders, frame.Arguments.FirstOrDefault()), peer, SendReply));
        else if (payload != null)
            Pass(FaultStage.Request, () => dispatcher.Handle(new(path, ReadHeaders(payload), payload["body"], peer), SendReply));
        else
            Acknowledge(frame, new(Refusal.BadRequest().ToError()));

        void SendReply(Reply reply)
        {
            // Who has just signed in must not be taken for a stranger: his first answers are long.
            memory.PlayerId = peer.PlayerId ?? memory.PlayerId;
            Pass(FaultStage.Answer, () => Acknowledge(frame, faults.Change(path, reply)));
        }

        void Pass(FaultStage stage, Action deliver) => faults.Pass(path, stage, deliver, socket.Abort);
    }

    /// <exception cref="FormatException">It is no frame.</exception>
    private Message Read(string text)
    {
        var frame = SocketCodec.Decode(text, ReadTree);
        try
        {
            // The frame is kept even when the payload is null, since ReceiveEvent needs its id to
            // refuse it. 42["/news","{}"] has a payload; 42["/news",{}] has none, as its argument
            // is no string.
            return new(frame, frame.Arguments is [JValue { Value: string json }] ? ReadTree(json) as JObject : null);
        }
        catch (JsonException)
        {
            return new(frame, null);
        }

        JToken ReadTree(string json) => RequestReader.ReadTree(json, memory.PlayerId != null);
    }

    /// <summary>
    /// Names match in any case, and of two that differ only in case the later wins. Without an
    /// object under "headers" the result is empty.
    /// </summary>
    private static Dictionary<string, string> ReadHeaders(JObject payload)
    {
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var (name, value) in payload["headers"] as JObject ?? [])
            headers[name] = value?.ToString() ?? "";
        return headers;
    }

    /// <param name="beginning">42["/battle/complete","{\"headers\":{…},\"body\":…</param>
    private int FindMaxBytes(string beginning)
    {
        // Cuts before the body and closes what is open: 42["/a","{\"headers\":{} becomes
        // 42["/a","{\"headers\":{}}"], which Read can decode. A body that comes before the headers
        // has no comma in front, isn't found, and leaves the general limit.
        int bodyStart = beginning.IndexOf(""",\"body\":""", StringComparison.Ordinal);
        try
        {
            return bodyStart > 0 && Read(beginning[..bodyStart] + """}"]""") is { Frame.Kind: FrameKind.Event, Payload: { } payload } message
                ? dispatcher.FindMaxBytes(message.Frame.EventName!, ReadHeaders(payload).GetValueOrDefault(Sessions.TokenHeader), memory)
                : Options.MaxRequestBytes;
        }
        catch (FormatException)
        {
            return Options.MaxRequestBytes;
        }
    }

    /// <summary>Answers a frame that can't be read if its beginning still tells who waits. Others are dropped.</summary>
    private void RefuseUnreadable(string text, Refusal refusal)
    {
        if (SocketCodec.DecodeHead(text) is { Kind: FrameKind.Event } head)
            Acknowledge(head, new(refusal.ToError()));
    }

    private void Acknowledge(SocketFrame request, Reply reply)
    {
        // The client asked for no answer, so even a refusal is dropped.
        if (request.AckId is not { } id)
            return;
        var error = ServerJson.ToToken(reply.Error);
        // The default namespace gets error and data as two arguments, the others a single object
        // with "err" and "result".
        Send(request.Namespace == SocketFrame.DefaultNamespace
            ? SocketFrame.Ack(request.Namespace, id, error, reply.Data)
            : SocketFrame.Ack(request.Namespace, id, new JObject { ["err"] = error, ["result"] = reply.Data }));
    }

    /// <param name="Payload">A request's one argument is JSON text that holds its headers and body. Null for anything else.</param>
    private sealed record Message(SocketFrame Frame, JObject? Payload);
}
