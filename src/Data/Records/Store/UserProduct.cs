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

    /// <summary>Whether the player has bought all that he may have for now. A limit that counts anew ends by itself.</summary>
    public bool IsSoldOut() => Product is { } product && (RefreshAt <= 0 || RecordContext.Current.Now < RefreshAt)
        && (product.OneTimeOnly ? PurchasedCount > 0 : product.RestrictionType != ProductLimitType.NONE && PurchasedCount >= product.RestrictionQuantity);

    public UserProduct Clone() => new()
    {
        Tokens = Tokens,
        RefreshAt = RefreshAt,
        PurchasedCount = PurchasedCount,
        Product = Product?.Clone(),
    };
}
