/*
 * Checks what happens to heroes on the client and on the server when they are upgraded, edited,
 * sold or borrowed. A test usually prepares the player with Arrange, sends requests through
 * MercenaryManager with Call or Refused, and compares the held heroes and the balances in Stat
 * with worked prices. Where the server's side matters, it signs in again or reads the saved player
 * through Stored. The tests about late saves also hold back a request or an answer, so that the
 * order of arrival differs from the order of the edits.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Sarvik.Managers;
using Brask.Server;

namespace Brask.Tests.Heroes;

public sealed class MercenaryManagerTests : OnlineTest
{
    private static MercenaryManager Heroes => Get<MercenaryManager>();
    /// <summary>
    /// The list is read anew at each use, so an index can mean another hero once one has been
    /// removed.
    /// </summary>
    private static List<UserMercenary> Roster => Heroes.UserMercenaries.Mercenaries!;
    private static UserMercenary Runa => Roster[0];

    [Fact]
    public void Enhancing_raises_the_held_hero_and_uses_up_the_material_with_its_talisman()
    {
        // The added hero goes to the end of the roster and wears a talisman, which lets the test
        // see what becomes of it when its wearer is used up.
        Arrange(player => player.Equip(player.AddHero("runa_fire", level: 5), player.Talismans[0]));
        var (runa, twin) = (Runa, Roster[^1]);
        // The index is the number of the slot, starting at 1. The id is noted now because the twin
        // is gone after the request.
        string lost = twin.EquippedTalismans[1];

        // The answer has to be written into the hero that is already held, so that references such
        // as runa stay valid.
        Assert.Same(runa, Call<UserMercenary>(done => Heroes.EnhanceMercenary(runa.ID, [twin.ID], done)));

        // (30 + 45 + 4 * 6) * 1.25 = 123 experience, of which three levels take 106.
        Assert.Equal((4, 17, 2, 960), (runa.Level, runa.Xp, runa.Skills[0].Level, Stat.SoftCurrency));
        Assert.False(Heroes.HasMercenary(twin.ID));
        Assert.Null(Get<TalismanManager>().GetTalismanById(lost));
        // The counts in Stat are kept apart from the lists and must follow the loss of both the
        // hero and the talisman.
        Assert.Equal((Roster.Count, 2), (Stat.MercInfo!.Count, Stat.TalismanInfo!.Count));
    }

    [Fact]
    public void A_hero_is_evolved_promoted_and_awakened_for_the_listed_prices()
    {
        Arrange(player =>
        {
            player.Heroes[0].Level = 10;
            player.Heroes[0].Skills[0].Level = 3;
            // The grants match the prices exactly: with the 1000 coins at the start, 20,800 are
            // spent over the three steps. A wrong price would leave a remainder or end in a
            // refusal.
            player.Grant([new("idol_star", 1), new("sc", 19_800), new("sd", 150), new("awaken_star", 1), new("awaken_fire", 10), new("awaken_warrior", 6)]);
        });

        // The granted idol is the last hero of the roster and serves as the material. The order of
        // the steps matters for the result, and Runa keeps her ID in all of them though her GID
        // changes.
        Call<UserMercenary>(done => Heroes.EvolveMercenary(Runa.ID, [Roster[^1].ID], done));
        Call<UserMercenary>(done => Heroes.PromoteMercenary(Runa.ID, done));
        Call<UserMercenary>(done => Heroes.AwakenMercenary(Runa.ID, done));
        // The collection is fetched after the awakening, so that the new form can be found in it.
        Call(Heroes.GetMercenaryCollection);

        Assert.Equal(("runa_awk_fire", "evo_2", 10, 4, true), (Runa.GID, Runa.EvoId, Runa.Level, Runa.Rarity, Runa.IsPerfectEvo));
        Assert.Equal([("ember_slash", 3), ("bonfire_horn", 1), ("hearth", 1)], Runa.Skills.Select(skill => (skill.Id, skill.Level)));
        Assert.Equal((0, 0, 0), (Stat.SoftCurrency, Stat.SoulDust, Get<InventoryManager>().GetAnyQuantity("awaken_")));
        // The awakened form is listed with its rarity of 4, while -1 is read for a hero that the
        // player didn't get here.
        Assert.Equal((4, -1), (Heroes.GetMercenaryCollectionInfo("runa_awk_fire").Rarity, Heroes.GetMercenaryCollectionInfo("ulmar_evil").Rarity));
    }

    [Theory]
    [InlineData(FaultStage.Request, true)]
    [InlineData(FaultStage.Answer, true)]
    [InlineData(FaultStage.Request, false)]
    [InlineData(FaultStage.Answer, false)]
    public void A_late_save_undoes_neither_the_last_choice_of_lock_nor_a_promotion(FaultStage stage, bool isOpenedAgain)
    {
        Arrange(player => player.Grant([new("sc", 100_000), new("sd", 1000)]));
        int rarity = Runa.Rarity;
        var arrival = new TaskCompletionSource();
        // The first save is held until arrival is completed: in one stage on its way to the
        // server, in the other on its way back. Later requests can overtake it.
        Server.Faults.Next("/user-mercenary/update-mercenary", stage, Fault.DelayUntil(arrival.Task));
        (Runa.Locked, Runa.HasChanged) = (true, true);
        Heroes.CheckUpdateMercenary(Runa);
        // A frame passes before the next edit, so that the first save leaves with the lock set and
        // doesn't pick up the second choice.
        Frame();
        if (isOpenedAgain)
        {
            (Runa.Locked, Runa.HasChanged) = (false, true);
            Heroes.CheckUpdateMercenary(Runa);
        }

        Heroes.PromoteMercenary(Runa.ID, null);
        // Waiting for idle would not do here, since the first save is still held back. The new
        // rarity shows that the promotion has come through.
        Until(() => Runa.Rarity > rarity);

        arrival.SetResult();
        UntilIdle();
        // With one save the lock stays on, with two the later choice to unlock wins. The client
        // and the saved player must agree, and the rarity stays one higher in both cases.
        Assert.Equal((rarity + 1, !isOpenedAgain, !isOpenedAgain), (Runa.Rarity, Runa.Locked, Stored(player => player.Heroes[0].Locked)));
    }

    [Fact]
    public void Rerolls_get_dearer_and_keep_the_odds_of_their_scroll()
    {
        Arrange(player => player.Grant([new("item_scroll_rare", 1), new("sc", 1000)]));

        Call<UserMercenary>(done => Heroes.EnchantWeapon(Runa.ID, "item_scroll_rare", done));
        // The three rerolls cost 10, 20 and 30, so 100 falls to 40. Each result must stay within
        // the qualities 2 to 4 of the scroll that was used first.
        for (int i = 0; i < 3; i++)
            Assert.InRange(Call<UserMercenary>(done => Heroes.RerollEnchantment(Runa.ID, done)).WeaponEnchantment!.Quality, 2, 4);

        Assert.Equal((3, 0, 100 - 10 - 20 - 30), (Runa.WeaponEnchantment!.Rerolls, Stat.SoftCurrency, Stat.TotalPremiumCurrency));
    }

    [Fact]
    public void Nobody_pays_for_the_enchantment_that_the_weapon_has()
    {
        // Each of the 40 scrolls costs 2000 coins, 80,000 in all. So many draws make it likely
        // that a repeat would show up if it were possible.
        Arrange(player => player.Grant([new("item_scroll_rare", 40), new("sc", 80000)]));
        List<(string, int)> drawn = [];
        for (int i = 0; i < 40; i++)
            drawn.Add(Call<UserMercenary>(done => Heroes.EnchantWeapon(Runa.ID, "item_scroll_rare", done)).WeaponEnchantment is { } now ? (now.Id, now.Quality) : default);
        // Each draw is paired with the one after it, which gives 39 pairs. An enchantment may come
        // back later, but not directly after itself.
        Assert.DoesNotContain(drawn.Zip(drawn.Skip(1)), pair => pair.First == pair.Second);
    }

    [Fact]
    public void Bad_requests_are_answered_once_and_change_nothing()
    {
        Arrange(player => player.Heroes[4].Locked = true);
        string runa = Runa.ID, inParty = Roster[1].ID, idol = Roster[3].ID, locked = Roster[4].ID;
        // The roster and the balances are compared as one text, so a change in any written value
        // is noticed.
        string before = State();
        (string Message, Action<Action<ResponseError?, UserMercenary?>> Request)[] cases =
        [
            ("", done => Heroes.EnhanceMercenary(runa, ["unknown"], done)),
            ("", done => Heroes.AwakenMercenary("unknown", done)),
            ("ID_ERROR_NOT_FOUND", done => Heroes.EnhanceMercenary(runa, [idol, idol], done)),
            ("ID_ERROR_WRONG_MATERIALS", done => Heroes.EnhanceMercenary(runa, [runa], done)),
            ("ID_ERROR_WRONG_MATERIALS", done => Heroes.EnhanceMercenary(runa, [], done)),
            ("ID_ERROR_HERO_PROTECTED", done => Heroes.EnhanceMercenary(runa, [idol, inParty], done)),
            ("ID_ERROR_HERO_PROTECTED", done => Heroes.DisenchantMercenary([idol, locked], error => done(error, null))),
            ("ID_ERROR_HERO_CANNOT_EVOLVE", done => Heroes.EvolveMercenary(runa, [idol], done)),
            ("ID_ERROR_HERO_CANNOT_PROMOTE", done => Heroes.PromoteMercenary(idol, done)),
            ("ID_ERROR_NOT_ENOUGH_FUNDS", done => Heroes.PromoteMercenary(runa, done)),
            ("ID_ERROR_NOT_ENOUGH_FUNDS", done => Heroes.AwakenMercenary(runa, done)),
            ("ID_ERROR_NOT_ENOUGH_FUNDS", done => Heroes.EnchantWeapon(runa, "item_scroll_common", done)),
            ("ID_ERROR_NO_ENCHANTMENT", done => Heroes.RerollEnchantment(runa, done)),
        ];

        // The cases run one after the other on the same player. An unknown id gives an empty
        // message, and one bad hero in a list has the whole list refused, even if the others are
        // fine.
        Assert.All(cases, bad => Assert.Equal(bad.Message, Refused(bad.Request).message));

        Assert.Equal(before, State());
        // The first comparison covers the client, the one after the sign-in covers what the server
        // has kept.
        SignIn();
        Assert.Equal(before, State());

        static string State() => ServerJson.Write(new { Roster, Stat });
    }

    [Fact]
    public void Only_lock_skill_and_name_are_saved_and_a_failed_save_is_sent_again()
    {
        Arrange(player => player.Heroes[0].EvoId = "evo_2");
        Runa.Rename(" Ember ");
        (Runa.Locked, Runa.Level, Runa.Skills[0].Equipped, Runa.Skills[2].Equipped) = (true, 60, false, true);

        // At evo_2 the second skill can be chosen but the third can't, so the whole save is
        // refused, name and lock included.
        Assert.Equal("ID_ERROR_SKILL_LOCKED", Refused(done => Heroes.NameMercenary(Runa, done)).message);
        (Runa.Skills[2].Equipped, Runa.Skills[1].Equipped) = (false, true);
        // HasChanged isn't set by hand here: the refused save must have left it on, or nothing
        // would be sent.
        Call(done => Heroes.CheckUpdateMercenary(Runa, done));

        // The spaces around the name are cut off, and the level of 60 that was only set on the
        // client falls back to 1.
        Assert.Equal(("Ember", 1, false), (Runa.CustomName, Runa.Level, Runa.HasChanged));
        SignIn();
        Assert.Equal(("Ember", true, true), (Runa.CustomName, Runa.Locked, Runa.Skills[1].Equipped));
    }

    [Fact]
    public void An_upgrade_keeps_a_lock_that_was_not_saved_yet()
    {
        Arrange(player => player.Grant([new("item_scroll_rare", 1), new("sc", 1000)]));
        (Runa.Locked, Runa.HasChanged) = (true, true);

        // The answer carries the hero as well, and it must not overwrite the lock that is still
        // waiting to be saved.
        Call<UserMercenary>(done => Heroes.EnchantWeapon(Runa.ID, "item_scroll_rare", done));

        Assert.True(Runa.Locked);
        SignIn();
        Assert.True(Runa.Locked);
    }

    [Fact]
    public void Heroes_are_sold_and_slots_are_bought()
    {
        Arrange(player =>
        {
            // The last hero also defends the castle. That doesn't prevent the sale, but the slot
            // has to let go of the sold hero.
            player.Castle.MercenaryIds[3] = player.Heroes[^1].ID;
            player.Heroes[3].Locked = true;
        });
        string defender = Roster[^1].ID;

        // The server hears of it only with the sale.
        (Roster[3].Locked, Roster[3].HasChanged) = (false, true);

        Call(done => Heroes.DisenchantMercenary([Roster[3].ID, defender], done));
        // Two of six heroes are gone by now, so index 3 is a different hero, the last of the four
        // that remain.
        Call(done => Heroes.SellMercenary(Roster[3].ID, done));
        Await(Get<MercenaryService>().BuyInventory("hc"));

        Assert.Equal((3, 2 + 5, 1150, 80, 50), (Roster.Count, Stat.SoulDust, Stat.SoftCurrency, Stat.TotalPremiumCurrency, Stat.MercInfo!.Limit));
        Assert.DoesNotContain(defender, Stored(player => player.Castle.MercenaryIds.Values));
    }

    [Fact]
    public void A_borrowed_support_hero_rests_until_the_time_is_over_or_the_player_pays()
    {
        Assert.Equal("bodil_holy", Borrow().Merc!.GID);
        Assert.Throws<Refusal>(Borrow);
        Call(done => Heroes.GetSupportIds(done));
        Assert.Equal(["bot_1"], Heroes.SupportIds!);
        Assert.Equal(["bot_1"], Heroes.SupportIdCoolDownInfo.Keys);

        Call(done => Heroes.ClearSupportCooldown("bot_1", done));
        Borrow();
        Pass(TimeSpan.FromHours(4));
        // The first clearing costs 10. After four hours the rest is over by itself, so this one is
        // free and 90 remain.
        Call(done => Heroes.ClearSupportCooldown("bot_1", done));

        Assert.Empty(Heroes.SupportIdCoolDownInfo);
        Assert.Equal(90, Stat.TotalPremiumCurrency);

        // The hero is borrowed directly on the saved player, so the client learns of it only when
        // it asks for the support ids.
        SupportInfo Borrow() => Stored(player => player.BorrowSupport("bot_1"));
    }

    [Fact]
    public void The_codex_lists_collectable_heroes_by_awakening()
    {
        Assert.Contains(Heroes.GetCodexListAwakened(), hero => hero.GID == "runa_awk_fire");
        // Assert.All passes on an empty list, so the list is first shown to have heroes.
        Assert.NotEmpty(Heroes.GetCodexListUnawakened());
        Assert.All(Heroes.GetCodexListUnawakened(), hero => Assert.True(hero.GetGameData() is { IsIdol: false, IsAwakened: false }));
    }
}
