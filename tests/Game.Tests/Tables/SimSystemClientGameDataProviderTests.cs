/*
 * Checks what the provider hands to the simulation, once from a tiny set of tables written as JSON
 * and once without tables. The second case fixes which lookups answer null and which answer an
 * empty object.
 */
using Brask.Client.Gamedata;

namespace Brask.Tests.GameData;

public class SimSystemClientGameDataProviderTests
{
    [Fact]
    public void A_battle_gets_a_hero_with_its_stats()
    {
        // The stats are JSON within a JSON string, hence the escaped quotes.
        var provider = new SimSystemClientGameDataProvider(Json.Read<GamedataWrapper>(
            """
            {
                "mercenaries": {"pk":"id","items":[
                    {"id":"mage","awk_from":"pupil","skl":["bolt","heal","bolt"],"sptskl":"bolt","class":"WIZARD","stats":"{\"hp\":100,\"atk\":20}"},
                    {"id":"pupil","skl":["bolt"],"sptskl":"none"}]},
                "statgrowth": {"pk":"id","items":[]},
                "evolution": {"pk":"evo_id","items":[{"evo_id":"evo_3","level":3}]}
            }
            """));

        var mage = provider.GetMercenaryData("mage", evo: 1, perfect: 0, level: 5, rarity: 2)!;

        // "bolt" stands at 0 and 2 among the skills of the mage, and the last place is the one
        // that counts.
        Assert.Equal(("mage", 2, 5), (mage.ID, mage.SupportSkillIndex, mage.Data.Level));
        Assert.True(mage.Data.Health >= 100);
        // Each call builds its own Data, so changing that of one hero leaves the next one alone.
        Assert.NotSame(mage.Data, provider.GetMercenaryData("mage", 1, 0, 5, 2)!.Data);
        // A support skill that is not among the hero's skills gives index 0 and not -1.
        Assert.Equal(0, provider.GetMercenaryData("pupil", 1, 0, 1, 1)!.SupportSkillIndex);
        // The mage counts as awakened because its row has awk_from. An unknown id counts as not
        // awakened.
        Assert.Equal([1, 0, 0], new[] { "mage", "pupil", "nobody" }.Select(provider.GetIsAwakendAsInt));
        Assert.Equal(3, provider.GetEvolutionData("evo_3").Level);
    }

    [Fact]
    public void Unknown_ids_give_nothing()
    {
        var provider = new SimSystemClientGameDataProvider(null);

        Assert.Null(provider.GetMercenaryData("x", 1, 0, 1, 1));
        // An unknown evolution still gives an object, with level 1 and no skills. Boss skills,
        // rooms and the playfield also come back usable, while the other lookups here give null,
        // which a caller has to expect.
        Assert.Equal((1, null), (provider.GetEvolutionData("x").Level, provider.GetEvolutionData("x").SkillsAvailable));
        Assert.Empty(provider.GetSimBossSkillData("x"));
        Assert.Empty(provider.GetDungeonData("x").Rooms);
        Assert.NotNull(provider.GetPlayfieldData("x").playfield);
        Assert.Null(provider.GetTalismanData("x"));
        Assert.Null(provider.GetEnchantmentData("x"));
        Assert.Null(provider.GetCastleSectionData("x"));
        Assert.Null(provider.GetChapterLevelData("x"));
        Assert.Null(provider.GetPotion("x"));
        Assert.Null(provider.GetModifier("x"));
        Assert.Null(provider.GetConstant("x"));
    }
}
