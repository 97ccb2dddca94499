using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>How a piece of news is shown and where it leads.</summary>
public sealed class NewsDataPayload
{
    [JsonProperty("pin_priority")] public int PinPriority { get; set; }
    [JsonProperty("buttons")] public Dictionary<string, string> Buttons { get; set; } = [];
    [JsonProperty("timer")] public long Timer { get; set; }
    [JsonProperty("ad_layout")] public string VisualAdLayout { get; set; } = "";
    [JsonProperty("product")] public string ProductId { get; set; } = "";
    [JsonProperty("cell_link")] public string CellLink { get; set; } = "";
    [JsonProperty("show_on_startup")] public bool ShowOnStartup { get; set; }
    [JsonProperty("button_state_override")] public Dictionary<string, string> ButtonStateOverride { get; set; } = [];
    [JsonProperty("news_popup_prefab")] public string NewsPopupTemplate { get; set; } = "";

    /// <summary>Seconds until it may show again.</summary>
    [JsonProperty("client_cooldown")] public float ClientCooldown { get; set; }

    [JsonProperty("image_is_localized")] public bool IsImageLocalized { get; set; }
    [JsonProperty("is_repeatable")] public bool IsRepeatable { get; set; }

    /// <summary>The id of the player's hero whom it is about; empty for none.</summary>
    [JsonProperty("hero")] public string HeroId { get; set; } = "";

    [JsonProperty("priority")] public int Priority { get; set; }
}
