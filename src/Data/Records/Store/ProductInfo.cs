using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>What the platform's store says of a product for real money.</summary>
public sealed class ProductInfo
{
    [JsonProperty("id")] public string id { get; set; } = "";
    [JsonProperty("product_locTitle")] public string locTitle { get; set; } = "";
    [JsonProperty("product_locDesc")] public string locDesc { get; set; } = "";

    /// <summary>The formatted price.</summary>
    [JsonProperty("product_price")] public string price { get; set; } = "";

    [JsonProperty("price")] public double price_val { get; set; }
    [JsonProperty("price_currency_code")] public string currency { get; set; } = "";
}
