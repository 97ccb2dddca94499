/*
 * Holds the registered particles and trails and advances them in the frame loop. Particles
 * register in OnEnable and leave in OnDisable, so disabled ones stand still.
 */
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

    public static void Add(Particles item) => particles.Add(item);

    public static void Remove(Particles item) => particles.Remove(item);

    public static void Add(Trail item) => trails.Add(item);

    public static void Remove(Trail item) => trails.Remove(item);

    private static void Run()
    {
        // A sound or shake listener may disable any of them.
        for (int i = 0; i < particles.Count; i++)
            particles[i].Advance();
        for (int i = 0; i < trails.Count; i++)
            trails[i].Advance();
        // Must follow the particles, whose Advance paints the bodies.
        BodyPaint.Apply();
    }

    private static void Reset()
    {
        particles.Clear();
        trails.Clear();
        BodyPaint.Reset();
        // Replaces the static AnySounded signal, which drops its listeners.
        Particles.Reset();
    }
}
