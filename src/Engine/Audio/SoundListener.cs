namespace Engine;

/// <summary>The player's ears in the world, for the most part on a camera. One hears: whichever was switched on last.</summary>
public sealed class SoundListener : Component
{
    private static readonly List<SoundListener> all = [];

    /// <summary>The one that hears; null while there is none.</summary>
    public static SoundListener? Current => all.Count > 0 ? all[^1] : null;

    protected override void OnEnable() => all.Add(this);

    protected override void OnDisable() => all.Remove(this);
}
