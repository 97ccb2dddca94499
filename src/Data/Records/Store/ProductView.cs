/*
 * Gathers the parts that make up a product's tile: tag, icons, background, texts and a
 * struck-through price. Single parts are null when the data leaves them out, whereas lists and
 * texts start empty.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The tile of a product.</summary>
public sealed class ProductView
{
    [JsonProperty("priority")] public int Priority { get; set; }
    [JsonProperty("tag")] public TagConfig? Tag { get; set; }
    [JsonProperty("icons")] public IconLayoutConfig? IconLayoutConfig { get; set; }
    [JsonProperty("special")] public SpecialConfig? SpecialConfig { get; set; }
    [JsonProperty("striked_price")] public PriceConfig? StrikedThroughPrice { get; set; }
    /// <summary>
    /// Separate from Product.FeaturedItems: these are images, not the drops that the buyer gets.
    /// </summary>
    [JsonProperty("featured_items")] public List<IconConfig> FeaturedItemConfigs { get; set; } = [];
    [JsonProperty("guild_items")] public List<IconConfig> GuildItemConfigs { get; set; } = [];
    [JsonProperty("contents_text")] public string ContentsText { get; set; } = "";
    [JsonProperty("bg")] public IconConfig? BackgroundIconConfig { get; set; }
    [JsonProperty("checkout_subheader")] public string CheckoutSubHeader { get; set; } = "";
}
