using System.Text.Json;

namespace Engine;

/// <summary>Reads effect files.</summary>
internal static class EffectReader
{
    /// <summary>A track's first key determines its kind.</summary>
    private static readonly Dictionary<string, Func<EffectJson, string, EffectTrack>> kinds = new()
    {
        ["mesh"] = (words, on) => new ShapeTrack(words, on),
        ["sparks"] = (words, on) => new SparkTrack(words, on),
        ["trail"] = (words, on) => new RibbonTrack(words, on),
        ["light"] = (words, on) => new LightTrack(words, on),
        ["body"] = (words, on) => new BodyTrack(words, on),
        ["shake"] = (words, on) => new ShakeTrack(words, on),
        ["sound"] = (words, on) => new EffectSoundTrack(words, on),
    };

    /// <exception cref="FormatException">Says what is wrong and where.</exception>
    public static EffectFile Load(AssetFile file)
    {
        using var json = Parse(file.ReadText());
        var words = new EffectJson(json.RootElement, "The effect");
        string on = words.Text("on") ?? "target";
        var effect = new EffectFile(file.Id, LoadBeside<ShapeFile>(file, "shapes"), LoadBeside<ToneFile>(file, "tones"))
        {
            On = on,
            Length = words.Seconds("length") ?? 1,
            Loops = words.Bool("loop"),
            Hit = words.Seconds("hit") ?? 0,
            Speed = words.Number("speed", 0),
            Tones = words.Text("tones"),
            Tracks = [.. words.Get("tracks").EnumerateArray().Select((track, number) => ReadTrack(track, number, on))],
        };
        words.RejectUnknownKeys();
        effect.Check();
        return effect;
    }

    private static T LoadBeside<T>(AssetFile file, string name) where T : class
    {
        string id = $"{AssetId.Folder(file.Id)}/{name}";
        return Assets.Load<T>(id, file.Bundle) ?? throw new FormatException($"Effects need the file '{id}'");
    }

    private static JsonDocument Parse(string text)
    {
        try
        {
            return JsonDocument.Parse(text);
        }
        catch (JsonException e)
        {
            throw new FormatException(e.Message);
        }
    }

    private static EffectTrack ReadTrack(JsonElement json, int number, string on)
    {
        var words = new EffectJson(json, $"Track {number}");
        string kind = kinds.Keys.FirstOrDefault(words.Has)
            ?? throw new FormatException($"Track {number} is none of {string.Join(", ", kinds.Keys)}");
        var track = kinds[kind](words, on);
        words.RejectUnknownKeys();
        return track;
    }
}
