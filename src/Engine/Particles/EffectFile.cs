namespace Engine;

/// <summary>An effect as it was written: what appears where and when. Its shapes and tones lie beside it in the same folder.</summary>
public sealed class EffectFile
{
    /// <summary>The one place that is no part of a figure.</summary>
    internal const string GROUND = "ground";

    private readonly ShapeFile shapes;
    private readonly ToneFile tones;

    internal EffectFile(string id, ShapeFile shapes, ToneFile tones) => (Id, this.shapes, this.tones) = (id, shapes, tones);

    public string Id { get; }

    /// <summary>Seconds until all of it is gone, or until it begins anew.</summary>
    public float Length { get; internal init; }

    public bool Loops { get; internal init; }

    /// <summary>The second that meets the hit or the shot of the move.</summary>
    public float Hit { get; internal init; }

    /// <summary>Metres a second of what flies from the source at <see cref="Hit"/> to the target; 0 where nothing flies.</summary>
    public float Speed { get; internal init; }

    /// <summary>Where most of it belongs: source, target, ground, flight or a joint such as target/head.</summary>
    public string On { get; internal init; } = "";

    /// <summary>All places that it has something for. The game puts <see cref="Particles"/> at each.</summary>
    public IReadOnlyList<string> Places => field ??= [.. Tracks.Select(track => track.On).Distinct()];

    /// <summary>Its own tones; null takes those of whoever acts.</summary>
    internal string? Tones { get; init; }

    internal EffectTrack[] Tracks { get; init; } = [];

    /// <summary>What a track needs to be played in those tones.</summary>
    internal PlayedTrack Prepare(Particles effect, int number, EffectTrack track, string? acting)
    {
        string? name = track.Tones ?? Tones ?? acting;
        if (name is null || !tones.Tones.TryGetValue(name, out var found))
        {
            if (name is not null)
                Log.Error($"'{Id}' can't be shown in '{name}': there are no such tones{Suggestions.Hint(name, tones.Tones.Keys)}");
            (name, found) = tones.Tones.First();
        }
        return new(effect, number, track, found, ShapeOf(track) is { } shape ? shapes.Find(shape, name) : null);
    }

    /// <exception cref="FormatException">Something that a track names is missing.</exception>
    internal void Check()
    {
        foreach (string? shape in Tracks.Select(ShapeOf))
            if (shape is not null && shapes.Find(shape, null) is null)
                throw new FormatException($"There is no shape '{shape}'{Suggestions.Hint(shape, shapes.Shapes.Keys)}");
        foreach (string? name in Tracks.Select(track => track.Tones).Append(Tones))
            if (name is not null && !tones.Tones.ContainsKey(name))
                throw new FormatException($"There are no tones '{name}'{Suggestions.Hint(name, tones.Tones.Keys)}");
    }

    private static string? ShapeOf(EffectTrack track) => track switch
    {
        ShapeTrack shape => shape.Shape,
        SparkTrack sparks => sparks.Shape,
        _ => null,
    };
}
