namespace Engine;

/// <summary>Calls OnStart on newly enabled components.</summary>
internal static class StartQueue
{
    // Guards against components that endlessly create others in OnStart.
    private const int MAX_ROUNDS = 100;

    private static List<Component> waiting = [];
    private static List<Component> running = [];

    public static void Start()
    {
        FrameLoop.Add(FrameStep.Start, RunRound);
        FrameLoop.Add(FrameStep.Late, RunAll);
        // What OnLateFrame has made must not be drawn unstarted either.
        FrameLoop.Add(FrameStep.Remove, RunAll);
        EngineHost.OnReset(() => waiting.Clear());
    }

    public static void Add(Component component) => waiting.Add(component);

    private static void RunRound()
    {
        (waiting, running) = (running, waiting);
        foreach (var component in running)
            component.RunStart();
        running.Clear();
    }

    private static void RunAll()
    {
        for (int round = 0; waiting.Count > 0; round++)
        {
            if (round == MAX_ROUNDS)
            {
                Log.Error($"{waiting[0]}: OnStart keeps creating components; the rest start next frame");
                return;
            }
            RunRound();
        }
    }
}
