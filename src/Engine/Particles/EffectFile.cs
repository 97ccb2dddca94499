namespace Engine;

/// <summary>A parsed effect definition. Its shapes and tones are files in the same folder.</summary>
public sealed class EffectFile
{
    /// <summary>The only attachment point that is not on a figure.</summary>
    internal const string GROUND = "ground";

    private readonly ShapeFile shapes;
    private readonly ToneFile tones;

    internal EffectFile(string id, ShapeFile shapes, ToneFile tones) => (Id, this.shapes, this.tones) = (id, shapes, tones);

    public string Id { get; }

    /// <summary>The duration in seconds, or the period of a looping effect.</summary>
    public float Length { get; internal init; }

    public bool Loops { get; internal init; }

    /// <summary>The time that lines up with the move's hit or shot, in seconds.</summary>
    public float Hit { get; internal init; }

    /// <summary>The speed of the projectile launched at <see cref="Hit"/>, in metres per second; 0 if there is none.</summary>
    public float Speed { get; internal init; }

    /// <summary>The default attachment point: source, target, ground, flight or a joint such as target/head.</summary>
    public string On { get; internal init; } = "";

    /// <summary>All attachment points that its tracks use. The game puts a <see cref="Particles"/> at each.</summary>
    public IReadOnlyList<string> Places => field ??= [.. Tracks.Select(track => track.On).Distinct()];

    /// <summary>Its colour palette; null uses the caster's.</summary>
    internal string? Tones { get; init; }

    internal EffectTrack[] Tracks { get; init; } = [];

    /// <summary>Creates the playback state of a track with those tones.</summary>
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
