/*
 * Describes one product of the catalog: its ids, texts, icon, category and contents.
 * CatalogWrapper finds it by ProductId, which is a separate column from ID.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Client.Gamedata;

public sealed record CatalogData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("product_id")] public string ProductId { get; init; } = "";
    [JsonProperty("orig_prod")] public string OriginalProduct { get; init; } = "";
    [JsonProperty("ec_id")] public string ECId { get; init; } = "";
    [JsonProperty("product_desc")] public string ProductDesc { get; init; } = "";
    [JsonProperty("icon")] public string Icon { get; init; } = "";
    [JsonProperty("category")] public string Category { get; init; } = "";
    [JsonProperty("box_name")] public string FriendlyName { get; init; } = "";
    [JsonProperty("box_desc")] public string FriendlyDesc { get; init; } = "";
    [JsonProperty("growth")] public string Growth { get; init; } = "";
    /// <summary>
    /// Kept as a raw token, so its shape isn't checked on reading. Null when the key is absent.
    /// </summary>
    [JsonProperty("product_contents")] public JToken? ProductContents { get; init; }
}
