namespace Engine;

/// <summary>Step 7: moves tweens and clips on, in the order of their start.</summary>
internal static class Animations
{
    private static readonly List<Tween> tweens = [];
    private static readonly List<ClipPlayer> players = [];

    public static void Start()
    {
        FrameLoop.Add(FrameStep.Animate, Run);
        EngineHost.OnReset(Reset);
    }

    public static void Add(Tween tween) => tweens.Add(tween);

    public static void Add(ClipPlayer player)
    {
        if (!players.Contains(player))
            players.Add(player);
    }

    private static void Run()
    {
        // What starts meanwhile has shown its beginning already and moves on in the next frame.
        int count = tweens.Count;
        for (int i = 0; i < count; i++)
            tweens[i].Advance();
        tweens.RemoveAll(static tween => tween.Done);
        count = players.Count;
        for (int i = 0; i < count; i++)
            players[i].Advance();
        players.RemoveAll(static player => !player.IsPlaying());
        Completions.Tell(FrameStep.Animate);
    }

    private static void Reset()
    {
        tweens.Clear();
        players.Clear();
    }
}
