using System.Globalization;
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A number with an amount, such as a level with a count.</summary>
public sealed record GamedataKeyValueIntegerInteger
{
    public GamedataKeyValueIntegerInteger()
    {
    }

    public GamedataKeyValueIntegerInteger(int key, int value)
    {
        Key = key;
        _value = value.ToString(CultureInfo.InvariantCulture);
    }

    [JsonProperty("k")] public int Key { get; init; }
    [JsonProperty("v")] private string? _value { get; init; }

    public int GetValue() => GamedataNumbers.ParseInt(_value);
}
