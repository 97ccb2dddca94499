/*
 * Keeps the lists of running animations and advances them once per frame. Start hooks Run into the
 * frame loop and Reset into the engine's reset. Tweens and players are only added here, and Run
 * drops them once they finish. Animators and directors stay until they are removed.
 */
namespace Engine;

/// <summary>Step 7: updates tweens, clip players, animators and directors, each kind in start order.</summary>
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
        // A player that is started again while listed keeps its place and is not advanced twice in
        // a frame.
        if (!players.Contains(player))
            players.Add(player);
    }

    public static void Add(Animator animator) => animators.Add(animator);

    public static void Remove(Animator animator) => animators.Remove(animator);

    public static void Add(Director director) => directors.Add(director);

    public static void Remove(Director director) => directors.Remove(director);

    private static void Run()
    {
        // Those started during this loop already show their first frame and advance from the next one.
        int count = tweens.Count;
        for (int i = 0; i < count; i++)
            tweens[i].Advance();
        // Removal waits until the loop is over, so the indexes above stay valid.
        tweens.RemoveAll(static tween => tween.Done);
        // Counted after the tweens have run, so a player started by a tween still advances in this
        // frame.
        count = players.Count;
        for (int i = 0; i < count; i++)
            players[i].Advance();
        players.RemoveAll(static player => !player.IsPlaying());
        foreach (var animator in animators)
            if (animator.IsActive)
                animator.Advance();
        // Directors come last, so their writes replace what the other kinds wrote to the same
        // target in this frame.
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
