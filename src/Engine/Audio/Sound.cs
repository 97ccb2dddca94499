namespace Engine;

/// <summary>Global audio settings.</summary>
public static class Sound
{
    /// <summary>The master volume, from 0 to 1.</summary>
    public static float Volume { get; set; } = 1;

    /// <summary>Pauses all sounds. They resume where they stopped.</summary>
    public static bool Paused
    {
        get;
        set
        {
            field = value;
            Sounds.UpdatePause();
        }
    }

    internal static void Reset() => (Volume, Paused) = (1, false);
}
