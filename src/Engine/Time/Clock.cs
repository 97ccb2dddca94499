namespace Engine;

/// <summary>The time of the current frame, in seconds.</summary>
public static class Clock
{
    private const double MAX_DELTA = 1.0 / 3;

    private static double sceneStart;

    /// <summary>The time since the last frame, capped and scaled.</summary>
    public static float Delta { get; private set; }

    /// <summary>The sum of all <see cref="Delta"/>.</summary>
    public static double Now { get; private set; }

    /// <summary>The scaled time since the last non-additive scene load.</summary>
    public static double SceneNow => Now - sceneStart;

    /// <summary>The time since the last frame, neither capped nor scaled.</summary>
    public static float RealDelta { get; private set; }

    public static double RealNow { get; private set; }

    /// <summary>The time since the last frame, capped but not scaled, for motion that ignores pause and slow motion.</summary>
    internal static float RealStep { get; private set; }

    /// <summary>0 stops everything scaled; frames and input go on.</summary>
    public static float Scale
    {
        get;
        set
        {
            ArgumentOutOfRangeException.ThrowIfNegative(value);
            field = value;
        }
    } = 1;

    public static int Frame { get; private set; }

    internal static void SceneLoaded() => sceneStart = Now;

    /// <summary>Begins a frame with that delta. While minimised, only real time advances.</summary>
    internal static void Advance(double seconds, bool minimized)
    {
        Frame++;
        RealDelta = (float)seconds;
        RealNow += seconds;
        double step = minimized ? 0 : Math.Min(seconds, MAX_DELTA);
        double delta = step * Scale;
        (RealStep, Delta) = ((float)step, (float)delta);
        Now += delta;
    }

    internal static void Reset()
    {
        Delta = 0;
        RealDelta = 0;
        RealStep = 0;
        Scale = 1;
        Now = 0;
        RealNow = 0;
        sceneStart = 0;
        Frame = 0;
    }
}
