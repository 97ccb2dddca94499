using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>What a purchase or claim gave.</summary>
public sealed class ProductDropWrapper
{
    [JsonProperty("drops")] public List<ProductDrop> Drops { get; set; } = [];
    [JsonProperty("tokens")] public ProductTokens? Tokens { get; set; }

    /// <summary>A Unix timestamp in seconds.</summary>
    [JsonProperty("next_claim")] public int SubscriptionNextClaimAt { get; set; }

    [JsonProperty("receipt_id")] public string receipt { get; set; } = "";
}
