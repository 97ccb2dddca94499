using Brask.Client;

namespace Brask.Sarvik.UI;

/// <summary>The inventory's pages and the cards on them.</summary>
public static class InventoryTabsController
{
    /// <summary>The card of an item, wherever items are shown.</summary>
    public interface IConsumableCard
    {
        /// <param name="onClick">Gets the item; nothing: the card can't be pressed.</param>
        void SetItem(IConsumable item, Action<IConsumable?>? onClick);

        void SetSelected(bool isSelected);

        void SetDisabledOverlay(bool isDisabled);
    }
}
