/*
 * Wraps one JSON object and converts its properties to the types that effects use, with times
 * going from milliseconds to seconds. The readers go through Find, which notes each requested key.
 * A missing key gives a fallback, null or zero curve, except where Get throws. RejectUnknownKeys
 * compares the object with the noted keys, so it has to run after everything has been read.
 */
using System.Numerics;
using System.Text.Json;

namespace Engine;

/// <summary>Reads the JSON properties of an effect or track. Keys that were never read are reported as typos.</summary>
/// <param name="where">The prefix of error messages.</param>
internal sealed class EffectJson(JsonElement json, string where)
{
    private const float MILLISECONDS = 1000;

    private readonly List<string> usedKeys = [];

    /// <summary>
    /// Doesn't note the key: one that is only tested here still counts as unknown.
    /// </summary>
    public bool Has(string name) => json.TryGetProperty(name, out _);

    public JsonElement? Find(string name)
    {
        // Noted even if absent, so that the hint for a misspelt key can suggest the optional one
        // that was meant.
        usedKeys.Add(name);
        return json.TryGetProperty(name, out var value) ? value : null;
    }

    public JsonElement Get(string name) => Find(name) ?? throw new FormatException($"{where} needs '{name}'");

    public string? Text(string name) => Find(name)?.GetString();

    public bool Bool(string name) => Find(name)?.GetBoolean() ?? false;

    public int Int(string name, int fallback) => Find(name)?.GetInt32() ?? fallback;

    public float Number(string name, float fallback) => Find(name)?.GetSingle() ?? fallback;

    /// <summary>
    /// Stays null if the key is absent; 250 gives 0.25.
    /// </summary>
    public float? Seconds(string name) => Find(name)?.GetSingle() / MILLISECONDS;

    /// <summary>Reads a min and a max.</summary>
    public Vector2 Range(string name) => Get(name) is var value ? new(value[0].GetSingle(), value[1].GetSingle()) : default;

    public Vector2 SecondsRange(string name) => Range(name) / MILLISECONDS;

    /// <summary>
    /// Only the direction counts, not the length: [0, 0, 2] gives (0, 0, 1).
    /// </summary>
    public Vector3 Direction(string name) => Get(name) is var value
        ? Vector3.Normalize(new(value[0].GetSingle(), value[1].GetSingle(), value[2].GetSingle()))
        : default;

    /// <summary>Reads a constant, or a curve written as a string of milliseconds:value pairs.</summary>
    public Curve Curve(string name, float fallback) => Find(name) is { } value ? ToCurve(value) : Engine.Curve.Straight((0, fallback));

    /// <summary>
    /// Expects an array of three, each a number or a curve string of its own.
    /// </summary>
    public VectorCurve Point(string name) => Find(name) is { } value
        ? new(ToCurve(value[0]), ToCurve(value[1]), ToCurve(value[2]))
        : VectorCurve.Zero;

    /// <summary>
    /// A missing key or a JSON null gives the fallback, but an unknown word throws.
    /// </summary>
    public T Choice<T>(string name, T fallback) where T : struct, Enum =>
        Text(name) is not { } word ? fallback
        : Enum.TryParse<T>(word, ignoreCase: true, out var value) ? value
        : throw new FormatException($"{where} can't have the {name} '{word}'{Suggestions.HintOrAll(word, Enum.GetNames<T>())}");

    /// <exception cref="FormatException">There is a word that means nothing.</exception>
    public void RejectUnknownKeys()
    {
        foreach (var entry in json.EnumerateObject())
            if (!usedKeys.Contains(entry.Name))
                throw new FormatException($"{where} has an unknown '{entry.Name}'{Suggestions.Hint(entry.Name, usedKeys)}");
    }

    /// <summary>
    /// A number becomes a curve with a single key at 0. In a string only the times are scaled: a
    /// key at 500 with value 2 ends up at 0.5 with value 2.
    /// </summary>
    private static Curve ToCurve(JsonElement value)
    {
        if (value.ValueKind == JsonValueKind.Number)
            return Engine.Curve.Straight((0, value.GetSingle()));
        var points = new List<(float, float)>();
        foreach (var key in Engine.Curve.Parse(value.GetString()!).Keys)
            points.Add((key.Time / MILLISECONDS, key.Value));
        return Engine.Curve.Straight([.. points]);
    }
}
