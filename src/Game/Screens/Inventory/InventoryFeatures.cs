/*
 * Maps items and categories to features of the game. An InventoryItem takes them by name from its
 * item data, while other items have fixed ones; categories are mapped by switches that fall back
 * to the Store.
 */
using static Brask.Sarvik.UI.SarvikFeatureNavigation;

namespace Brask.Client.Model;

/// <summary>The features in which an item is found and used.</summary>
public static class InventoryFeatures
{
    extension(IInventoryItem item)
    {
        public Feature GetGetFromFeature() =>
            item is InventoryItem stack ? GetFeatureFromString(stack.getItemData()?.GetFrom ?? "") : Feature.Campaign;

        public Feature GetUseAtFeature() =>
            item is InventoryItem stack ? GetFeatureFromString(stack.getItemData()?.UseAt ?? "") : Feature.MercenaryCollection;
    }

    /// <summary>
    /// These become static members of InventoryHelper and are called as
    /// InventoryHelper.GetFeatureToLootInventoryCategory.
    /// </summary>
    extension(InventoryHelper)
    {
        public static Feature GetFeatureToLootInventoryCategory(InventoryCategory category) => category switch
        {
            InventoryCategory.MATERIAL or InventoryCategory.SCROLL or InventoryCategory.TALISMAN => Feature.Campaign,
            _ => Feature.Store,
        };

        // Soulstones are the case to watch: they are found in the Store but used in Gacha.
        public static Feature GetFeatureToUseInventoryCategory(InventoryCategory category) => category switch
        {
            InventoryCategory.MATERIAL or InventoryCategory.SCROLL or InventoryCategory.TALISMAN => Feature.MercenaryCollection,
            InventoryCategory.SOULSTONE => Feature.Gacha,
            _ => Feature.Store,
        };
    }
}
