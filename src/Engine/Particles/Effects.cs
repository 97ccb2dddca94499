namespace Engine;

/// <summary>Step 10 of the frame: all effects, trails and flares in the scene move on.</summary>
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
        // Who hears a sound or a shake may switch any of them off.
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
