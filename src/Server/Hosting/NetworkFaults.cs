using System.Collections.Concurrent;
using System.Net.WebSockets;
using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>Lets tests cut, delay, double or swallow what travels over socket and HTTP. It does nothing unless asked.</summary>
public sealed class NetworkFaults
{
    /// <summary>Whatever a server of this process sends over its sockets arrives so much later, in its order, as on a slow line.</summary>
    public static TimeSpan Delay { get; set; }

    /// <summary>Those that are open. Strangers may open and lose thousands at once, and an event copies its whole list for each.</summary>
    private readonly ConcurrentDictionary<WebSocket, bool> sockets = [];

    private readonly ConcurrentDictionary<(string Path, FaultStage Stage), ConcurrentQueue<Fault>> planned = [];

    /// <summary>Sees the path of every request and answer, on the server's threads, and may return a fault for it.</summary>
    public Func<string, FaultStage, Fault?>? Rule { get; set; }

    /// <summary>Changes what the answers to requests say, as a faulty or hostile server would.</summary>
    public Func<string, JToken, JToken>? Forge { get; set; }

    /// <summary>While set, no new socket is accepted; HTTP goes on.</summary>
    public bool RefuseSockets { get; set; }

    /// <summary>Plans one fault for the next request or answer of a path. Several take their turns.</summary>
    public void Next(string path, FaultStage stage, Fault fault) => planned.GetOrAdd((path, stage), _ => []).Enqueue(fault);

    public void CutSockets()
    {
        foreach (var (socket, _) in sockets)
            socket.Abort();
    }

    internal void Add(WebSocket socket) => sockets.TryAdd(socket, true);

    internal void Remove(WebSocket socket) => sockets.TryRemove(socket, out _);

    internal Reply Change(string path, Reply reply) => Forge != null && reply.Data != null ? reply with { Data = Forge(path, reply.Data) } : reply;

    /// <summary>Delivers at once unless there is a fault.</summary>
    internal void Pass(string path, FaultStage stage, Action deliver, Action cut)
    {
        var ruled = Rule?.Invoke(path, stage);
        var fault = planned.TryGetValue((path, stage), out var queue) && queue.TryDequeue(out var next) ? next : ruled;
        if (fault == Fault.Cut)
            cut();
        else if (fault?.Release is { } release)
            release.ContinueWith(_ => deliver(), TaskScheduler.Default);
        else if (fault != Fault.Swallow)
            deliver();
        if (fault == Fault.Double)
            deliver();
    }
}
