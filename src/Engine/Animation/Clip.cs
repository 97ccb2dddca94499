namespace Engine;

/// <summary>An immutable, named animation of an object tree. Playback state is kept by each player.</summary>
public sealed class Clip
{
    public Clip(string name, float length, ClipWrap wrap, IEnumerable<ClipTrack> tracks, IEnumerable<ClipEvent> events)
    {
        Name = name;
        Length = length;
        Wrap = wrap;
        Tracks = [.. tracks];
        Events = [.. events.OrderBy(clipEvent => clipEvent.At)];
    }

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    public ClipWrap Wrap { get; }

    public IReadOnlyList<ClipTrack> Tracks { get; }

    /// <summary>Sorted by time.</summary>
    public IReadOnlyList<ClipEvent> Events { get; }

    /// <summary>
    /// Named times in a figure's clip, in seconds: "chain" is when the next step may blend in, "wind" is where a skill
    /// preview holds.
    /// </summary>
    public IReadOnlyDictionary<string, float> Moments { get; init; } = new Dictionary<string, float>();

    /// <summary>The speed in metres per second at which a rig-sized figure's feet don't slide; 0 for clips in place.</summary>
    public float GroundSpeed { get; init; }

    /// <summary>The joint tracks of a figure clip.</summary>
    internal IReadOnlyList<JointTrack> Joints { get; init; } = [];

    /// <summary>Returns a copy with another name.</summary>
    internal Clip WithName(string name) => new(name, Length, Wrap, Tracks, Events) { Moments = Moments, GroundSpeed = GroundSpeed, Joints = Joints };

    public override string ToString() => Name;
}
