namespace Brask.Server;

/// <summary>Listing and selling items.</summary>
public sealed class InventoryFeature : ServerFeature
{
    public override void MapRoutes(Routes routes)
    {
        routes.Add("/inventory", (PlayerCall call) => call.Player.Inventory, storeAnswer: false);
        routes.Add("/inventory/sell", Sell);
    }

    private static void Sell(PlayerCall call, string itemId, int qty)
    {
        var item = call.Tables.Items.FindByPK(itemId) ?? throw Refusal.NotFound();
        if (qty < 1)
            throw Refusal.BadRequest();
        Refusal.Unless(item.SellValue > 0, "ID_ERROR_ITEM_NOT_FOR_SALE");
        call.Player.Pay(item.ID, qty);
        call.Player.Grant(ItemKeys.Soft, (int)Math.Min((long)item.SellValue * qty, int.MaxValue));
    }
}
