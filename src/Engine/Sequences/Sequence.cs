namespace Engine;

/// <summary>A timeline of parallel tracks, played by a <see cref="Director"/>.</summary>
public sealed class Sequence
{
    /// <summary>In the order in which they are evaluated.</summary>
    public List<SequenceTrack> Tracks { get; init; } = [];

    /// <summary>In seconds: by default until the last clip ends.</summary>
    public float Duration
    {
        get => field > 0 ? field : FindEnd();
        set;
    }

    /// <summary>Makes a deep copy.</summary>
    public Sequence Copy() => new() { Tracks = [.. Tracks.Select(track => track.Copy())], Duration = Duration };

    private float FindEnd()
    {
        float end = 0;
        foreach (var track in Tracks)
            foreach (var clip in track.Clips)
                end = MathF.Max(end, clip.End);
        return end;
    }
}
