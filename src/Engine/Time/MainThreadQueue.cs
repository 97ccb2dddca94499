namespace Engine;

/// <summary>Work posted to the main thread from any thread.</summary>
internal static class MainThreadQueue
{
    private static readonly Lock gate = new();
    private static List<(SendOrPostCallback Work, object? State)> waiting = [];
    private static List<(SendOrPostCallback Work, object? State)> running = [];

    private static readonly SendOrPostCallback runAction = static action => ((Action)action!)();

    /// <summary>How many hosts have ended in this process.</summary>
    public static int EndedHosts { get; private set; }

    public static bool HasWork
    {
        get
        {
            lock (gate)
                return waiting.Count > 0;
        }
    }

    public static void Start()
    {
        FrameLoop.Add(FrameStep.Posted, Run);
        EngineHost.OnReset(Clear);
    }

    public static void Add(Action action)
    {
        lock (gate)
            waiting.Add((runAction, action));
    }

    /// <summary>Drops what a host that has ended was waiting for: the next one knows nothing of it.</summary>
    /// <param name="host">The value of <see cref="EndedHosts"/> while the host ran.</param>
    public static void Add(SendOrPostCallback work, object? state, int host)
    {
        lock (gate)
        {
            if (host == EndedHosts)
                waiting.Add((work, state));
        }
    }

    /// <summary>Runs the queued work in order. Work posted meanwhile waits a frame.</summary>
    private static void Run()
    {
        lock (gate)
            (waiting, running) = (running, waiting);
        foreach (var (work, state) in running)
        {
            try
            {
                work(state);
            }
            catch (Exception error)
            {
                Log.Error("Work on the main thread failed", error);
            }
        }
        running.Clear();
    }

    private static void Clear()
    {
        lock (gate)
        {
            waiting.Clear();
            EndedHosts++;
        }
    }
}
