using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A kind of stackable goods: currency, material, scroll, potion.</summary>
public sealed record ItemData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("fid")] public string FriendlyName { get; init; } = "";
    [JsonProperty("did")] public string Description { get; init; } = "";

    /// <summary>A name of the consumable types.</summary>
    [JsonProperty("type")] public string Type { get; init; } = "";

    /// <summary>A name of the inventory categories.</summary>
    [JsonProperty("i_cat")] public string Category { get; init; } = "";

    [JsonProperty("get_from")] public string GetFrom { get; init; } = "";
    [JsonProperty("use_at")] public string UseAt { get; init; } = "";
    [JsonProperty("rarity")] public int Rarity { get; init; }
    [JsonProperty("item_id")] public string ItemId { get; init; } = "";

    /// <summary>The hero whose card shows the item.</summary>
    [JsonProperty("ref_id")] public string RefId { get; init; } = "";

    [JsonProperty("qty")] public int Quantity { get; init; }
    [JsonProperty("amt")] public int Amount { get; init; }
    [JsonProperty("sell_value")] public int SellValue { get; init; }
    [JsonProperty("icon")] public string Icon { get; init; } = "";
    [JsonProperty("i_icon")] public string InlineIcon { get; init; } = "";
    [JsonProperty("hide_in_store")] public bool HideInStore { get; init; }

    /// <summary>Left out of the battle's revive potions.</summary>
    [JsonProperty("is_hidden")] public bool IsHidden { get; init; }

    [JsonProperty("card_txt")] public string CardText { get; init; } = "";
    [JsonProperty("card_path")] public string CardPath { get; init; } = "";

    public string GetIcon(bool fullPath) => fullPath && Icon != "" ? $"Sarvik/CommonIcons/{Icon}" : Icon;

    /// <returns>The text id.</returns>
    public string GetLocalizedName() => FriendlyName;

    /// <returns>The text id.</returns>
    public string GetLocalizedDescription() => Description;

    /// <returns>The text id.</returns>
    public string GetLocalizedCardText() => CardText;
}
