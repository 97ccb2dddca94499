using System.Net.WebSockets;
using System.Threading.Channels;
using Brask.SocketIO;
using Microsoft.AspNetCore.Http;

namespace Brask.Server;

/// <summary>One WebSocket: the handshake, the pings, and a loop each for receiving and sending.</summary>
internal sealed partial class SocketConnection(WebSocket socket, Dispatcher dispatcher, NetworkFaults faults)
{
    private readonly Channel<string> outgoing = Channel.CreateUnbounded<string>(new() { SingleReader = true });
    private volatile bool awaitingPong;
    private long unsentLength;

    /// <summary>The characters that the client has not read yet.</summary>
    public long UnsentLength => Interlocked.Read(ref unsentLength);

    private ServerOptions Options => dispatcher.Options;

    public static async Task AcceptAsync(HttpContext context, Dispatcher dispatcher, NetworkFaults faults)
    {
        if (!context.WebSockets.IsWebSocketRequest || context.Request.Query["EIO"] != "4" || faults.RefuseSockets)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        await new SocketConnection(socket, dispatcher, faults).RunAsync();
    }

    private static string NewSid() => Guid.NewGuid().ToString("N");

    private async Task RunAsync()
    {
        using var closing = new CancellationTokenSource();
        faults.SocketsCut += socket.Abort;
        dispatcher.UnsentFrames.Add(this);
        Send(SocketFrame.Open(new(NewSid(), (int)Options.PingInterval.TotalMilliseconds, (int)Options.PingTimeout.TotalMilliseconds, Options.MaxReplayBytes)));
        Task[] loops = [ReceiveAsync(closing.Token), SendAsync(closing.Token), PingAsync(closing.Token)];

        // However a loop ends, by a broken connection or by a missing pong, the connection is over.
        await Task.WhenAny(loops);
        faults.SocketsCut -= socket.Abort;
        outgoing.Writer.TryComplete();
        await closing.CancelAsync();
        await Task.WhenAll(loops).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        dispatcher.UnsentFrames.Remove(this);
        while (outgoing.Reader.TryRead(out string? frame))
            CountUnsent(-frame.Length);
        foreach (var peer in peers.Values)
            dispatcher.Peers.Remove(peer);
    }

    public void Cut() => socket.Abort();

    private void Send(SocketFrame frame) => Send(SocketCodec.Encode(frame));

    /// <summary>A client that asks and never reads would fill the memory. A single long answer still reaches whoever reads.</summary>
    private void Send(string frame)
    {
        if (UnsentLength > Options.MaxUnsentLength)
            Cut();
        else if (outgoing.Writer.TryWrite(frame))
            CountUnsent(frame.Length);
    }

    private void CountUnsent(int change)
    {
        Interlocked.Add(ref unsentLength, change);
        dispatcher.UnsentFrames.Count(change);
    }

    private async Task ReceiveAsync(CancellationToken cancel)
    {
        while (true)
        {
            try
            {
                if (await socket.ReceiveTextAsync(Options.MaxRequestBytes, cancel, FindMaxBytes) is not { } text || !Receive(text))
                    break;
            }
            catch (MessageTooLongException tooLong)
            {
                RefuseUnreadable(tooLong.Beginning, Refusal.TooLarge());
            }
        }
        await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, cancel);
    }

    private async Task SendAsync(CancellationToken cancel)
    {
        await foreach (string frame in outgoing.Reader.ReadAllAsync(cancel))
        {
            try
            {
                await socket.SendTextAsync(frame, cancel);
            }
            finally
            {
                CountUnsent(-frame.Length);
            }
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
        while (!awaitingPong || deadline is { IsCompleted: false });
    }
}
