using System.Numerics;

namespace Engine;

/// <summary>Polygons in a plane, with x to the right and y up.</summary>
internal sealed class FlatShape : EffectShape
{
    /// <summary>A disc of radius 1 in one tone.</summary>
    public static FlatShape Disc { get; } = MakeDisc(corners: 32);

    public required Vector2[] Points { get; init; }

    /// <param name="parts">Each part is a tone followed by the x and y of its corners.</param>
    public static FlatShape Read(float[][] parts)
    {
        var points = new List<Vector2>();
        var tones = new List<byte>();
        var triangles = new List<ushort>();
        var cut = new List<int>();
        foreach (var part in parts)
        {
            int first = points.Count;
            for (int i = 1; i + 1 < part.Length; i += 2)
            {
                points.Add(new(part[i], part[i + 1]));
                tones.Add((byte)part[0]);
            }
            cut.Clear();
            Triangulator.Triangulate([.. points.Skip(first)], cut);
            triangles.AddRange(cut.Select(corner => (ushort)(first + corner)));
        }
        return new() { Points = [.. points], Tones = [.. tones], Triangles = [.. triangles], Radius = points.Max(point => point.Length()) };
    }

    private static FlatShape MakeDisc(int corners)
    {
        var outline = new float[corners * 2 + 1];
        for (int i = 0; i < corners; i++)
            (outline[i * 2 + 2], outline[i * 2 + 1]) = MathF.SinCos(MathF.Tau * i / corners);
        return Read([outline]);
    }
}
