/*
 * Gives a gift's key and quantity the IConsumable interface by passing most questions to the item
 * found for the key. An unknown key yields the type NONE and empty strings.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>An item of a gift.</summary>
public sealed class GiftItem : IConsumable
{
    [JsonProperty("k")] public string Key { get; set; } = "";
    [JsonProperty("v")] public int Quantity { get; set; }

    /// <summary>
    /// Looked up at each access. The JSON holds no type, so even ConsumableType depends on this.
    /// </summary>
    private InventoryItem? Item => Consumables.FindItemByKey(Key, -1);

    public string GetID() => Key;

    public Consumables.Types ConsumableType() => Item?.ConsumableType() ?? Consumables.Types.NONE;

    public string GetIcon(bool fullPath) => Item?.GetIcon(fullPath) ?? "";

    public int GetQuantity() => Quantity;

    public string GetLocalizedName() => Item?.GetLocalizedName() ?? "";

    public string GetLocalizedDescription() => Item?.GetLocalizedDescription() ?? "";

    public string GetLocalizedCardText() => Item?.GetLocalizedCardText() ?? "";

    public string GetCardPath(bool fullPath) => Item?.GetCardPath(fullPath) ?? "";
}
