/*
 * Reads the player's inventory and sends the changes to it: selling items, crafting gems and using
 * potions. All three changes are marked as meant once, the sale with MeantOnce on a request built
 * by hand and the other two with once: true on the shared helper.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

public sealed class UserInventoryService : BaseService
{
    public void GetInventory(Action<ResponseError?, Inventory?>? callback) => DefaultGetHelper("/inventory", callback);

    /// <summary>Unlike the others, this answer has the inventory in the envelope instead of the result.</summary>
    public void SellItem(string itemId, int quantity, Action<ResponseError?, Inventory?>? callback) => Client
        .At("/inventory/sell")
        .Body(new SellItemRequest { item_id = itemId, qty = quantity })
        .MeantOnce()
        .Post<BaseResponseWrapper>((error, response) => callback?.Invoke(error, response?.Inventory));

    public void CraftGem(string gemId, int quantity, Action<ResponseError?, Inventory?>? callback) =>
        DefaultPostHelper("/inventory/gem/craft", new CraftGemRequest { gem_id = gemId, qty = quantity }, callback, once: true);

    /// <summary>
    /// Gives a UsePotionResponse, not an Inventory, so its callback can't be shared with the other
    /// calls.
    /// </summary>
    public void UsePotion(string potionId, string targetId, Action<ResponseError?, UsePotionResponse?>? callback) =>
        DefaultPostHelper("/inventory/potion/use", new UsePotionRequest { potion_id = potionId, target_id = targetId }, callback, once: true);
}
