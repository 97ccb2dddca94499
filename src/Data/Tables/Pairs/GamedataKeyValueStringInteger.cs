/*
 * Pairs a name with a whole amount that is stored as text and parsed on each read.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A name with an amount, used for costs, rewards and requirements.</summary>
public sealed record GamedataKeyValueStringInteger
{
    /// <summary>
    /// Json.NET creates the pair through this constructor, then fills k and v.
    /// </summary>
    public GamedataKeyValueStringInteger()
    {
    }

    public GamedataKeyValueStringInteger(string key, int value)
    {
        Key = key;
        _value = value.ToString(CultureInfo.InvariantCulture);
    }

    [JsonProperty("k")] public string Key { get; init; } = "";
    /// <summary>
    /// Stays null when the data has no v.
    /// </summary>
    [JsonProperty("v")] private string? _value { get; init; }

    public int GetValue() => GamedataNumbers.ParseInt(_value);
}
