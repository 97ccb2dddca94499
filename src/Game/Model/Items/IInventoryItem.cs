using Brask.Sarvik.UI;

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

    /// <summary>Where more of it is found.</summary>
    SarvikFeatureNavigation.Feature GetGetFromFeature();

    SarvikFeatureNavigation.Feature GetUseAtFeature();
}
