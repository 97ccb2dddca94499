using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>What an amount of supplies costs in hard currency.</summary>
public sealed record SuppliesCurrencyExchangeRateData
{
    [JsonProperty("sp")] public int Supplies { get; init; }
    [JsonProperty("hc_exchange")] public int HCExchange { get; init; }
}
