/*
 * Joins an item id and the owned quantity with the item's row in the game data, which supplies the
 * texts, type, category, price and icon. Members read it through Row, which falls back to a blank
 * row, so they need no null checks; getItemData returns null instead for callers that must tell an
 * unknown item apart.
 */
using Brask.Client.Gamedata;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>How many the player has of an item. An item that the game data doesn't know has neither name nor value.</summary>
public sealed class InventoryItem : IInventoryItem
{
    /// <summary>
    /// Shared by all items without a row, so it must stay unmodified.
    /// </summary>
    private static readonly ItemData unknown = new();

    private ItemData? itemData;

    [JsonProperty("id")] public string ID { get; set; } = "";
    [JsonProperty("qty")] public int Quantity { get; set; }

    [JsonIgnore] public InventoryCategory InventoryCategory => InventoryHelper.ParseCategory(Row.Category);

    private ItemData Row => getItemData() ?? unknown;

    public ItemData? getItemData()
    {
        // Looks the row up again when ID has changed. A failed lookup leaves null, which differs
        // from the ID too, so the next call retries and finds the row once the game data is there.
        if (itemData?.ID != ID)
            itemData = RecordContext.Current.Gamedata?.Items.FindByPK(ID);
        return itemData;
    }

    /// <summary>
    /// Only a talisman worth at least 1 opens the single-sell window; one with a value of 0 gets
    /// the general window.
    /// </summary>
    public string GetInventoryPopupPath() => GetSellValue() >= 1 && InventoryCategory == InventoryCategory.TALISMAN
        ? "Sarvik/8.0_Inventory/8.2_ItemSingleSellPopup"
        : "Sarvik/8.0_Inventory/8.1_InventoryItemInfoPopup";

    public int GetSellValue() => Row.SellValue;

    public bool CanBeSold() => GetSellValue() > 0;

    public bool IsAvailableInStore() => !Row.HideInStore;

    public string GetID() => ID;

    public Consumables.Types ConsumableType() => Consumables.ParseType(Row.Type);

    public string GetIcon(bool fullPath) => Row.GetIcon(fullPath);

    public int GetQuantity() => Quantity;

    public string GetLocalizedName() => RecordContext.Current.Localize(Row.FriendlyName);

    public string GetLocalizedDescription() => RecordContext.Current.Localize(Row.Description);

    /// <returns>The text id.</returns>
    public string GetLocalizedCardText() => Row.CardText;

    public string GetCardPath(bool fullPath) => fullPath ? $"Sarvik/Cards/{Row.CardPath}" : Row.CardPath;

    /// <summary>The hero whose card shows the item.</summary>
    public string GetRefId() => Row.RefId;

    /// <returns>A row of the item table, not another stack.</returns>
    public ItemData Clone() => new()
    {
        ID = ID,
        Quantity = Quantity,
        FriendlyName = Row.FriendlyName,
        Description = Row.Description,
        Type = Row.Type,
        ItemId = Row.ItemId,
        Icon = Row.Icon,
        SellValue = Row.SellValue,
    };
}
