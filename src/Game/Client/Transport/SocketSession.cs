using System.Diagnostics;
using System.Net.WebSockets;
using System.Threading.Channels;
using Brask.Pellam;
using Brask.SocketIO;
using Newtonsoft.Json.Linq;

namespace Brask.Client;

/// <summary>
/// One WebSocket connection, from its handshake to its end. It sends and receives on pool threads and answers pings
/// there, so a long frame on the main thread cannot lose the connection.
/// </summary>
/// <param name="onFrame">Gets the namespace's connect, error and event frames, on the receiving thread.</param>
internal sealed class SocketSession(string address, string nameSpace, Action<SocketSession, SocketFrame> onFrame)
{
    private const int MaxFrameBytes = 32 * 1024 * 1024;

    /// <summary>Longer than a ping, and than most answers.</summary>
    private const int LongAnswerBytes = 4096;

    private static readonly TimeSpan pongInterval = TimeSpan.FromSeconds(5);

    private readonly Channel<SocketFrame> outbox = Channel.CreateUnbounded<SocketFrame>(new() { SingleReader = true });
    private readonly CancellationTokenSource closing = new();
    private readonly Dictionary<int, Action<IReadOnlyList<JToken>?>> pendingAcks = [];
    private readonly Lock gate = new();
    private TimeSpan maxSilence = Timeout.InfiniteTimeSpan;
    private int nextAckId;
    private long lastPart, lastPong = Stopwatch.GetTimestamp();

    /// <summary>Of the message that is on its way.</summary>
    private int arrivedBytes;

    public bool IsClosed => closing.IsCancellationRequested;

    /// <summary>A long answer is arriving over a slow line.</summary>
    public bool IsReceiving => arrivedBytes >= LongAnswerBytes && Stopwatch.GetElapsedTime(Volatile.Read(ref lastPart)) < pongInterval;

    /// <returns>Why the session ended. The task never fails.</returns>
    public async Task<string> RunAsync()
    {
        using var socket = new ClientWebSocket();
        try
        {
            socket.Options.Proxy = null;
            socket.Options.Credentials = ServerPassword.Credentials;
            await socket.ConnectAsync(GetWebSocketUri(), closing.Token);
            _ = SendAsync(socket);
            while (await socket.ReceiveTextAsync(MaxFrameBytes, closing.Token, onReceived: ShowLife) is { } text && Handle(SocketCodec.Decode(text)))
                arrivedBytes = 0;
            return "Closed by the server";
        }
        catch (Exception failure)
        {
            return failure.Message;
        }
        finally
        {
            Close();
        }
    }

    /// <param name="onAck">Called once, on any thread: with the acknowledgement's arguments, or with null when the session ends first.</param>
    /// <returns>Stops waiting for the acknowledgement.</returns>
    public Action Emit(string name, IEnumerable<JToken?> arguments, Action<IReadOnlyList<JToken>?> onAck)
    {
        int id;
        lock (gate)
            pendingAcks.Add(id = nextAckId++, onAck);
        if (!outbox.Writer.TryWrite(SocketFrame.Event(nameSpace, id, name, arguments)))
            TakeAck(id)?.Invoke(null);
        return () => TakeAck(id);
    }

    public void Close()
    {
        outbox.Writer.TryComplete();
        closing.Cancel();
        int[] unanswered;
        lock (gate)
            unanswered = [.. pendingAcks.Keys.Order()];
        foreach (int id in unanswered)
            TakeAck(id)?.Invoke(null);
    }

    private Uri GetWebSocketUri()
    {
        var uri = new UriBuilder(new Uri(address.TrimEnd('/') + SocketCodec.PathAndQuery));
        uri.Scheme = uri.Scheme == Uri.UriSchemeHttps ? Uri.UriSchemeWss : Uri.UriSchemeWs;
        return uri.Uri;
    }

    /// <summary>On a slow line the server's pings wait behind a long answer, and both sides would take the other for lost.</summary>
    private void ShowLife(int bytes)
    {
        arrivedBytes += bytes;
        Volatile.Write(ref lastPart, Stopwatch.GetTimestamp());
        closing.CancelAfter(maxSilence);
        if (Stopwatch.GetElapsedTime(lastPong) < pongInterval)
            return;
        lastPong = Stopwatch.GetTimestamp();
        outbox.Writer.TryWrite(SocketFrame.Pong);
    }

    /// <returns>False when the frame ends the session.</returns>
    private bool Handle(SocketFrame frame)
    {
        switch (frame.Kind)
        {
            case FrameKind.Open:
                var handshake = frame.Data!.ToObject<SocketHandshake>()!;
                maxSilence = TimeSpan.FromMilliseconds(handshake.PingIntervalMs + handshake.PingTimeoutMs);
                return outbox.Writer.TryWrite(new SocketFrame(FrameKind.Connect, nameSpace));
            case FrameKind.Ping:
                return outbox.Writer.TryWrite(SocketFrame.Pong);
            case FrameKind.Close:
                return false;
            case var _ when frame.Namespace != nameSpace:
                return true;
            case FrameKind.Ack:
                TakeAck(frame.AckId!.Value)?.Invoke(frame.Arguments);
                return true;
            default:
                onFrame(this, frame);
                return frame.Kind is not (FrameKind.Disconnect or FrameKind.ConnectError);
        }
    }

    private async Task SendAsync(WebSocket socket)
    {
        try
        {
            await foreach (var frame in outbox.Reader.ReadAllAsync(closing.Token))
                await socket.SendTextAsync(SocketCodec.Encode(frame), closing.Token);
        }
        catch (Exception)
        {
            // The receiving loop ends with it and reports the loss.
            Close();
        }
    }

    private Action<IReadOnlyList<JToken>?>? TakeAck(int id)
    {
        lock (gate)
            return pendingAcks.Remove(id, out var onAck) ? onAck : null;
    }
}
