/*
 * Gathers the player's items from the managers, keeps each category's list until ClearCachedItems,
 * and sends sales to the manager in charge. Both ways to sell check the items first and report
 * false without a request if the check fails; otherwise they go through Sell, which holds a
 * loading view, empties the cache and then reports. The owner clears the cache itself when items
 * change for another reason.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;

namespace Brask.Pellam.UI;

/// <summary>The player's things by category, and their sale.</summary>
public sealed class InventoryController
{
    private readonly Dictionary<InventoryCategory, List<IInventoryItem>> cache = [];

    private static InventoryManager Inventory => ServiceLocator.Require<InventoryManager>();

    private static TalismanManager Talismans => ServiceLocator.Require<TalismanManager>();

    public List<IInventoryItem> GetItemsForCategory(InventoryCategory category)
    {
        if (!cache.TryGetValue(category, out var items))
        {
            cache[category] = items = category switch
            {
                InventoryCategory.CURRENCY => GetCurrencies(),
                InventoryCategory.TALISMAN => Talismans.GetAllTalismansAsInventoryItem(),
                _ => Inventory.GetItemsOfCategory(category),
            };
        }
        // This is the cached list itself, so a change to it would last until the cache is cleared.
        // GetItemsForCategories joins the lists into a new one.
        return items;
    }

    public List<IInventoryItem> GetItemsForCategories(List<InventoryCategory> categories) => [.. categories.SelectMany(GetItemsForCategory)];

    public static List<IInventoryItem> GetCurrencies() => GameCurrency.GetCurrenciesAsInventoryItem();

    /// <returns>Null for a category without a limit.</returns>
    public StatInfo? GetInventoryCap(InventoryCategory category) =>
        category == InventoryCategory.TALISMAN ? ServiceLocator.Require<IUserStatProvider>().UserStat?.TalismanInfo : null;

    public void ClearCachedItems() => cache.Clear();

    /// <param name="onComplete">Receives whether it was sold.</param>
    public void SellItem(IInventoryItem item, int quantity, Action<bool> onComplete)
    {
        // An item filed under talismans must be a Talisman, as that sale needs its Id; otherwise
        // it would be sold as a stack. For a talisman the quantity isn't used.
        if (!item.CanBeSold() || (item.InventoryCategory == InventoryCategory.TALISMAN && item is not Talisman))
            onComplete(false);
        else if (item is Talisman talisman)
            Sell(done => Talismans.SellTalismans([talisman.Id], done), onComplete);
        else
            Sell(done => Inventory.SellItem(item.GetID(), quantity, done), onComplete);
    }

    /// <summary>Sells all of them, or none if one can't be sold.</summary>
    public void SellMultipleTalismans(List<IInventoryItem> items, Action<bool> onComplete)
    {
        // TrueForAll stops at the first item that fails, so one error is logged at most, and the
        // casts to Talisman can't fail.
        if (items.TrueForAll(CanSellTalisman))
            Sell(done => Talismans.SellTalismans(items.ConvertAll(item => ((Talisman)item).Id), done), onComplete);
        else
            onComplete(false);
    }

    private static bool CanSellTalisman(IInventoryItem item)
    {
        if (item is not Talisman)
            LogManager.LogError("[InventoryController.SellMultipleTalismans] Trying to sell an item that's not a Talisman", LogChannel.GENERAL);
        else if (!item.CanBeSold())
            LogManager.LogError("[InventoryController.SellMultipleTalismans] Trying to sell a Talisman that can't be sold", LogChannel.GENERAL);
        else
            return true;
        return false;
    }

    private void Sell(Action<Action<ResponseError?>> call, Action<bool> onComplete)
    {
        var loading = WindowsManager.HoldLoading(LoadingViewType.UI);
        call(error =>
        {
            loading.Dispose();
            // The cache is emptied before onComplete, which may read the items again at once and
            // would get the old lists. This happens after a failed sale too.
            ClearCachedItems();
            onComplete(error == null);
        });
    }
}
