using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>What skipping a wait costs in hard currency.</summary>
public sealed record TimeExchangeRateData
{
    [JsonProperty("seconds")] public double Seconds { get; init; }
    [JsonProperty("hc_exchange")] public int HCExchange { get; init; }
}
