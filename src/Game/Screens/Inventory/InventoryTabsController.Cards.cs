using Brask.Client;
using Brask.Client.Model;

namespace Brask.Sarvik.UI;

public sealed partial class InventoryTabsController
{
    /// <summary>The card of an item, wherever items are shown.</summary>
    public interface IConsumableCard
    {
        /// <param name="onClick">Receives the item. If null, the card isn't clickable.</param>
        void SetItem(IConsumable item, Action<IConsumable?>? onClick);

        void SetSelected(bool isSelected);

        void SetDisabledOverlay(bool isDisabled);
    }

    /// <summary>A popup that the inventory opens for an item.</summary>
    public interface IInventoryItemInfoPopup
    {
        /// <param name="onSell">Receives the item and how many of it the player sells.</param>
        void SetItem(IInventoryItem item, Action<IInventoryItem, int>? onSell);
    }
}
