namespace Engine;

/// <summary>A named movement of objects in a tree. It never changes; how it plays is each player's own.</summary>
public sealed class Clip
{
    public Clip(string name, float length, ClipWrap wrap, IEnumerable<ClipTrack> tracks, IEnumerable<ClipEvent> events)
    {
        Name = name;
        Length = length;
        Wrap = wrap;
        Tracks = [.. tracks];
        Events = [.. events.OrderBy(one => one.At)];
    }

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    public ClipWrap Wrap { get; }

    public IReadOnlyList<ClipTrack> Tracks { get; }

    /// <summary>In the order of their times.</summary>
    public IReadOnlyList<ClipEvent> Events { get; }

    /// <summary>
    /// Moments of a figure's clip that matter to the game, in seconds: "chain", from when on the next step may blend in,
    /// and "wind", where a preview of the skill holds.
    /// </summary>
    public IReadOnlyDictionary<string, float> Moments { get; init; } = new Dictionary<string, float>();

    /// <summary>Metres a second over the ground at which the feet of a rig-sized figure don't slide; 0 on the spot.</summary>
    public float GroundSpeed { get; init; }

    /// <summary>The joints of a figure that it moves.</summary>
    internal IReadOnlyList<JointTrack> Joints { get; init; } = [];

    /// <summary>The same movement under another name.</summary>
    internal Clip WithName(string name) => new(name, Length, Wrap, Tracks, Events) { Moments = Moments, GroundSpeed = GroundSpeed, Joints = Joints };

    public override string ToString() => Name;
}
