/*
 * Checks two small lookups of castle data: the stat modifiers of a talent at a level, and the
 * dungeon that a section offers for an order number.
 */
namespace Brask.Tests.Stats;

public class CastleDataTests
{
    /// <summary>
    /// 10 * 2 + 1 = 21 and 5 * 2 + 1 = 11. Entries without a number, def:x and odd, are skipped.
    /// </summary>
    [Fact]
    public void A_talent_grows_its_modifiers_by_level() => Assert.Equal(
        [new("atk", 21), new("hp", 11)],
        new SimCastleTalentData { ModsByLevelString = "atk:10,def:x,hp:5,odd" }.ModsByLevel(2, 1));

    /// <summary>
    /// Order 7 doesn't wrap around: 7 % 3 = 1 would give "b".
    /// </summary>
    [Theory]
    [InlineData("previous", 1, "b")]
    [InlineData("previous", 7, "a")]
    [InlineData("other", 1, "a")]
    public void A_section_picks_its_dungeon(string method, int order, string expected) => Assert.Equal(
        expected, new SimCastleSectionData { DungeonIDs = ["a", "b", "c"], DungeonLookupMethod = method }.GetDungeonId(order, new SimRandom(1)));
}
