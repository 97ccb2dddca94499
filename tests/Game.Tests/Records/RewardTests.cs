/*
 * Checks how rewards, drops, inventory items and talismans are turned into what the player sees.
 * The records carry little more than a key and a quantity; names, icons, card paths and values are
 * looked up in the tables of the PlayedGame, so a key without a row is a case of its own in
 * several tests. The helpers Knight and Drop build the shortest records that such a lookup
 * accepts. Other tests cover merging: rewards and drops of one kind are added up, and a talisman
 * takes over the values of a newer one.
 */
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Sarvik.UI;

namespace Brask.Tests.Model;

public sealed class RewardTests : IDisposable
{
    /// <summary>
    /// Only gold has fid, icon and card_path, and only star has a sell value and a place of use.
    /// The ids "lost" and "ring" used below are left out on purpose of these tables.
    /// </summary>
    private readonly PlayedGame game = new(
        """
        {
            "items": {"pk": "id", "items": [
                {"id": "gold", "type": "SOFT_CURRENCY", "i_cat": "CURRENCY", "fid": "ID_GOLD", "icon": "coin", "card_path": "ItemCard"},
                {"id": "gems", "type": "HARD_CURRENCY", "i_cat": "CURRENCY"},
                {"id": "star", "type": "RECIPE", "i_cat": "MATERIAL", "sell_value": 5, "get_from": "Campaign", "use_at": "MercenaryCollection"}]},
            "mercenaries": {"pk": "id", "items": [{"id": "knight", "locname": "ID_KNIGHT"}]},
            "talismans": {"pk": "id", "items": [{"id": "sword", "name": "ID_SWORD", "set_id": "fury", "slot_num": 3}]},
            "evolution": {"pk": "evo_id", "items": [{"evo_id": "evo_2", "level": 2}, {"evo_id": "evo_4", "level": 4}]}
        }
        """);

    public void Dispose() => game.Dispose();

    [Fact]
    public void Rewards_of_one_kind_are_shown_once()
    {
        List<UserMercenary> heroes = [Knight("evo_2"), Knight("evo_4"), Knight("evo_4")];
        // The two gems entries add up to 13 at the place of the first. The unknown "lost" leaves a
        // null in its place, and a quantity of -2 is shown as 1. The three knights become one
        // entry with the highest evolution level, 4.
        var shown = Consumables.GamedataToConsumables(
            [new("gems", 10), new("lost", 1), new("gold", -2), new("gems", 3)], [Talisman.GetTalismanDrop("sword:3:2")], heroes);

        // The cast to a nullable tuple lets the missing item be compared as null instead of as an
        // empty pair.
        Assert.Equal([("gems", 13), null, ("gold", 1), ("sword", 1), ("knight:4", 0)],
            shown.Select(item => item == null ? default((string, int)?) : (item.GetID(), item.GetQuantity())));
        // Two knights share the highest level, and the first of them is the one kept.
        Assert.Same(heroes[1], Assert.IsType<ProductDrop>(shown[^1]).Payload?.Mercenary);
        Assert.Empty(Consumables.GamedataToConsumables(null, null, null));
    }

    [Fact]
    public void Drops_of_one_item_are_added_up()
    {
        List<ProductDrop> drops = [Drop("gold", 5), new() { Key = "sword:3:2", Type = "TALISMAN", Quantity = 1 }, Drop("gold", 7), Drop("gems", 1)];

        // The gold drops become 5 + 7 = 12, and the talisman stands before them although a gold
        // drop came first.
        Assert.Equal([("sword:3:2", 1), ("gold", 12), ("gems", 1)],
            Consumables.StackProductDrops(drops).Select(drop => (drop.Key, drop.Quantity)));
        // The sum goes into another object, so the caller's own drops keep their quantities.
        Assert.Equal(5, drops[0].Quantity);
    }

    [Fact]
    public void Drops_say_what_they_are()
    {
        game.Texts.Add("ID_SWORD", "Sword {0}");
        var drops = PlayedGame.Read<ProductDropWrapper>(
            """
            {"drops": [
                {"type": "MERCENARY", "key": "knight", "value": 1, "payload": {"mercenary": {"g_id": "knight"}}},
                {"type": "TALISMAN", "key": "sword:3:2"}, {"type": "SOFT_CURRENCY", "key": "gold", "extra": 1}, {"type": "PodKeys", "key": "lost"}]}
            """).Drops;

        // Only ID_SWORD has a text, so the other names appear as their keys. The drop with the
        // unknown key "lost" answers with empty strings here and below, yet its type is still read
        // from its own field.
        Assert.Equal(["ID_KNIGHT", "Sword 3", "ID_GOLD", ""], drops.Select(drop => drop.GetLocalizedName()));
        Assert.Equal(["CharacterCard", "TalismanCard", "ItemCard", ""], drops.Select(drop => drop.GetCardPath(fullPath: false)));
        Assert.Equal(["", "", "Sarvik/CommonIcons/coin", ""], drops.Select(drop => drop.GetIcon(fullPath: true)));
        Assert.Equal(Consumables.Types.PodKeys, drops[3].ConsumableType());
        Assert.Equal((true, false), (drops[2].IsExtra(), drops[1].IsExtra()));
    }

    [Fact]
    public void The_inventory_knows_its_items()
    {
        var inventory = PlayedGame.Read<Inventory>("""{"recipes": [{"id": "gold", "qty": 7}, {"id": "star", "qty": 2}], "tokens": [{"id": "draw"}]}""");

        // The recipes list also holds gold, a currency, which the category filter leaves out.
        var star = Assert.Single(inventory.GetItemsOfCategory(InventoryCategory.MATERIAL));
        Assert.Equal(("star", 2, 5, true), (star.GetID(), star.GetQuantity(), star.GetSellValue(), star.CanBeSold()));
        Assert.Equal(SarvikFeatureNavigation.Feature.MercenaryCollection, star.GetUseAtFeature());
        Assert.Equal("Sarvik/8.0_Inventory/8.1_InventoryItemInfoPopup", star.GetInventoryPopupPath());
        Assert.Equal("Sarvik/Cards/ItemCard", inventory.Recipes[0].GetCardPath(fullPath: true));
        Assert.Equal("draw", inventory.GetToken("draw")?.Id);
        // An inventory that was never filled must answer null too, without throwing.
        Assert.Null(new Inventory().GetToken("draw"));
        // What comes from the tables, such as the sell value, must not be written back with the
        // record.
        Assert.Equal("""{"id":"star","qty":2}""", PlayedGame.Write(star));
    }

    [Fact]
    public void A_talisman_takes_over_fresh_values()
    {
        var talisman = new Talisman { Id = "t1", Gid = "sword", Evo = 4 };
        Assert.Equal(("fury", 40, true), (talisman.GetGameData()?.SetId, talisman.GetSellValue(), talisman.CanBeSold()));
        var fresh = PlayedGame.Read<Talisman>("""{"i_id": "t2", "g_id": "ring", "evo": 5, "equipped_on": "h1", "secondary_stats": [{"stat_id": "hp", "level": 1}]}""");

        // Copy takes over Gid, Evo and the stats but leaves the talisman its own id.
        talisman.Copy(fresh);
        // Changed after copying to show that the stats are copies: the talisman still has level 1,
        // not 9.
        fresh.SecondaryStats[0].Level = 9;

        Assert.Equal(("t1", "ring", 5, 1, false), (talisman.Id, talisman.Gid, talisman.Evo, talisman.SecondaryStats[0].Level, talisman.CanBeSold()));
        // The game data follows the new Gid, and "ring" has no row.
        Assert.Null(talisman.GetGameData());
    }

    private static UserMercenary Knight(string evolution) => new() { GID = "knight", EvoId = evolution };

    /// <summary>
    /// Goes through the converter with a list of one, so the drop is built as the game builds it.
    /// </summary>
    private static ProductDrop Drop(string key, int quantity) =>
        Consumables.GamedataToProductDrops([new GamedataKeyValueStringInteger(key, quantity)])[0];
}
