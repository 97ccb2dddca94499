/*
 * Edits the player's castle and checks what becomes of the edits on the client and the server.
 * CastleEditor works on LocalCastle, a draft with undo, while the castle manager holds the last
 * known server state and sends purchases and saves. A test usually makes Local edits, calls Save
 * and then compares the held castle, the draft and Stored. Saves are asynchronous, so several
 * tests hold back, fail or overlap answers to show that neither an edit nor an upgrade gets lost.
 * Other tests call SaveCastle directly and thereby reach the server's own checks without the
 * editor.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Sarvik.Managers;
using Brask.Server;
using Brask.Tests.Month;

namespace Brask.Tests.Battles;

public sealed class CastleTests() : MonthTest(PlayerPreset.Veteran)
{
    /// <summary>
    /// Slot numbers as the castle's dictionaries use them as keys; heroes and talents share one
    /// numbering. GateHero and YardHero are filled at the start, while SecondGateHero and
    /// KitchenTalent are not yet owned.
    /// </summary>
    private const int GateHero = 1, GateTalent = 3, YardHero = 4, YardTalent = 6, KitchenTalent = 9, SecondGateHero = 2;

    [Fact]
    public void Every_edit_is_undone_in_turn_also_on_a_new_castle_and_never_reaches_the_held_one()
    {
        string held = Json(Castle.Castle);
        // The order matters, as each edit must change something. The fourth moves the hero from
        // the gate to the occupied yard, and the gate must still hold somebody afterwards, or the
        // fifth would have nothing to remove. The sixth then moves him into the emptied gate.
        Action[] edits =
        [
            () => CastleEditor.LocalEquipTalent(GateTalent, "def_stone_guard"),
            () => CastleEditor.LocalUnequipTalent(YardTalent),
            () => CastleEditor.LocalEquipMercenary(GateHero, PartyIds[0]),
            () => CastleEditor.LocalEquipMercenary(YardHero, PartyIds[0]),
            () => CastleEditor.LocalUnequipMercenary(GateHero),
            () => CastleEditor.LocalEquipMercenary(GateHero, PartyIds[0]),
            () => CastleEditor.LocalChangeRoomAffinity("keep", "wind"),
            () => CastleEditor.LocalChangeRoomAffinity("kitchen", "holy"),
            CastleEditor.LocalUnequipAll,
        ];
        Stack<string> states = [];
        foreach (var edit in edits)
        {
            states.Push(Json(CastleEditor.LocalCastle));
            edit();
            // An edit without effect would make its undo pass for nothing, so every step has to
            // differ from the state pushed just before.
            Assert.NotEqual(states.Peek(), Json(CastleEditor.LocalCastle));
        }
        // Nine edits have been made on the draft and none may show in the held castle, which means
        // the two can't share their dictionaries.
        Assert.Equal(held, Json(Castle.Castle));

        // Fetching puts a new castle under the draft. The undo steps below must still lead back
        // through the same states, so they can't depend on the old castle object.
        Call<Castle>(Castle.GetCastle);
        // The stack gives the states back in reverse, one for each Undo. After the last one the
        // draft equals the castle again and nothing is left to save.
        while (states.TryPop(out string? state))
        {
            CastleEditor.Undo();
            Assert.Equal(state, Json(CastleEditor.LocalCastle));
        }
        Assert.False(CastleEditor.HasChanges());
    }

    [Fact]
    public void Moving_a_hero_into_an_empty_slot_frees_his_old_one_and_a_save_moves_the_locks() => Step("edit", () =>
    {
        var (moved, dismissed) = (Castle.Castle.MercenaryIds[GateHero], Castle.Castle.MercenaryIds[YardHero]);
        // The yard is emptied first so that the next line is a move into a free slot and not an
        // exchange of two heroes.
        CastleEditor.LocalUnequipMercenary(YardHero);
        CastleEditor.LocalEquipMercenary(YardHero, moved);

        Call(CastleEditor.Save);

        // An emptied slot has no key at all in MercenaryIds, so code that reads a slot must allow
        // for a missing entry.
        Assert.Equal((false, moved), (Castle.Castle.MercenaryIds.ContainsKey(GateHero), Castle.Castle.MercenaryIds[YardHero]));
        Assert.Equal((true, false), (Heroes.GetUserMercenaryById(moved)!.CastleEquipped, Heroes.GetUserMercenaryById(dismissed)!.CastleEquipped));
    });

    [Fact]
    public void An_edit_during_a_save_does_not_erase_the_first()
    {
        List<ResponseError?> answers = [];
        CastleEditor.LocalEquipMercenary(GateHero, PartyIds[0]);
        CastleEditor.Save(answers.Add);
        // Edits stop counting as changes as soon as they are handed to Save, before any answer has
        // come. Only this lets a later edit be told from those under way.
        Assert.False(CastleEditor.HasChanges());
        CastleEditor.LocalEquipMercenary(YardHero, PartyIds[1]);
        CastleEditor.Save(answers.Add);
        // This edit comes after both saves and belongs to neither. The server must still have
        // "fire", while the draft keeps "wind" as an open change.
        CastleEditor.LocalChangeRoomAffinity("keep", "wind");

        Until(() => answers.Count == 2);

        var stored = Stored(player => player.Castle);
        Assert.Equal([null, null], answers);
        Assert.Equal((PartyIds[0], PartyIds[1], "fire"), (stored.MercenaryIds[GateHero], stored.MercenaryIds[YardHero], stored.SectionStats["keep"].AffinityOverride));
        Assert.True(CastleEditor.HasChanges() && CastleEditor.LocalCastle.SectionStats["keep"].AffinityOverride == "wind");
    }

    [Theory]
    [InlineData("/castle/save")]
    [InlineData("/castle/get")]
    public void A_late_answer_undoes_neither_an_upgrade_nor_an_edit(string late)
    {
        Call<Castle>(done => Castle.UnlockTalent("def_thick_walls", done));
        var arrival = new TaskCompletionSource();
        // Only the answer is held back, until arrival is completed. Both the fetch and the save
        // run in either case, and the theory chooses which of them answers late.
        Server.Faults.Next(late, FaultStage.Answer, Fault.DelayUntil(arrival.Task));
        Castle.GetCastle(null);
        CastleEditor.LocalEquipMercenary(GateHero, PartyIds[0]);
        CastleEditor.Save(null);
        bool isUpgraded = false;
        Castle.LevelUpTalent("def_thick_walls", (_, _) => isUpgraded = true);
        // The upgrade must be finished before the old answer is released. That answer can still
        // describe the talent at level 1, and taking it over whole would undo level 2 in the
        // client.
        Until(() => isUpgraded);

        arrival.SetResult();
        UntilIdle();

        Assert.Equal((2, PartyIds[0]), (Castle.Castle.Talents.Unlocked["def_thick_walls"], Castle.Castle.MercenaryIds[GateHero]));
        Assert.False(CastleEditor.HasChanges());
    }

    [Fact]
    public void A_failed_save_keeps_the_edits_and_a_save_without_edits_answers()
    {
        CastleEditor.LocalEquipMercenary(GateHero, PartyIds[0]);
        // The failing route lasts only for this block, so the saves further down reach the real
        // one again.
        using (Server.Routes.Replace("/castle/save", object (PlayerCall _) => throw new Refusal("ID_ERROR_PROCESSING_REQUEST", 500)))
            Refused(CastleEditor.Save);
        Assert.True(CastleEditor.HasChanges());

        Call(CastleEditor.Save);
        // Nothing is left to send this time, but the callback still has to be called, or a screen
        // that waits for it would hang.
        Call(CastleEditor.Save);

        Assert.Equal(PartyIds[0], Castle.Castle.MercenaryIds[GateHero]);
    }

    [Fact]
    public void A_hero_who_is_sold_before_the_save_does_not_block_the_other_edits()
    {
        var heroes = Get<MercenaryManager>();
        // A hero outside the castle is chosen, so the sale concerns only the unsaved draft and not
        // a defender that the server knows.
        string sold = heroes.UserMercenaries.Mercenaries!.Last(hero => !hero.CastleEquipped).ID;
        CastleEditor.LocalEquipMercenary(GateHero, sold);
        CastleEditor.LocalChangeRoomAffinity("keep", "wind");
        Call(done => heroes.SellMercenary(sold, done));

        Call(CastleEditor.Save);

        // The sold hero is dropped from the save and his slot stays empty, while the room's
        // element is stored. One entry that became invalid must not cost the player the rest.
        Assert.Equal((false, "wind"), (Castle.Castle.MercenaryIds.ContainsKey(GateHero), Castle.Castle.SectionStats["keep"].AffinityOverride));
    }

    [Fact]
    public void Selling_a_defender_fetches_the_castle_without_him()
    {
        Call(done => Get<MercenaryManager>().SellMercenary(Castle.Castle.MercenaryIds[GateHero], done));
        // The sale's own answer is not enough: the castle is fetched again after it, and the check
        // has to wait until that has finished.
        UntilIdle();

        Assert.DoesNotContain(GateHero, Castle.Castle.MercenaryIds.Keys);
    }

    [Fact]
    public void The_server_saves_nothing_that_the_player_may_not_place()
    {
        (Action<Castle> Change, string Refusal)[] cases =
        [
            (castle => castle.MercenaryIds[SecondGateHero] = PartyIds[0], "ID_ERROR_CASTLE_SLOT_NOT_OWNED"),
            (castle => castle.MercenaryIds[GateTalent] = PartyIds[0], "ID_ERROR_WRONG_CASTLE_SLOT"),
            (castle => castle.MercenaryIds[GateHero] = "stranger", "ID_ERROR_NOT_FOUND"),
            (castle => castle.MercenaryIds[GateHero] = castle.MercenaryIds[YardHero], "ID_ERROR_BAD_REQUEST"),
            (castle => castle.Talents.Equipped[KitchenTalent] = "empty", "ID_ERROR_CASTLE_SLOT_NOT_OWNED"),
            (castle => castle.Talents.Equipped[GateTalent] = "attack_soup", "ID_ERROR_WRONG_CASTLE_SLOT"),
            (castle => (castle.Talents.Unlocked["def_thick_walls"], castle.Talents.Equipped[GateTalent]) = (5, "def_thick_walls"), "ID_ERROR_TALENT_NOT_UNLOCKED"),
            (castle => castle.SectionStats["kitchen"] = new("evil"), "ID_ERROR_NOT_ALLOWED"),
        ];
        foreach (var (change, refusal) in cases)
        {
            // Each case gets its own clone, so a change neither adds to the next case nor touches
            // the held castle. One case even claims talent level 5 in its payload and is still
            // refused, because the server goes by its own record of unlocked talents.
            var castle = Castle.Castle.Clone();
            change(castle);
            Assert.Equal(refusal, Refused<Castle>(done => Castle.SaveCastle(castle, done)).message);
        }
        Assert.Equal(Json(Castle.Castle), Json(Stored(player => player.Castle)));
    }

    [Fact]
    public void The_element_of_a_room_that_opens_later_now_does_not_hold_up_other_changes()
    {
        // Level 7 is too low to change the kitchen, yet an element is already set there. A castle
        // that sends it back unchanged must pass, and only a different value, "fire" for "holy",
        // is refused.
        Arrange(player => (player.Stat.Level, player.Castle.SectionStats["kitchen"]) = (7, new("holy")));
        var castle = Stored(player => player.Castle.Clone());
        castle.SectionStats["keep"] = new("wind");
        Call<Castle>(done => Castle.SaveCastle(castle, done));
        castle.SectionStats["kitchen"] = new("fire");
        Assert.Equal("ID_ERROR_LEVEL_TOO_LOW", Refused<Castle>(done => Castle.SaveCastle(castle, done)).message);
        Assert.Equal(("holy", "wind"), Stored(player => (player.Castle.SectionStats["kitchen"].AffinityOverride, player.Castle.SectionStats["keep"].AffinityOverride)));
    }

    [Fact]
    public void Slots_and_talents_are_bought_once_and_a_player_level_allows_a_second_copy()
    {
        var (coins, upgrades) = (Stat.SoftCurrency, Heard(GameEventsConstants.ON_TALENT_UPGRADED));
        Call<Castle>(done => Castle.BuyTalentSlot(SecondGateHero, done));
        Refused<Castle>(done => Castle.BuyTalentSlot(SecondGateHero, done));
        Call<Castle>(done => Castle.UnlockTalent("def_thick_walls", done));
        Refused<Castle>(done => Castle.UnlockTalent("def_thick_walls", done));
        Refused<Castle>(done => Castle.LevelUpTalent("def_stone_guard", done));
        Call<Castle>(done => Castle.LevelUpTalent("def_thick_walls", done));
        Call<Castle>(done => Castle.LevelUpTalent("def_thick_walls", done));
        // Four purchases cost 1500 + 500 + 800 + 1200 = 4000 coins. The refused ones cost nothing,
        // and only the two successful upgrades raise the event.
        Assert.Equal((coins - 1500 - 500 - 800 - 1200, 2), (Stat.SoftCurrency, upgrades.Count));

        Arrange(player => player.Stat.Level = 11);
        EquipTwice();
        CastleEditor.LocalChangeRoomAffinity("keep", "wind");
        Assert.Equal("ID_ERROR_TALENT_EQUIPPED_TOO_OFTEN", Refused(CastleEditor.Save).message);
        // Save reports the error and still keeps what was allowed: the first copy at the gate and
        // the room's element. The yard has its former talent, and no change stays open to fail
        // again.
        Assert.Equal(("def_thick_walls", "def_stone_guard", "wind"), (Castle.Castle.Talents.Equipped[GateTalent], Castle.Castle.Talents.Equipped[YardTalent], Castle.Castle.SectionStats["keep"].AffinityOverride));
        Assert.False(CastleEditor.HasChanges());

        // Level 12 is where a second copy becomes possible, one above the refused case. Both slots
        // are set again because the draft no longer holds the refused copy.
        Arrange(player => player.Stat.Level = 12);
        EquipTwice();
        Call(CastleEditor.Save);

        static void EquipTwice()
        {
            CastleEditor.LocalEquipTalent(GateTalent, "def_thick_walls");
            CastleEditor.LocalEquipTalent(YardTalent, "def_thick_walls");
        }
    }

    [Fact]
    public void Requirements_and_the_name_rules_hold()
    {
        // Without achievements the slot, the talent and the upgrade are refused, although the same
        // player could buy the first two in the test before.
        Arrange(player => player.UnlockedAchievements.Clear());
        Refused<Castle>(done => Castle.BuyTalentSlot(SecondGateHero, done));
        Refused<Castle>(done => Castle.UnlockTalent("def_thick_walls", done));
        Refused<Castle>(done => Castle.LevelUpTalent("def_watch_lamp", done));
        Assert.Throws<ServiceException>(() => Await(Castle.NameCastle("<b>")));

        // NameCastle only returns the answer; UpdateCastle has to take it over before CastleName
        // shows it. The spaces around the name are cut off.
        Castle.UpdateCastle(Await(Castle.NameCastle(" Draughty Hall ")));

        Assert.Equal("Draughty Hall", Castle.CastleName);
    }

    [Fact]
    public void The_test_siege_attacks_the_unsaved_castle_with_the_equipped_talents()
    {
        CastleEditor.LocalEquipMercenary(YardHero, PartyIds[0]);
        Sieges.EquipAttackTalent(0, "attack_soup");

        // The config is built from the draft, without a save, and carries no battle id. Room 1 is
        // the yard, whose first hero must be the one just placed.
        var config = BattleConfigs.ForTestSiege(CourtyardPath);

        var siege = config.SimInputSiegeV3!;
        Assert.True(siege.IsTest && config.BattleId == null && config.AddEnemyLevel == Stat.Level);
        Assert.Equal((PartyIds[0], "attack_soup"), (siege.Rooms[1].Mercenaries[0].ID, siege.PlayerTalents[0].ID));
        Assert.NotEmpty(siege.Rooms[1].Talismans[0]);
    }

    /// <summary>
    /// Sorts by key because the order of a dictionary's entries may change when they are removed
    /// and put back, as Undo does. Unlocked talents are left out, so equal texts say nothing about
    /// them.
    /// </summary>
    private static string Json(Castle castle) => ServerJson.Write(new
    {
        heroes = castle.MercenaryIds.OrderBy(slot => slot.Key),
        talents = castle.Talents.Equipped.OrderBy(slot => slot.Key),
        rooms = castle.SectionStats.OrderBy(room => room.Key),
    });
}
