using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>Tickets for a product, such as free draws.</summary>
public sealed class ProductTokens
{
    [JsonProperty("inventory")] public int _inventory { get; set; }
    [JsonProperty("c")] public int _count { get; set; }

    /// <summary>A Unix timestamp in seconds.</summary>
    [JsonProperty("e_at")] public long ExpiresAt { get; set; }

    [JsonProperty("max")] public int MaxFreeTokens { get; set; }
    [JsonProperty("used_count")] public int TotalUsedCount { get; set; }

    [JsonIgnore] public int Total => _inventory + _count;
}
