namespace Brask.Client.Model;

/// <summary>Something that lies in the inventory.</summary>
public interface IInventoryItem : IConsumable
{
    InventoryCategory InventoryCategory { get; }

    /// <returns>The window that opens for it.</returns>
    string GetInventoryPopupPath();

    int GetSellValue();

    bool CanBeSold();

    bool IsAvailableInStore();
}
