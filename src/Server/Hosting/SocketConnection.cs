using System.Diagnostics;
using System.Net.WebSockets;
using System.Threading.Channels;
using Brask.SocketIO;
using Microsoft.AspNetCore.Http;

namespace Brask.Server;

/// <summary>One WebSocket: the handshake, the pings, and a loop each for receiving and sending.</summary>
internal sealed partial class SocketConnection(WebSocket socket, ClientMemory.Share memory, Dispatcher dispatcher, NetworkFaults faults)
{
    /// <summary>Far more than a game ever sends. Whoever sends faster is cut, or he would take all of the machine's time and memory.</summary>
    private const int MaxMessagesPerSecond = 1000;

    private readonly Channel<string> outgoing = Channel.CreateUnbounded<string>(new() { SingleReader = true });
    private volatile bool awaitingPong;

    /// <summary>A request of his waits for its turn. Until then nobody reads his pongs.</summary>
    private volatile bool isKeptWaiting;
    private int messageCount;
    private long countedSince = Stopwatch.GetTimestamp();

    private ServerOptions Options => dispatcher.Options;

    public static async Task AcceptAsync(HttpContext context, Dispatcher dispatcher, NetworkFaults faults)
    {
        if (!context.WebSockets.IsWebSocketRequest || context.Request.Query["EIO"] != "4" || faults.RefuseSockets)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        await new SocketConnection(socket, ClientMemory.Share.Of(context), dispatcher, faults).RunAsync();
    }

    private static string NewSid() => Guid.NewGuid().ToString("N");

    private async Task RunAsync()
    {
        using var closing = new CancellationTokenSource();
        faults.Add(socket);
        Send(SocketFrame.Open(new(NewSid(), (int)Options.PingInterval.TotalMilliseconds, (int)Options.PingTimeout.TotalMilliseconds, Options.MaxReplayBytes)));
        Task[] loops = [ReceiveAsync(closing.Token), SendAsync(closing.Token), PingAsync(closing.Token)];

        // However a loop ends, by a broken connection or by a missing pong, the connection is over.
        await Task.WhenAny(loops);
        faults.Remove(socket);
        outgoing.Writer.TryComplete();
        await closing.CancelAsync();
        await Task.WhenAll(loops).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        foreach (var peer in peers.Values)
            dispatcher.Peers.Remove(peer);
    }

    private void Send(SocketFrame frame) => Send(SocketCodec.Encode(frame));

    /// <summary>A client that asks and never reads would fill the memory. A single long answer still reaches whoever reads.</summary>
    private void Send(string frame)
    {
        if (memory.Held > Options.MaxUnsentLength)
            memory.Cut();
        else if (outgoing.Writer.TryWrite(frame))
            memory.Add(frame.Length);
    }

    /// <summary>Counts one more message.</summary>
    private bool IsFlooding()
    {
        if (++messageCount <= MaxMessagesPerSecond)
            return false;
        bool isFlooding = Stopwatch.GetElapsedTime(countedSince) < TimeSpan.FromSeconds(1);
        (messageCount, countedSince) = (1, Stopwatch.GetTimestamp());
        return isFlooding;
    }

    private async Task ReceiveAsync(CancellationToken cancel)
    {
        for (bool isOpen = true; isOpen;)
        {
            if (IsFlooding())
            {
                memory.Cut();
                return;
            }
            int received = 0;
            try
            {
                isOpen = await socket.ReceiveTextAsync(Options.MaxRequestBytes, cancel, FindMaxBytes, Count) is { } text && await ReceiveAsync(text);
                memory.Add(-received);
            }
            catch (MessageTooLongException tooLong)
            {
                // What was skipped no longer counts, or the answer would be one too many.
                memory.Add(-received);
                RefuseUnreadable(tooLong.Beginning, Refusal.TooLarge());
            }

            void Count(int bytes)
            {
                received += bytes;
                memory.Add(bytes);
                // On a slow line the pong waits behind the long request.
                awaitingPong = false;
            }
        }
        await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, cancel);
    }

    private async Task SendAsync(CancellationToken cancel)
    {
        await foreach (string frame in outgoing.Reader.ReadAllAsync(cancel))
        {
            await Task.Delay(NetworkFaults.Delay, cancel);
            await socket.SendTextAsync(frame, cancel);
            memory.Add(-frame.Length);
        }
    }

    private async Task PingAsync(CancellationToken cancel)
    {
        // The next ping is due one interval after the last; the pong may take the whole time-out.
        Task? deadline = null;
        do
        {
            await Task.Delay(Options.PingInterval, cancel);
            if (!awaitingPong)
            {
                awaitingPong = true;
                Send(SocketFrame.Ping);
                deadline = Task.Delay(Options.PingTimeout, cancel);
            }
        }
        while (!awaitingPong || isKeptWaiting || deadline is { IsCompleted: false });
    }
}
