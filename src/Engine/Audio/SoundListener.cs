namespace Engine;

/// <summary>The position from which 3D sounds are heard, usually on a camera. The listener enabled last is used.</summary>
public sealed class SoundListener : Component
{
    private static readonly List<SoundListener> all = [];

    /// <summary>The listener in use, or null.</summary>
    public static SoundListener? Current => all.Count > 0 ? all[^1] : null;

    protected override void OnEnable() => all.Add(this);

    protected override void OnDisable() => all.Remove(this);
}
