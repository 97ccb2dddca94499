/*
 * Carries the display settings of a product: its tile, template names, texts, drop rates and
 * preview heroes. Product.Clone copies it through Clone.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>How a product is shown.</summary>
public sealed class ProductPayload
{
    [JsonProperty("view")] public ProductView? ProductView { get; set; }
    [JsonProperty("extra_desc")] public string ExtraDesc { get; set; } = "";
    [JsonProperty("gem_prefab")] public string GemTemplate { get; set; } = "";
    [JsonProperty("icon_prefab")] public string IconTemplate { get; set; } = "";
    [JsonProperty("mercenary_prefab")] public string MercenaryTemplate { get; set; } = "";

    /// <summary>How many are bought with one touch.</summary>
    [JsonProperty("multi_buy_count")] public int MultiBuyCount { get; set; }

    /// <summary>The price is to watch a video.</summary>
    [JsonProperty("is_video_ad")] public bool IsVideoAd { get; set; }

    [JsonProperty("hide_skip_button")] public bool HideSkipButton { get; set; }
    [JsonProperty("drop_rates")] public List<string> DropRates { get; set; } = [];
    [JsonProperty("preview_mercs")] public List<UserMercenary> PreviewMercs { get; set; } = [];

    /// <summary>
    /// A shallow copy: ProductView, DropRates and PreviewMercs are the same objects in both
    /// payloads, so adding to a list in one changes the other. Replacing a property affects only
    /// one of them.
    /// </summary>
    public ProductPayload Clone() => (ProductPayload)MemberwiseClone();
}
