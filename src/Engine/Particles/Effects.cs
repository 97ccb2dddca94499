namespace Engine;

/// <summary>Updates all particles and trails in step 10.</summary>
internal static class Effects
{
    private static readonly List<Particles> particles = [];
    private static readonly List<Trail> trails = [];

    public static void Start()
    {
        FrameLoop.Add(FrameStep.Scenery, Run);
        EngineHost.OnReset(Reset);
    }

    public static void Add(Particles one) => particles.Add(one);

    public static void Remove(Particles one) => particles.Remove(one);

    public static void Add(Trail one) => trails.Add(one);

    public static void Remove(Trail one) => trails.Remove(one);

    private static void Run()
    {
        // A sound or shake listener may disable any of them.
        for (int i = 0; i < particles.Count; i++)
            particles[i].Advance();
        for (int i = 0; i < trails.Count; i++)
            trails[i].Advance();
        BodyPaint.Apply();
    }

    private static void Reset()
    {
        particles.Clear();
        trails.Clear();
        BodyPaint.Reset();
        Particles.Reset();
    }
}
