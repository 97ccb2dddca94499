using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A product as this player finds it.</summary>
public sealed class UserProduct
{
    [JsonProperty("productTokens")] public ProductTokens? Tokens { get; set; }

    /// <summary>Seconds since 1970-01-01 UTC.</summary>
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
