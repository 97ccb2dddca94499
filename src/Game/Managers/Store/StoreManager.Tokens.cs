/*
 * Keeps the token counts of products in step with the player's items and shows or removes the
 * summon badges accordingly. Item counts arrive by recipe, either as gains to add or as new
 * totals. RecountGachaTokens rebuilds everything from the whole inventory when the store has
 * changed.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Pellam.Managers;

// Items that pay for products, and the badges of the summons that they make possible.
public sealed partial class StoreManager
{
    private static InventoryManager Items => ServiceLocator.Require<InventoryManager>();

    public void IncrementProductInventoryTokens(Dictionary<string, int>? recipesCount) => UpdateTokens(recipesCount, add: true);

    public void UpdateProductInventoryTokens(Dictionary<string, int>? recipesCount) => UpdateTokens(recipesCount, add: false);

    private static void SetGachaBadge(Product product, bool isShown)
    {
        if (product.Category != ProductCategories.GACHA)
            return;
        if (isShown)
            NotificationsManager.Instance.StoreNewNotification(NotificationType.GACHA, product.ID, null);
        else
            NotificationsManager.Instance.RemoveNotification(NotificationType.GACHA, product.ID);
    }

    private void RecountGachaTokens()
    {
        if (Items.Inventory == null)
            return;
        // Cleared first, because UpdateTokens visits only listed products. The badge of a summon
        // that has left the store would otherwise stay.
        NotificationsManager.Instance.RemoveAllNotifications(NotificationType.GACHA);
        UpdateTokens(Items.CountItems(), add: false);
    }

    private void UpdateTokens(Dictionary<string, int>? recipesCount, bool add)
    {
        if (recipesCount is not { Count: > 0 })
            return;
        foreach (var owned in Products)
        {
            if (owned.Product is not { } product)
                continue;
            // A product whose recipe is not among the counts keeps its tokens.
            if (recipesCount.TryGetValue(product.RecipeName, out int count))
            {
                owned.Tokens ??= new();
                // With 3 held and a count of 2, adding gives 5 and updating gives 2.
                owned.Tokens._inventory = count + (add ? owned.Tokens._inventory : 0);
                SetGachaBadge(product, owned.Tokens.Total > 0);
            }

            // Comes last: for a product with a recipe, the recipe decides.
            if (product.RecipeCosts.Count > 0)
                SetGachaBadge(product, product.HasRecipeItemsCost(1));
        }
    }
}
