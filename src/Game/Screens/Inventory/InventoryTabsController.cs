using Brask.Client;

namespace Brask.Sarvik.UI;

/// <summary>The inventory's pages and the cards on them.</summary>
public static class InventoryTabsController
{
    /// <summary>The card of an item, wherever items are shown.</summary>
    public interface IConsumableCard
    {
        /// <param name="onClick">Receives the item. If null, the card isn't clickable.</param>
        void SetItem(IConsumable item, Action<IConsumable?>? onClick);

        void SetSelected(bool isSelected);

        void SetDisabledOverlay(bool isDisabled);
    }
}
