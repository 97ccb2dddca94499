/*
 * Checks how InventoryManager keeps the player's items in step with the server after sales,
 * refused sales and drops. Sales go through Call or Refused, which hand the request its callback,
 * while drops are applied directly by a static method. The assertions then read the held items and
 * the balance in Stat.
 */
using Brask.Client.Model;
using Brask.Sarvik.Managers;

namespace Brask.Tests.Heroes;

public sealed class InventoryManagerTests : OnlineTest
{
    private const string Potion = "item_potion_small";

    private static InventoryManager Items => Get<InventoryManager>();

    [Fact]
    public void A_stack_that_is_sold_out_reads_zero_and_leaves_the_list()
    {
        var held = Items.Inventory!.Recipes.Single(item => item.ID == Potion);

        Call(done => Items.SellItem(Potion, 2, done));

        // Two potions bring 100 coins on top of 1000. The item was taken from the list before the
        // sale, so its zero also shows that the held object itself is updated.
        Assert.Equal((0, 1100), (held.Quantity, Stat.SoftCurrency));
        Assert.DoesNotContain(held, Call<Inventory>(Items.GetInventory).Recipes);
    }

    [Fact]
    public void Bad_sales_and_an_answer_without_inventory_change_nothing()
    {
        foreach (var (id, quantity) in new[] { (Potion, 3), (Potion, -1), (Potion, int.MaxValue), ("item_lamp_oil", 1), ("sc", 1), ("unknown", 1) })
            Refused(done => Items.SellItem(id, quantity, done));
        // This handler answers without filling in an inventory, so the next sale succeeds as a
        // call but must leave the two potions alone.
        Server.Routes.Replace("/inventory/sell", (Brask.Server.PlayerCall _) => { });
        Call(done => Items.SellItem(Potion, 1, done));

        Assert.Equal((2, 1000), (Items.GetQuantity(Potion), Stat.SoftCurrency));
    }

    [Fact]
    public void Drops_sum_repeated_items_and_skip_a_hero_without_payload()
    {
        ProductDrop[] drops =
        [
            new() { Type = "RECIPE", Key = "awaken_star", Quantity = 2 },
            new() { Type = "MERCENARY", Key = "empty" },
            new() { Type = "RECIPE", Key = "awaken_star", Quantity = 3 },
            new() { Type = "TALISMAN", Payload = new() { Talisman = new() { Id = "new" } } },
        ];

        InventoryManager.UpdateClientWithDrops(drops, "test");

        // The second drop has no payload. It is reported once and passed over, and the talisman
        // behind it still arrives.
        Assert.Contains("Invalid mercenary drop: empty", Assert.Single(Errors));
        Assert.Equal(5, Items.GetQuantity("awaken_star"));
        Assert.NotNull(Get<TalismanManager>().GetTalismanById("new"));
    }
}
