using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A price that is only shown, such as an old one struck through.</summary>
public sealed class PriceConfig
{
    /// <summary>A currency's key in the game data, or "iap" for real money.</summary>
    [JsonProperty("currency_id")] public string CurrencyId { get; set; } = "";

    [JsonProperty("iap_ios_id")] public string PricepointIOSId { get; set; } = "";
    [JsonProperty("iap_g_id")] public string PricepointGoogleId { get; set; } = "";
    [JsonProperty("amount")] public int Price { get; set; }

    public bool IsIAP() => CurrencyId == "iap";
}
