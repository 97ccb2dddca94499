/*
 * Keeps the player's item stacks in one Inventory object, which is taken over from the first
 * answer and then changed in place. Complete inventories, from a fetch, a sale, crafting or a
 * potion, pass through UpdateInventory, where MergeItems sets the new totals and announces gains.
 * Reward drops come through UpdateInventoryRecipes instead, which adds counts to the stacks. Both
 * paths end by broadcasting ON_INVENTORY_UPDATED.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;

namespace Brask.Sarvik.Managers;

/// <summary>The player's item stacks, which the data calls recipes. Every answer that changes them carries the whole inventory.</summary>
public sealed partial class InventoryManager
{
    /// <summary>Null until the first one has arrived.</summary>
    public Inventory? Inventory { get; private set; }

    /// <summary>
    /// Before the first inventory this is a new empty list on each call: fine for reading, but
    /// anything added to it is lost.
    /// </summary>
    private List<InventoryItem> Items => Inventory?.Recipes ?? [];

    private static UserInventoryService Service => ServiceLocator.Require<UserInventoryService>();

    public int GetQuantity(string id) => Items.Find(item => item.ID == id)?.Quantity ?? 0;

    /// <returns>The quantity of the first item whose id begins with the text.</returns>
    public int GetAnyQuantity(string id) => Items.Find(item => item.ID.StartsWith(id, StringComparison.Ordinal))?.Quantity ?? 0;

    /// <summary>
    /// Without game data the lookup gives null for each item, so the result is empty.
    /// </summary>
    public List<InventoryItem> GetScrollItems() => Items.FindAll(item => RecordContext.Current.Gamedata?.EnchantmentScrolls.FindByPK(item.ID) != null);

    public List<IInventoryItem> GetItemsOfCategory(InventoryCategory category) => GetItemsOfCategories([category]);

    public List<IInventoryItem> GetItemsOfCategories(List<InventoryCategory> categories) => Inventory?.GetItemsOfCategories(categories) ?? [];

    /// <summary>Merges a complete inventory in place. Null is ignored.</summary>
    public void UpdateInventory(Inventory? inventory)
    {
        if (inventory == null)
            return;
        // The first inventory is adopted whole, so the check below skips the merge and nothing is
        // announced as a gain.
        Inventory ??= inventory;
        if (Inventory != inventory)
        {
            MergeItems(inventory.Recipes);
            Inventory.Tokens = inventory.Tokens;
        }

        // Must follow the merge, because CountItems reads the stacks as they are now.
        ServiceLocator.Require<IStoreManager>().UpdateProductInventoryTokens(CountItems());
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_INVENTORY_UPDATED);
    }

    /// <summary>Adds counts to the held items.</summary>
    /// <param name="addNew">Also adds items that the player doesn't have yet.</param>
    public void UpdateInventoryRecipes(Dictionary<string, int> updatedRecipes, bool addNew)
    {
        foreach (var (id, count) in updatedRecipes)
        {
            if (Items.Find(item => item.ID == id) is { } held)
                held.Quantity += count;
            else if (addNew)
                Inventory?.Recipes.Add(new() { ID = id, Quantity = count });
        }

        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_INVENTORY_UPDATED);
    }

    /// <summary>
    /// The callback gets the held Inventory, not the received object, since a merge leaves the
    /// latter unused. After a failure that is the earlier inventory, or null if there was none.
    /// </summary>
    public void GetInventory(Action<ResponseError?, Inventory?>? callback) => Service.GetInventory(ManagerRequests.Completion<Inventory>("Error getting inventory", UpdateInventory, (error, _) => callback.Complete(error, Inventory)));

    public void SellItem(string itemId, int quantity, Action<ResponseError?>? callback) =>
        Service.SellItem(itemId, quantity, (error, inventory) => Apply(error, inventory, callback));

    public void CraftGem(string gemId, int quantity, Action<ResponseError?>? callback) =>
        Service.CraftGem(gemId, quantity, (error, inventory) => Apply(error, inventory, callback));

    public void UsePotion(string potionId, string targetId, Action<ResponseError?>? callback) =>
        Service.UsePotion(potionId, targetId, (error, reply) => Apply(error, reply?.Inventory, callback));

    /// <returns>The quantity of each held item, by id.</returns>
    internal Dictionary<string, int> CountItems() => Items.ToDictionary(item => item.ID, item => item.Quantity);

    /// <summary>
    /// Stores before calling back, so the callback sees the new stacks. An answer without an
    /// inventory changes nothing and only its error is passed on.
    /// </summary>
    private void Apply(ResponseError? error, Inventory? inventory, Action<ResponseError?>? callback)
    {
        UpdateInventory(inventory);
        callback?.Invoke(error);
    }

    private void MergeItems(List<InventoryItem> received)
    {
        // Starts with each held stack and loses those that the answer names; what remains is no
        // longer owned. Held ids must be unique, or ToDictionary throws.
        var unlisted = Items.ToDictionary(item => item.ID);
        List<CurrencyNotifier.NewItem> gains = [];
        // Only the first entry of an id counts. A second would no longer be found in the
        // dictionary and would be added as another stack.
        foreach (var item in received.DistinctBy(item => item.ID))
        {
            bool isHeld = unlisted.Remove(item.ID, out var held);
            // Received quantities are totals: 3 held and 5 received is a gain of 2, while a new
            // item with 4 gains 4.
            int gain = item.Quantity - (held?.Quantity ?? 0);
            if (!isHeld || gain > 0)
                gains.Add(NameGain(item.ID, gain));
            if (isHeld)
                held!.Quantity = item.Quantity;
            else
                Items.Add(item);
        }

        // Loops over the dictionary rather than Items, which therefore can be shortened on the
        // way.
        foreach (var item in unlisted.Values)
        {
            // A screen may still hold the stack.
            item.Quantity = 0;
            Items.Remove(item);
        }

        if (gains.Count > 0)
            CurrencyNotifier.AddInventoryNotification(gains);
    }

    private static CurrencyNotifier.NewItem NameGain(string itemId, int quantity)
    {
        // An item missing from the game data is shown by its id.
        string name = Texts.Localize(RecordContext.Current.Gamedata?.Items.FindByPK(itemId)?.GetLocalizedName() ?? itemId);
        return new(quantity > 1 ? $"{name} ×{quantity}" : name, itemId);
    }
}
