namespace Engine;

/// <summary>Work posted to the main thread from any thread.</summary>
internal static class MainThreadQueue
{
    private static readonly Lock gate = new();
    private static List<(SendOrPostCallback Work, object? State)> waiting = [];
    private static List<(SendOrPostCallback Work, object? State)> running = [];

    private static readonly SendOrPostCallback runAction = static action => ((Action)action!)();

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

    public static void Add(Action action) => Add(runAction, action);

    public static void Add(SendOrPostCallback work, object? state)
    {
        lock (gate)
            waiting.Add((work, state));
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
            waiting.Clear();
    }
}
