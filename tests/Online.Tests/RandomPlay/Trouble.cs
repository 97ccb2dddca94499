using Brask.Server;

namespace Brask.Tests.RandomPlay;

/// <summary>A bad connection, or a server that refuses some requests.</summary>
internal sealed class Trouble
{
    /// <summary>They wait for their answers in real time, and longer than a test can.</summary>
    private static readonly string[] patient = ["/zorv", "/content", "/servers", "/version", "/user/splash"];

    private readonly GameServer server;
    private readonly Random random;
    private readonly Queue<string> requests = [];
    private readonly List<IDisposable> refusals = [];
    private readonly List<TaskCompletionSource> delays = [];
    private readonly Queue<(int Frame, TaskCompletionSource Arrival)> onTheWay = [];
    private readonly Random lags = new(1);
    private Random? faults;
    private int frame, lastArrival;

    public Trouble(GameServer server, Random random)
    {
        (this.server, this.random) = (server, random);
        server.Faults.Rule = Pass;
    }

    public IEnumerable<string> LastRequests
    {
        get
        {
            lock (delays)
                return [.. requests];
        }
    }

    /// <summary>What a refused request has left undone can cause errors much later.</summary>
    public bool HasBegun { get; private set; }

    /// <summary>Since the player came back to the hub.</summary>
    public bool HasRefused { get; set; }

    /// <summary>Requests take up to a second, so that the player can press in the meantime. None overtakes another.</summary>
    public bool IsSlow { get; set; }

    /// <summary>How many requests have yet to reach the server.</summary>
    public int OnTheWay
    {
        get
        {
            lock (delays)
                return onTheWay.Count;
        }
    }

    /// <summary>Call it in each frame.</summary>
    public void Tick()
    {
        lock (delays)
        {
            frame++;
            // One at a time, which keeps their order.
            if (onTheWay.TryPeek(out var next) && next.Frame <= frame)
                onTheWay.Dequeue().Arrival.TrySetResult();
        }
    }

    public string Begin()
    {
        HasBegun = true;
        switch (random.Next(4))
        {
            case 0:
                server.Faults.CutSockets();
                return "the sockets are cut";
            case 1:
                server.Faults.RefuseSockets = true;
                server.Faults.CutSockets();
                return "there is no socket";
            case 2:
                faults = new Random(random.Next());
                return "the connection loses, delays and doubles";
            default:
                HasRefused = true;
                string[] paths = [.. server.Routes.Paths.Order().Where(_ => random.Next(4) == 0)];
                foreach (string path in paths)
                    refusals.Add(server.Routes.Replace(path, object (ServerCall _) => throw Refusal.NotAllowed()));
                return $"the server refuses {string.Join(' ', paths)}";
        }
    }

    public void End()
    {
        server.Faults.RefuseSockets = false;
        faults = null;
        refusals.ForEach(refusal => refusal.Dispose());
        refusals.Clear();
        lock (delays)
        {
            delays.ForEach(delay => delay.TrySetResult());
            delays.Clear();
        }
    }

    private Fault? Pass(string path, FaultStage stage)
    {
        lock (delays)
        {
            if (stage == FaultStage.Request)
                requests.Enqueue(path);
            if (requests.Count > 12)
                requests.Dequeue();
            if (IsSlow && stage == FaultStage.Request && !patient.Any(path.StartsWith))
                return Fault.DelayUntil(Send());
            switch (faults?.Next(30))
            {
                case 0:
                    return Fault.Cut;
                case 1:
                    return patient.Any(path.StartsWith) ? Fault.Cut : Fault.Swallow;
                case 2 or 3:
                    return Fault.Double;
                case < 7:
                    delays.Add(new());
                    return Fault.DelayUntil(delays[^1].Task);
                default:
                    return null;
            }
        }
    }

    private Task Send()
    {
        var arrival = new TaskCompletionSource();
        lastArrival = Math.Max(lastArrival, frame + lags.Next(25));
        onTheWay.Enqueue((lastArrival, arrival));
        return arrival.Task;
    }
}
