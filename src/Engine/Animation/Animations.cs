namespace Engine;

/// <summary>Step 7: moves tweens, clips, animators and sequences on, each kind in the order of their start.</summary>
internal static class Animations
{
    private static readonly List<Tween> tweens = [];
    private static readonly List<ClipPlayer> players = [];
    private static readonly SnapshotList<Animator> animators = new();
    private static readonly SnapshotList<Director> directors = new();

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

    public static void Remove(Animator animator) => animators.Remove(animator);

    public static void Add(Director director) => directors.Add(director);

    public static void Remove(Director director) => directors.Remove(director);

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
        foreach (var animator in animators)
            if (animator.IsActive)
                animator.Advance();
        foreach (var director in directors)
            if (director.IsActive)
                director.Advance();
        Completions.Dispatch(FrameStep.Animate);
    }

    private static void Reset()
    {
        tweens.Clear();
        players.Clear();
        animators.Clear();
        directors.Clear();
    }
}
