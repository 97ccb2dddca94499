namespace Brask.Client.Model;

/// <summary>An entry of the inventory.</summary>
public interface IInventoryItem : IConsumable
{
    InventoryCategory InventoryCategory { get; }

    /// <returns>The window that opens for it.</returns>
    string GetInventoryPopupPath();

    int GetSellValue();

    bool CanBeSold();

    bool IsAvailableInStore();
}
