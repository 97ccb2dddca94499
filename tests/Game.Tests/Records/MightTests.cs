/*
 * Checks the numbers MightUtility gives for heroes, castles and dungeon levels against a small set
 * of tables. A PlayedGame holds those tables and registers itself with the ServiceLocator, which
 * is how the utility reaches heroes, talismans and the player's level without being handed them.
 * The hero and its talisman are shared by the tests as fields, and one test changes the hero's
 * Might, so each test relies on xUnit building a new instance for it. Dispose then takes the game
 * out of the locator.
 */
using Brask.Client.Model;
using Brask.Sarvik;

namespace Brask.Tests.Model;

public sealed class MightTests : IDisposable
{
    /// <summary>
    /// Each table names its key column in pk. The dungeon's json value is a string that itself
    /// holds JSON, so its inner quotes must stay escaped. The row attic has no mgt and opens only
    /// at 9, above the levels used here.
    /// </summary>
    private readonly PlayedGame game = new(
        """
        {
            "constant": {"pk": "id", "items": [
                {"id": "chr_max_evo", "value": "5"}, {"id": "recommended_might_mult", "value": "110"},
                {"id": "siege_talent_might_mult", "value": "10"}, {"id": "empty_talent_slot_id", "value": "none"}]},
            "mercenaries": {"pk": "id", "items": [
                {"id": "knight", "awk_from": "pupil"}, {"id": "foe", "hide": true, "basem": 1000}, {"id": "boss", "hide": true, "basem": 1001}]},
            "evolution": {"pk": "evo_id", "items": [{"evo_id": "evo_6", "level": 6}]},
            "might": {"pk": "id", "items": [
                {"id": "nat5pa_6", "v": [100, 180]}, {"id": "nat5pa_5", "v": [100, 140]}, {"id": "nat1_1", "v": [100]},
                {"id": "weapon", "v": [7, 20]}, {"id": "skill", "v": [1, 2]}, {"id": "talisman", "v": [10, 30]},
                {"id": "substat", "v": [3, 4]}, {"id": "talismanevo", "v": [100, 200]}]},
            "dungeons": {"pk": "id", "items": [{"id": "hall", "json": "[{\"v\":[{\"e\":[{\"id\":\"foe\"},{\"id\":\"boss\"}]}]}]"}]},
            "playerexperience": {"pk": "level", "items": [{"level": 3, "defense_rating": 1000}]},
            "castlesections": {"pk": "id", "items": [{"id": "gate", "lr": 1, "mgt": 100}, {"id": "keep", "lr": 3, "mgt": 201}, {"id": "attic", "lr": 9}]},
            "talentslots": {"pk": "id", "items": [
                {"id": 1, "section": "gate", "type": 0}, {"id": 2, "section": "gate", "type": 1},
                {"id": 3, "section": "gate", "type": 3}, {"id": 4, "section": "gate", "type": 2}]},
            "castletalents": {"pk": "id", "items": [{"id": "oil", "c_mgt": 40}, {"id": "pit", "c_mgt": 50}]}
        }
        """);

    private readonly UserMercenary hero = new()
    {
        ID = "h1",
        GID = "knight",
        Level = 40,
        Rarity = 5,
        IsPerfectEvo = true,
        EvoId = "evo_6",
        EquippedTalismans = ["", "t1"],
        Skills = [new() { Level = 1 }, new() { Level = 2 }],
        WeaponEnchantment = new() { Quality = 0 },
    };

    /// <summary>
    /// Field initializers run before this body, so the game is already registered. The talisman
    /// must be stored under the same id that the hero lists in EquippedTalismans.
    /// </summary>
    public MightTests() => game.Talismans.Add("t1", new() { EquippedOn = "h1", Level = 2, Evo = 1, SecondaryStats = [new() { Level = 2 }] });

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_hero_is_as_strong_as_all_that_it_wears_and_can()
    {
        // The parts add up: weapon quality 0 reads the first entry, 7, while levels count from
        // one, so skills of level 1 and 2 give 1 + 2. A talisman list of null makes the utility
        // look up the worn ones, adding 134; an empty list means none. Rarity 2 has no row in the
        // might table and gives 0.
        Assert.Equal(450, MightUtility.GetMight(hero));
        Assert.Equal(350, MightUtility.GetMight(hero.GetGameData(), 40, 5, perfectEvo: true, awakening: true, evoLevel: 6));
        Assert.Equal(7, MightUtility.GetMight(hero.WeaponEnchantment));
        Assert.Equal(3, MightUtility.GetMight(hero.Skills));
        Assert.Equal(30 + 4 + 100, MightUtility.GetMight([game.Talismans["t1"]]));
        Assert.Equal(450 + 7 + 3 + 134, MightUtility.GetMight(hero, null));
        Assert.Equal(450 + 7 + 3, MightUtility.GetMight(hero, []));
        Assert.Equal(594 * 2, MightUtility.GetMight([hero, hero]));
        Assert.Equal(0, MightUtility.GetMight(new UserMercenary { GID = "knight", Rarity = 2 }));
    }

    [Fact]
    public void A_castle_is_as_strong_as_its_open_rooms_on_average()
    {
        game.Heroes.Add(hero);
        var castle = new Castle
        {
            MercenaryIds = { [1] = "h1" },
            Talents = new() { Unlocked = { ["oil"] = 3 }, Equipped = { [1] = "none", [2] = "oil", [3] = "pit", [4] = "oil" } },
        };
        // Oil is unlocked to 3 and gives 40 + 3 * 10, pit is not unlocked and gives its bare 50.
        // Oil sits in slots 2 and 4 but is counted once, and "none" counts for nothing.
        int talents = 40 + 3 * 10 + 50;

        // Level 3 opens gate and keep: (1814 + 1201) / 2 is 1507 in integer division. At level 0
        // no section is open and the result is 0.
        Assert.Equal((1000 + 100 + 594 + talents + 1000 + 201) / 2, MightUtility.GetMight(castle, 3, null, null));
        Assert.Equal(0, MightUtility.GetMight(castle, 0, null, null));

        // The calls below pass level 0, for which there is no experience row, so the 1000 comes
        // from the player's own level set here.
        game.UserStat!.Level = 3;
        var gate = game.Gamedata!.CastleSections.FindByPK("gate")!;
        // A stored Might is taken in place of the calculated 594. Once it is 0 the hero is
        // calculated again, from the lists passed in: without talismans 450 + 7 + 3, and without
        // heroes nothing.
        hero.Might = 1200;
        Assert.Equal(1000 + 100 + 1200 + talents, MightUtility.GetMight(gate, castle, 0, null, null));
        hero.Might = 0;
        Assert.Equal(1000 + 100 + 460 + talents, MightUtility.GetMight(gate, castle, 0, [hero], []));
        Assert.Equal(1000 + 100 + talents, MightUtility.GetMight(gate, castle, 0, [], []));
    }

    [Fact]
    public void A_level_recommends_more_might_than_its_enemies_have()
    {
        // 1001 * 110 / 100 is 1101.1, cut to 1101. A level's own RecommendedMight wins unless
        // forceCalc is set, and a level without a dungeon gives 0.
        Assert.Equal(1101, MightUtility.CalculateRecommendedMight(new() { DungeonID = "hall" }, forceCalc: false));
        Assert.Equal(900, MightUtility.CalculateRecommendedMight(new() { DungeonID = "hall", RecommendedMight = 900 }, forceCalc: false));
        Assert.Equal(1101, MightUtility.CalculateRecommendedMight(new() { DungeonID = "hall", RecommendedMight = 900 }, forceCalc: true));
        Assert.Equal(0, MightUtility.CalculateRecommendedMight(new(), forceCalc: false));
    }
}
