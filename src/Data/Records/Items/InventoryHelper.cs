namespace Brask.Client.Model;

/// <summary>The rules of the inventory's categories.</summary>
public static class InventoryHelper
{
    public static bool CanCategoryStack(InventoryCategory category) => category != InventoryCategory.TALISMAN;

    public static string GetLocIdForCategory(InventoryCategory category) => $"ID_ITEM_CATEGORY_{category}";

    /// <returns>NONE for a text that is no category's exact name.</returns>
    internal static InventoryCategory ParseCategory(string name) =>
        Enum.TryParse(name, out InventoryCategory category) ? category : InventoryCategory.NONE;
}
