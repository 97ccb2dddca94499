/*
 * Checks how CastleHelper derives the states of slots and talents from a castle and the game
 * tables, and how far a cloned castle is separate from its source. Both are built from JSON before
 * each test: the tables say what slots and talents require, the castle says what is unlocked and
 * where it stands. The achievement "won" starts out missing, and adding it to the game changes
 * later answers.
 */
using Brask.Client.Model;
using Brask.Sarvik.UI;

namespace Brask.Tests.Model;

public sealed class CastleTests : IDisposable
{
    private readonly PlayedGame game = new(
        """
        {
            "constant": {"pk": "id", "items": [{"id": "empty_talent_slot_id", "value": "none"}]},
            "talentslots": {"pk": "id", "items": [{"id": 5}, {"id": 6, "req": ["won"]}]},
            "castletalents": {"pk": "id", "items": [{"id": "pit", "req": ["won"]}, {"id": "oil", "lvl_req": {"2": [], "3": ["won"], "4": []}}]}
        }
        """);

    private readonly Castle castle = PlayedGame.Read<Castle>(
        """
        {
            "talents": {"unlocked": {"oil": 3}, "equipped": {"1": "none", "2": "none", "3": "oil", "4": "pit"}},
            "equipped_mercenary_ids": {"2": "h1", "7": "h2"}, "shield": 99, "might": 500,
            "sectionStats": {"gate": {"affinityOverride": "fire"}, "keep": {"affinity": "water"}}, "name": "Hold"
        }
        """);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Slots 1 to 3 are listed under the equipped talents, so they are owned, and "none" there
    /// means empty. Slot 2 is therefore empty for talents but equipped for heroes, as h1 stands in
    /// it. Slot 5 is not listed and requires nothing, so it can be bought; slot 6 requires "won".
    /// Slot 7 has no table row and stays locked although h2 is assigned to it.
    /// </summary>
    [Theory]
    [InlineData(1, TalentSlotConfig.SlotState.Empty, TalentSlotConfig.SlotState.Empty)]
    [InlineData(2, TalentSlotConfig.SlotState.Empty, TalentSlotConfig.SlotState.Equipped)]
    [InlineData(3, TalentSlotConfig.SlotState.Equipped, TalentSlotConfig.SlotState.Empty)]
    [InlineData(5, TalentSlotConfig.SlotState.Buy, TalentSlotConfig.SlotState.Buy)]
    [InlineData(6, TalentSlotConfig.SlotState.Locked, TalentSlotConfig.SlotState.Locked)]
    [InlineData(7, TalentSlotConfig.SlotState.Locked, TalentSlotConfig.SlotState.Locked)]
    public void A_slot_is_owned_by_the_talent_list(int slot, TalentSlotConfig.SlotState forTalents, TalentSlotConfig.SlotState forHeroes)
    {
        Assert.Equal(forTalents, CastleHelper.GetTalentSlotState(castle, slot));
        Assert.Equal(forHeroes, CastleHelper.GetMercenarySlotState(castle, slot));
    }

    [Fact]
    public void Talents_are_found_where_they_stand()
    {
        // The two lookups differ for pit, which stands in slot 4 but is not among the unlocked
        // talents: one gives -1, the other 4.
        Assert.Equal((3, -1, 4), (CastleHelper.GetSlotIdForTalentId(castle, "oil"), CastleHelper.GetSlotIdForTalentId(castle, "pit"), CastleHelper.GetTalentSlot(castle, "pit")));
        // A talent that is not unlocked counts as level 1.
        Assert.Equal((3, 1), (CastleHelper.GetTalentLevel(castle, "oil"), CastleHelper.GetTalentLevel(castle, "pit")));
        Assert.Equal((2, -1), (CastleHelper.GetMercenarySlot(castle, "h1"), CastleHelper.GetMercenarySlot(castle, "h9")));
        // Level 3 requires "won", which is still missing, but the castle already has that level
        // and level 4 requires nothing, so the answer is 4.
        Assert.Equal(4, CastleHelper.GetTalentMaxLevelUnlocked(castle, "oil"));

        Assert.Equal(TalentConfig.State.Locked, CastleHelper.GetTalentState(castle, "pit"));
        game.Achievements.Add("won");
        Assert.Equal(TalentConfig.State.Buy, CastleHelper.GetTalentState(castle, "pit"));
        Assert.Equal(TalentConfig.State.Available, CastleHelper.GetTalentState(castle, "oil"));

        Assert.True(CastleHelper.HasTalentsEquipped(castle));
        // A slot that holds "none" does not count as an equipped talent.
        castle.Talents.Equipped = new() { [1] = "none" };
        Assert.False(CastleHelper.HasTalentsEquipped(castle));
    }

    [Fact]
    public void Edits_of_a_copy_never_reach_the_castle()
    {
        var copy = castle.Clone();
        // The copy starts with ShieldEnd and averageMight at 0. The keep was sent with an affinity
        // but no override, and its AffinityOverride reads "water".
        Assert.Equal(("Hold", "h1", "water", 0, 0), (copy.CastleName, copy.MercenaryIds[2], copy.SectionStats["keep"].AffinityOverride, copy.ShieldEnd, copy.averageMight));

        copy.SectionStats["gate"].AffinityOverride = "evil";
        copy.Talents.Equipped[1] = "oil";
        copy.Talents.Unlocked.Clear();
        copy.MercenaryIds.Clear();

        // The copy needs its own dictionaries and its own section objects; sharing any of those
        // edited above would change a value here.
        Assert.Equal(("fire", "none", 3, 2), (castle.SectionStats["gate"].AffinityOverride, castle.Talents.Equipped[1], castle.Talents.Unlocked["oil"], castle.MercenaryIds.Count));
    }
}
