/*
 * Turns an effect's JSON into an EffectFile. Load reads the root's keys and the shape and tone
 * files beside it, then hands each track element to ReadTrack, which picks a constructor from the
 * kinds table. The root's attachment point is passed down as each track's default. Both methods
 * reject unknown keys only after their reads.
 */
using System.Text.Json;

namespace Engine;

/// <summary>Reads effect files.</summary>
internal static class EffectReader
{
    /// <summary>A track's first key determines its kind.</summary>
    private static readonly Dictionary<string, Func<EffectJson, string, EffectTrack>> kinds = new()
    {
        ["mesh"] = (json, on) => new ShapeTrack(json, on),
        ["sparks"] = (json, on) => new SparkTrack(json, on),
        ["trail"] = (json, on) => new RibbonTrack(json, on),
        ["light"] = (json, on) => new LightTrack(json, on),
        ["body"] = (json, on) => new BodyTrack(json, on),
        ["shake"] = (json, on) => new ShakeTrack(json, on),
        ["sound"] = (json, on) => new EffectSoundTrack(json, on),
    };

    /// <exception cref="FormatException">Says what is wrong and where.</exception>
    public static EffectFile Load(AssetFile file)
    {
        using var document = JsonDocument.Parse(file.ReadText());
        var json = new EffectJson(document.RootElement, "The effect");
        string on = json.Text("on") ?? "target";
        var effect = new EffectFile(file.Id, LoadBeside<ShapeFile>(file, "shapes"), LoadBeside<ToneFile>(file, "tones"))
        {
            On = on,
            Length = json.Seconds("length") ?? 1,
            Loops = json.Bool("loop"),
            Hit = json.Seconds("hit") ?? 0,
            Speed = json.Number("speed", 0),
            Tones = json.Text("tones"),
            Tracks = [.. json.Get("tracks").EnumerateArray().Select((track, number) => ReadTrack(track, number, on))],
        };
        json.RejectUnknownKeys();
        effect.Check();
        return effect;
    }

    /// <summary>
    /// Throws if the file is missing, even for an effect that uses no shapes or tones. An effect in
    /// folder fx needs fx/shapes and fx/tones.
    /// </summary>
    private static T LoadBeside<T>(AssetFile file, string name) where T : class
    {
        string id = $"{AssetId.Folder(file.Id)}/{name}";
        return Assets.Load<T>(id, file.Bundle) ?? throw new FormatException($"Effects need the file '{id}'");
    }

    private static EffectTrack ReadTrack(JsonElement element, int number, string on)
    {
        var json = new EffectJson(element, $"Track {number}");
        // The table's order decides, not the order in the JSON: a track with both "light" and
        // "mesh" becomes a ShapeTrack.
        string kind = kinds.Keys.FirstOrDefault(json.Has)
            ?? throw new FormatException($"Track {number} is none of {string.Join(", ", kinds.Keys)}");
        var track = kinds[kind](json, on);
        json.RejectUnknownKeys();
        return track;
    }
}
