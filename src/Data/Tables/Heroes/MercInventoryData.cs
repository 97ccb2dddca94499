using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A size of the hero inventory and the price of expanding to it.</summary>
public sealed record MercInventoryData
{
    [JsonProperty("cap")] public int Cap { get; init; }
    [JsonProperty("sc")] public int SoftCost { get; init; }
    [JsonProperty("hc")] public int HardCost { get; init; }
}
