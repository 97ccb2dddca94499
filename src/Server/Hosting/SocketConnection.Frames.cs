using Brask.SocketIO;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Server;

// What the received frames mean.
internal sealed partial class SocketConnection
{
    private static readonly Dictionary<string, string> noHeaders = [];

    private readonly Dictionary<string, SocketPeer> peers = [];

    /// <summary>Requests wait for their turn before they are read: as a tree of tokens they take fifty times their length.</summary>
    /// <returns>False when the client closes the connection.</returns>
    private async Task<bool> ReceiveAsync(string text)
    {
        if (SocketCodec.DecodeHead(text) is not { Kind: FrameKind.Event })
            return Receive(text);
        await dispatcher.Queue.Run(memory.PlayerId, () =>
        {
            if (!memory.IsCut)
                Receive(text);
        });
        memory.PlayerId = peers.Values.Select(peer => peer.PlayerId).FirstOrDefault(id => id != null);
        return true;
    }

    /// <inheritdoc cref="ReceiveAsync(string)"/>
    private bool Receive(string text)
    {
        SocketFrame frame;
        try
        {
            frame = SocketCodec.Decode(text, RequestReader.ReadTree);
        }
        catch (FormatException)
        {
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
            case FrameKind.Disconnect when peers.Remove(frame.Namespace, out var peer):
                dispatcher.Peers.Remove(peer);
                break;
            case FrameKind.Event:
                ReceiveEvent(frame);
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
        if (!peers.ContainsKey(nameSpace))
            dispatcher.Peers.Add(peers[nameSpace] = new(nameSpace, Send));
        Send(new SocketFrame(FrameKind.Connect, nameSpace, Data: new JObject { ["sid"] = NewSid() }));
    }

    private void ReceiveEvent(SocketFrame frame)
    {
        string path = frame.EventName!;
        if (!peers.TryGetValue(frame.Namespace, out var peer))
            Acknowledge(frame, new(Refusal.BadRequest().ToError()));
        else if (frame.Namespace != SocketFrame.DefaultNamespace)
            Pass(FaultStage.Request, () => dispatcher.HandleSocketEvent(new(path, noHeaders, frame.Arguments.FirstOrDefault()), peer, SendReply));
        else if (ReadRequest(frame, peer) is { } request)
            Pass(FaultStage.Request, () => dispatcher.Handle(request, SendReply));
        else
            Acknowledge(frame, new(Refusal.BadRequest().ToError()));

        void SendReply(Reply reply) => Pass(FaultStage.Answer, () => Acknowledge(frame, faults.Change(path, reply)));

        void Pass(FaultStage stage, Action deliver) => faults.Pass(path, stage, deliver, socket.Abort);
    }

    /// <summary>A request's one argument is JSON text that holds its headers and body.</summary>
    private static Request? ReadRequest(SocketFrame frame, SocketPeer? peer)
    {
        try
        {
            if (frame.Arguments is not [JValue { Value: string json }] || RequestReader.ReadTree(json) is not JObject payload)
                return null;
            var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
            foreach (var (name, value) in payload["headers"] as JObject ?? [])
                headers[name] = value?.ToString() ?? "";
            return new(frame.EventName!, headers, payload["body"], peer);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <param name="beginning">42["/battle/complete","{\"headers\":{…},\"body\":…</param>
    private int FindMaxBytes(string beginning) => ReadWithoutBody(beginning) is { } request
        ? dispatcher.FindMaxBytes(request.Path, request.Headers.GetValueOrDefault(Sessions.TokenHeader))
        : Options.MaxRequestBytes;

    private static Request? ReadWithoutBody(string beginning)
    {
        int bodyStart = beginning.IndexOf(""",\"body\":""", StringComparison.Ordinal);
        try
        {
            return bodyStart > 0 && SocketCodec.Decode(beginning[..bodyStart] + """}"]""") is { Kind: FrameKind.Event } frame ? ReadRequest(frame, peer: null) : null;
        }
        catch (FormatException)
        {
            return null;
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
        if (request.AckId is not { } id)
            return;
        var error = ServerJson.ToToken(reply.Error);
        Send(request.Namespace == SocketFrame.DefaultNamespace
            ? SocketFrame.Ack(request.Namespace, id, error, reply.Data)
            : SocketFrame.Ack(request.Namespace, id, new JObject { ["err"] = error, ["result"] = reply.Data }));
    }
}
