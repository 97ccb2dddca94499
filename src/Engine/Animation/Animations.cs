namespace Engine;

/// <summary>Step 7: moves tweens, clips and animators on, in the order of their start.</summary>
internal static class Animations
{
    private static readonly List<Tween> tweens = [];
    private static readonly List<ClipPlayer> players = [];
    private static readonly List<Animator?> animators = [];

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

    public static void Add(Animator animator) => animators.Add(animator);

    /// <summary>Leaves a gap: the list may just be walked.</summary>
    public static void Remove(Animator animator) => animators[animators.IndexOf(animator)] = null;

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
        count = animators.Count;
        for (int i = 0; i < count; i++)
            animators[i]?.Advance();
        animators.RemoveAll(static animator => animator is null);
        Completions.Tell(FrameStep.Animate);
    }

    private static void Reset()
    {
        tweens.Clear();
        players.Clear();
        animators.Clear();
    }
}
