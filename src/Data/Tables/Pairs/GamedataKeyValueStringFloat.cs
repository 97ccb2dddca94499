/*
 * Pairs a name with a fraction that is stored as text and parsed on each read.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A name with a fractional amount.</summary>
public sealed record GamedataKeyValueStringFloat
{
    public GamedataKeyValueStringFloat()
    {
    }

    public GamedataKeyValueStringFloat(string key, float value)
    {
        Key = key;
        // The invariant culture writes 1.5 as "1.5" even where the system uses a decimal comma.
        _value = value.ToString(CultureInfo.InvariantCulture);
    }

    [JsonProperty("k")] public string Key { get; init; } = "";
    [JsonProperty("v")] private string? _value { get; init; }

    public float GetValue() => GamedataNumbers.ParseFloat(_value);
}
