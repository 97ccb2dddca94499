namespace Engine;

/// <summary>All that is heard.</summary>
public static class Sound
{
    /// <summary>Of everything together, from 0 to 1.</summary>
    public static float Volume { get; set; } = 1;

    /// <summary>Silent, all sounds stand still; then they go on from there.</summary>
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
