using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A product with this player's state.</summary>
public sealed class UserProduct
{
    [JsonProperty("productTokens")] public ProductTokens? Tokens { get; set; }

    /// <summary>A Unix timestamp in seconds.</summary>
    [JsonProperty("refresh")] public double RefreshAt { get; set; }

    [JsonProperty("p_count")] public int PurchasedCount { get; set; }
    public Product? Product { get; set; }

    public UserProduct Clone() => new()
    {
        Tokens = Tokens,
        RefreshAt = RefreshAt,
        PurchasedCount = PurchasedCount,
        Product = Product?.Clone(),
    };
}
