/*
 * Splits reward drops by type and passes each group to its keeper: items to the inventory and the
 * store's token counts, heroes to MercenaryManager, talismans to TalismanManager.
 * UpdateClientWithDrops does this work, and the other two public methods reach it after taking the
 * item drops out. One notification at the end covers items and talismans, but not heroes.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;

namespace Brask.Sarvik.Managers;

// Hands reward drops to the managers that own them.
public sealed partial class InventoryManager
{
    /// <summary>Adds items, heroes and talismans. Currencies, experience and energy arrive with the statistics instead.</summary>
    /// <param name="actionSource">Where the drops came from; not used.</param>
    public static void UpdateClientWithDrops(IEnumerable<IConsumable>? drops, string actionSource)
    {
        // A lookup yields an empty sequence for a type that has no drops, so the lines below need
        // no check for missing groups.
        var byType = (drops ?? []).ToLookup(drop => drop.ConsumableType());
        var talismans = CollectPayloads(byType[Consumables.Types.TALISMAN], payload => payload.Talisman, "Invalid talisman drop: ");
        var heroes = CollectPayloads(byType[Consumables.Types.MERCENARY], payload => payload.Mercenary, "Invalid mercenary drop: ");
        var items = byType[Consumables.Types.RECIPE];
        // Sums drops that share an id: two drops of the same item with 2 and 3 become one entry of
        // 5.
        var counts = items.GroupBy(drop => drop.GetID()).ToDictionary(same => same.Key, same => same.Sum(drop => drop.GetQuantity()));

        if (counts.Count > 0)
        {
            // These counts are added to what is held, unlike the totals that UpdateInventory
            // takes.
            ServiceLocator.Require<InventoryManager>().UpdateInventoryRecipes(counts, addNew: true);
            ServiceLocator.Require<IStoreManager>().IncrementProductInventoryTokens(counts);
        }

        if (heroes.Count > 0)
            ServiceLocator.Require<MercenaryManager>().UpdateMercenaries(heroes);
        if (talismans.Count > 0)
            ServiceLocator.Require<TalismanManager>().UpdateTalismans(talismans);
        if (talismans.Count > 0 || items.Any(drop => drop.GetQuantity() > 0))
            CurrencyNotifier.AddInventoryNotification(
            [
                .. talismans.Select(talisman => new CurrencyNotifier.NewItem(talisman.GetLocalizedName())),
                .. counts.Where(item => item.Value > 0).Select(item => NameGain(item.Key, item.Value)),
            ]);
    }

    /// <summary>For the drops of an answer whose envelope has already brought their items.</summary>
    /// <returns>The drops that are not items.</returns>
    public static List<ProductDrop> UpdateClientWithoutItems(IEnumerable<ProductDrop> drops, string actionSource)
    {
        // Item drops must go, because their quantities are already in the inventory and would be
        // added a second time. The list is built once, as it is both passed on and returned.
        List<ProductDrop> others = [.. drops.Where(drop => drop.ConsumableType() != Consumables.Types.RECIPE)];
        UpdateClientWithDrops(others, actionSource);
        return others;
    }

    /// <inheritdoc cref="UpdateClientWithoutItems"/>
    public static List<ProductDrop> UpdateClientWithPurchases(IEnumerable<ProductDropWrapper?>? purchases, bool usedFreeTokens) =>
        UpdateClientWithoutItems((purchases ?? []).SelectMany(purchase => purchase?.Drops ?? []), usedFreeTokens ? "product_buy_free" : "product_buy");

    private static List<T> CollectPayloads<T>(IEnumerable<IConsumable> drops, Func<ProductDropPayload, T?> getRecord, string missingMessage) where T : class
    {
        var records = new List<T>();
        foreach (var drop in drops)
        {
            // A drop without a payload, or whose payload lacks the wanted record, is logged and
            // skipped, so the remaining ones still arrive.
            if (drop is ProductDrop { Payload: { } payload } && getRecord(payload) is { } record)
                records.Add(record);
            else
                LogManager.LogError(missingMessage + drop.GetID());
        }

        return records;
    }
}
