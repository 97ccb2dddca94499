using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>What an amount of soft currency costs in hard currency.</summary>
public sealed record SoftCurrencyExchangeRateData
{
    [JsonProperty("sc")] public int SoftCurrency { get; init; }
    [JsonProperty("hc_exchange")] public int HCExchange { get; init; }
}
