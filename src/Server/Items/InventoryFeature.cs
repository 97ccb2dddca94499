/*
 * Lists a player's items, sells them for soft currency, and spends potions on heroes who rest in
 * the tower. Both ways of spending check the request first and pay only then.
 */
namespace Brask.Server;

/// <summary>Lists and sells items.</summary>
public sealed class InventoryFeature : ServerFeature
{
    public override void MapRoutes(Routes routes)
    {
        routes.Add("/inventory", (PlayerCall call) => call.Player.Inventory, storeAnswer: false);
        routes.Add("/inventory/sell", Sell);
        routes.Add("/inventory/potion/use", UsePotion);
    }

    // Only the tower keeps wounds after a battle, so that is where a potion wakes a hero.
    private static UsePotionResponse UsePotion(PlayerCall call, string potionId, string targetId)
    {
        var (hero, rests) = (call.Player.GetHero(targetId), new TowerRests(call.Player));
        var potion = call.Tables.RevivePotions.FindByPK(potionId) ?? throw Refusal.NotFound();
        // Comes before Pay, so that a refusal here costs no potion.
        Refusal.Unless(rests.IsResting(hero.ID), "ID_ERROR_NOT_RESTING");
        call.Player.Pay(potion.Id, 1);
        rests.SetHealth(hero, potion.HealthPercent);
        return new() { Inventory = call.Player.Inventory };
    }

    private static void Sell(PlayerCall call, string itemId, int qty)
    {
        var item = call.Tables.Items.FindByPK(itemId) ?? throw Refusal.NotFound();
        if (qty < 1)
            throw Refusal.BadRequest();
        Refusal.Unless(item.SellValue > 0, "ID_ERROR_ITEM_NOT_FOR_SALE");
        call.Player.Pay(item.ID, qty);
        // Multiplied as long, since int would overflow: 3 items at 1,000,000,000 each bring
        // 2,147,483,647, the most that fits.
        call.Player.Grant(ItemKeys.Soft, (int)Math.Min((long)item.SellValue * qty, int.MaxValue));
    }
}
