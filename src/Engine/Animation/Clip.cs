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

    public override string ToString() => Name;
}
