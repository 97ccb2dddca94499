/*
 * Pairs two texts; unlike the numeric pairs, its value needs no parsing.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A name with a text.</summary>
public sealed record GamedataKeyValueStringString
{
    [JsonProperty("k")] public string Key { get; init; } = "";
    [JsonProperty("v")] public string Value { get; init; } = "";
}
