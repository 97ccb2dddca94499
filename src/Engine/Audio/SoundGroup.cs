namespace Engine;

/// <summary>A group of sounds with a common volume and mute switch.</summary>
public sealed class SoundGroup
{
    public string Name { get; set; } = "";

    /// <summary>From 0 to 1.</summary>
    public float Volume { get; set; } = 1;

    public bool Mute { get; set; }

    internal float Loudness => Mute ? 0 : Volume;
}
