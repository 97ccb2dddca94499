/*
 * Checks how TalismanManager equips, swaps, upgrades and sells talismans, and how the heroes who
 * wear them follow. Each change touches two sides, the talisman's EquippedOn and the hero's
 * EquippedTalismans, and the tests expect both to agree after the answer. The objects are fetched
 * once and then watched, so they also show that answers update what is already held. Runa and
 * Eskil are the first two heroes of the main party.
 */
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Sarvik.Managers;

namespace Brask.Tests.Heroes;

public sealed class TalismanManagerTests : OnlineTest
{
    private static TalismanManager Talismans => Get<TalismanManager>();
    private static UserMercenary Runa => Get<PartyManager>().GetMainParty(false)[0]!;
    private static UserMercenary Eskil => Get<PartyManager>().GetMainParty(false)[1]!;

    [Fact]
    public void Talismans_are_put_on_for_free_and_swapped_and_taken_off_for_a_price()
    {
        var (heart, claw) = (Owned("stone_heart_2"), Owned("stone_heart_1"));
        Assert.Same(heart, Call<EquipTalismanResponse>(done => Talismans.EquipTalisman(heart.Id, Eskil.ID, done)).Talisman);

        var swap = Call<SwapTalismansResponse>(done => Talismans.SwapAll(Eskil.ID, Eskil.EquippedTalismans, Runa.ID, Runa.EquippedTalismans, done));
        Assert.Equal([Eskil.ID, Runa.ID], swap.Mercenaries.Select(hero => hero.ID));
        // Putting the heart on was free, so the 200 coins that are missing from 1000 are the price
        // of the swap.
        Assert.Equal((Runa.ID, Eskil.ID, 800), (heart.EquippedOn, claw.EquippedOn, Stat.SoftCurrency));
        Assert.Equal([null!, heart.Id], Runa.EquippedTalismans);

        // The list still has the null at index 0, which belongs to no slot, and the request has to
        // cope with it.
        Call<TalismanListResponse>(done => Talismans.UnequipAll(Runa.EquippedTalismans, done));
        Call<EquipTalismanResponse>(done => Talismans.UnequipTalisman(claw.Id, done));
        Call(done => Talismans.SellTalismans([heart.Id, claw.Id], done));
        Assert.Empty(Runa.EquippedTalismans);
        // Taking both off costs 200 of the 800 coins, and their sale brings 120.
        Assert.Equal((1, 1, 600 + 120), (Talismans.GetAllTalismans().Count, Stat.TalismanInfo!.Count, Stat.SoftCurrency));
    }

    [Fact]
    public void A_lock_and_a_choice_of_skill_that_are_not_saved_yet_outlast_a_change_of_talismans()
    {
        // Runa must be at evo_2 before her second skill may be chosen. HasChanged marks the edits
        // as not saved yet.
        Arrange(player => player.Heroes[0].EvoId = "evo_2");
        (Runa.Locked, Runa.Skills[0].Equipped, Runa.Skills[1].Equipped, Runa.HasChanged) = (true, false, true, true);

        Call<EquipTalismanResponse>(done => Talismans.UnequipTalisman(Owned("stone_heart_1").Id, done));
        Call<EquipTalismanResponse>(done => Talismans.EquipTalisman(Owned("stone_heart_1").Id, Runa.ID, done));

        // Both answers bring the hero back from the server, where the edits are unknown. They must
        // survive on the client and stay marked for saving.
        Assert.True(Runa is { Locked: true, HasChanged: true, Skills: [{ Equipped: false }, { Equipped: true }, ..] });
    }

    [Fact]
    public void Every_upgrade_attempt_is_paid_and_a_failed_roll_is_no_error()
    {
        Arrange(player => player.Grant("sc", 100_000));
        var talisman = Owned("ember_oath_1");
        // The price depends on the level before the attempt: 150 from level 1, up to 1200 from
        // level 4.
        int[] prices = [150, 300, 600, 1200];

        while (talisman.Level < 5)
        {
            var (level, coins) = (talisman.Level, Stat.SoftCurrency);
            // A failed roll comes back as null without an error, so the loop simply tries again
            // until level 5.
            bool succeeded = Call<Talisman>(done => Talismans.LevelUpTalisman(talisman.Id, done)) != null;
            // At level 2, for example, a failure leaves the level at 2 but still takes 300 coins.
            Assert.Equal((level + (succeeded ? 1 : 0), coins - prices[level - 1]), (talisman.Level, Stat.SoftCurrency));
        }

        // However many rolls have failed, four successes lead to the same secondary stats.
        Assert.Equal([3, 2, 1], talisman.SecondaryStats.Select(stat => stat.Level));
        Assert.Equal("ID_ERROR_TALISMAN_AT_MAX_LEVEL", Refused<Talisman>(done => Talismans.LevelUpTalisman(talisman.Id, done)).message);
    }

    [Fact]
    public void Bad_requests_change_nothing()
    {
        string worn = Owned("stone_heart_1").Id, spare = Owned("ember_oath_1").Id;

        Assert.Equal("", Refused<EquipTalismanResponse>(done => Talismans.EquipTalisman(spare, "unknown", done)).message);
        // Runa already wears stone_heart_1 in the slot that the spare one needs.
        Assert.Equal("ID_ERROR_TALISMAN_SLOT_TAKEN", Refused<EquipTalismanResponse>(done => Talismans.EquipTalisman(spare, Runa.ID, done)).message);
        Assert.Equal("ID_ERROR_TALISMAN_WORN", Refused<EquipTalismanResponse>(done => Talismans.EquipTalisman(worn, Eskil.ID, done)).message);
        // The worn talisman is Runa's but is named as one of Eskil's, so the swap is refused.
        Assert.Equal("ID_ERROR_TALISMAN_NOT_WORN", Refused<SwapTalismansResponse>(done => Talismans.SwapAll(Eskil.ID, [worn], Runa.ID, [], done)).message);
        Assert.Equal("ID_ERROR_TALISMAN_WORN", Refused(done => Talismans.SellTalismans([spare, worn], done)).message);
        // Naming the same talisman twice must not pay twice. As with the worn one before, nothing
        // of the list is sold.
        Assert.Equal("ID_ERROR_NOT_FOUND", Refused(done => Talismans.SellTalismans([spare, spare], done)).message);

        Assert.Equal((3, 3, 1000), (Talismans.GetAllTalismans().Count, Stored(player => player.Talismans.Count), Stat.SoftCurrency));
    }

    [Fact]
    public void A_repeated_id_does_not_end_the_fill_and_each_complete_set_counts()
    {
        // Ten talismans come in and the letter a is there twice, so one error is logged and nine
        // are kept.
        Talismans.ReplaceTalismans([.. "aabcdefghi".Select(id => new Talisman { Id = id.ToString(), Gid = "stone_heart_1" })]);

        Assert.Single(Errors);
        Assert.Equal(9, Talismans.GetAllTalismansForSlot(1).Count);
        // A set takes four pieces, so nine give two complete sets and one piece is left over. Each
        // complete set has its own entry.
        Assert.Equal(["stone_heart", "stone_heart"], Talismans.GetSetBonusData(Talismans.GetAllTalismans()).Select(set => set.ID));
    }

    /// <summary>
    /// Single throws if the player has none or several of the kind, so this suits only kinds that
    /// are owned once.
    /// </summary>
    private static Talisman Owned(string kind) => Talismans.GetAllTalismans().Single(talisman => talisman.Gid == kind);
}
