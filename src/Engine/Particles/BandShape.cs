namespace Engine;

/// <summary>A strip bent around a circle: x runs along it from 0 to 1, y across. The pattern may repeat.</summary>
internal sealed class BandShape : EffectShape
{
    public required int Repeats { get; init; }

    /// <summary>The distinct x positions of its points.</summary>
    public required float[] Along { get; init; }

    /// <summary>Each point's index in <see cref="Along"/>, and its y.</summary>
    public required (ushort Along, float Across)[] Points { get; init; }

    /// <param name="parts">Each part is a tone followed by triples of x, lower y and upper y.</param>
    public static BandShape Read(int repeats, float[][] parts)
    {
        float[] along = [.. parts.SelectMany(part => part.Where((_, i) => i % 3 == 1)).Distinct().Order()];
        var points = new List<(ushort, float Across)>();
        var tones = new List<byte>();
        var triangles = new List<ushort>();
        foreach (var part in parts)
        {
            for (int i = 1; i + 2 < part.Length; i += 3)
            {
                if (i > 1)
                    Join(points.Count, triangles);
                ushort index = (ushort)Array.IndexOf(along, part[i]);
                points.Add((index, part[i + 1]));
                points.Add((index, part[i + 2]));
                tones.Add((byte)part[0]);
                tones.Add((byte)part[0]);
            }
        }
        return new()
        {
            Repeats = repeats,
            Along = along,
            Points = [.. points],
            Tones = [.. tones],
            Triangles = [.. triangles],
            Radius = points.Max(point => MathF.Abs(point.Across)),
        };
    }

    /// <summary>Adds the quad between the next pair of points and the previous pair.</summary>
    private static void Join(int next, List<ushort> triangles)
    {
        foreach (int corner in (ReadOnlySpan<int>)[next - 2, next, next - 1, next, next + 1, next - 1])
            triangles.Add((ushort)corner);
    }
}
