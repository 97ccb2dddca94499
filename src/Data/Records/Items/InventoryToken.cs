using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A ticket, such as for free draws.</summary>
public sealed class InventoryToken
{
    [JsonProperty("id")] public string Id { get; set; } = "";

    /// <summary>A Unix timestamp in seconds.</summary>
    [JsonProperty("e_at")] public int ExpiresAt { get; set; }

    /// <summary>What it is good for, such as a product.</summary>
    [JsonProperty("ref_id")] public string ReferenceId { get; set; } = "";

    [JsonProperty("used_count")] public int TotalUsedCount { get; set; }
}
