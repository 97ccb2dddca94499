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
/// <param name="onFrame">
/// Gets the namespace's connect, error and event frames, on the receiving thread. Call <see cref="OnHandled"/> for each of them.
/// </param>
internal sealed class SocketSession(string address, string nameSpace, LineWatch line, Action<SocketSession, SocketFrame> onFrame)
{
    private const int MaxFrameBytes = 32 * 1024 * 1024;

    /// <summary>Far more than any game needs. A server that sends more waits, and the window stays alive.</summary>
    private const int MaxEventsPerFrame = 20;
    private const int MaxMessagesPerEvent = 10;

    private static readonly TimeSpan pongInterval = TimeSpan.FromSeconds(5);

    private readonly Channel<SocketFrame> outbox = Channel.CreateUnbounded<SocketFrame>(new() { SingleReader = true });
    private readonly CancellationTokenSource closing = new();
    private readonly Dictionary<int, Action<IReadOnlyList<JToken>?>> pendingAcks = [];
    private readonly SemaphoreSlim mainThread = new(MaxEventsPerFrame);
    private readonly Lock gate = new();
    private TimeSpan maxSilence = Timeout.InfiniteTimeSpan;
    private int nextAckId;
    private long lastPong = Stopwatch.GetTimestamp();

    /// <summary>Of the message that is on its way.</summary>
    private int arrivedBytes;

    public bool IsClosed => closing.IsCancellationRequested;

    /// <returns>Why the session ended. The task never fails.</returns>
    public async Task<string> RunAsync()
    {
        using var connector = new HttpMessageInvoker(HttpTransport.CreateHandler(proxy: null));
        using var socket = new ClientWebSocket();
        try
        {
            await socket.ConnectAsync(GetWebSocketUri(), connector, closing.Token);
            _ = SendAsync(socket);
            while (await socket.ReceiveTextAsync(MaxFrameBytes, closing.Token, onReceived: OnPartReceived) is { } text && await HandleAsync(SocketCodec.Decode(text)))
            {
                arrivedBytes = 0;
                closing.CancelAfter(maxSilence);
            }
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
    private void OnPartReceived(int bytes)
    {
        bool isAlive = line.Pass(arrivedBytes, bytes);
        arrivedBytes += bytes;
        if (!isAlive)
            return;
        closing.CancelAfter(maxSilence);
        if (Stopwatch.GetElapsedTime(lastPong) < pongInterval)
            return;
        lastPong = Stopwatch.GetTimestamp();
        outbox.Writer.TryWrite(SocketFrame.Pong);
    }

    /// <summary>The main thread has handled a frame.</summary>
    public void OnHandled() => mainThread.Release();

    /// <returns>False when the frame ends the session.</returns>
    private async ValueTask<bool> HandleAsync(SocketFrame frame)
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
                foreach (var part in Split(frame))
                {
                    await mainThread.WaitAsync(closing.Token);
                    onFrame(this, part);
                }
                return frame.Kind is not (FrameKind.Disconnect or FrameKind.ConnectError);
        }
    }

    /// <summary>One event may bring many messages, as arguments or in an array.</summary>
    private static IEnumerable<SocketFrame> Split(SocketFrame frame)
    {
        var arguments = frame.Arguments;
        return arguments.Sum(static argument => argument is JArray array ? array.Count : 1) <= MaxMessagesPerEvent
            ? [frame]
            : arguments.SelectMany(SplitArray).Select(argument => SocketFrame.Event(frame.Namespace, null, frame.EventName!, argument));
    }

    private static IEnumerable<JToken> SplitArray(JToken argument) =>
        argument is JArray array ? array.Chunk(MaxMessagesPerEvent).Select(static part => new JArray(part)) : [argument];

    private async Task SendAsync(WebSocket socket)
    {
        try
        {
            await foreach (var frame in outbox.Reader.ReadAllAsync(closing.Token))
                await socket.SendTextAsync(SocketCodec.Encode(frame), closing.Token, (before, bytes) => line.Pass(before, bytes));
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
