using System.Text.Json;

namespace Engine;

/// <summary>The shapes shared by the effects of a folder.</summary>
internal sealed record ShapeFile(Dictionary<string, EffectShape> Shapes)
{
    /// <exception cref="FormatException">Says what is wrong.</exception>
    public static ShapeFile Load(AssetFile file)
    {
        using var json = JsonDocument.Parse(file.ReadText());
        var shapes = new Dictionary<string, EffectShape>();
        foreach (var shape in json.RootElement.GetProperty("flat").EnumerateObject())
            shapes.Add(shape.Name, FlatShape.Read(ToParts(shape, skip: 0)));
        foreach (var shape in json.RootElement.GetProperty("bands").EnumerateObject())
            shapes.Add(shape.Name, BandShape.Read(shape.Value[0].GetInt32(), ToParts(shape, skip: 1)));
        return new(shapes);
    }

    /// <summary>Finds the shape's variant for those tones, such as a fire slash, falling back to any other variant.</summary>
    public EffectShape? Find(string name, string? tones) =>
        Shapes.GetValueOrDefault($"{name}-{tones}")
        ?? Shapes.GetValueOrDefault(name)
        ?? Shapes.FirstOrDefault(shape => shape.Key.StartsWith(name + "-", StringComparison.Ordinal)).Value;

    private static float[][] ToParts(JsonProperty shape, int skip)
    {
        float[][] parts = [.. shape.Value.EnumerateArray().Skip(skip).Select(part => part.Deserialize<float[]>()!)];
        if (Array.Exists(parts, part => part[0] is not (0 or 1 or 2 or 3)))
            throw new FormatException($"'{shape.Name}' has a part whose tone isn't 0 to 3");
        return parts;
    }
}
