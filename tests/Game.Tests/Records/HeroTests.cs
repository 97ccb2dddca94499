/*
 * Follows a hero through what the game does with it: updates from the server, locking, renaming,
 * awakening, battle and previews. The tables give the knight its own awakening cost and the archer
 * its starting values. Several tests ask the same object twice with a change in between, because a
 * hero that kept old lookups or wrote into the shared tables would pass the first check and fail
 * the second.
 */
using Brask.Client.Model;
using Brask.Simulation;

namespace Brask.Tests.Model;

public sealed class HeroTests : IDisposable
{
    private readonly PlayedGame game = new(
        """
        {
            "mercenaries": {"pk": "id", "items": [
                {"id": "knight", "locname": "ID_KNIGHT", "class": "WARRIOR", "aff": "FIRE", "awk_req": [{"k": "awaken_warrior_fire", "v": 5}],
                    "stats": "{\"hp\":100}"},
                {"id": "archer", "awk_from": "pupil", "skl": ["bolt", "heal"], "base_evo": "evo_2", "min_rarity": 3}]},
            "evolution": {"pk": "evo_id", "items": [{"evo_id": "evo_2", "level": 2}]},
            "rarity": {"pk": "rarity", "items": [
                {"rarity": 4, "req_items": [{"k": "awaken_{0}_{1}", "v": 3}, {"k": "gold", "v": 100}]},
                {"rarity": 5, "req_items": [{"k": "gold", "v": 200}]}]}
        }
        """);

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_roster_keeps_the_heroes_that_screens_hold()
    {
        var (a, b, c) = (Hero("a", 1), Hero("b", 1), Hero("c", 1));
        var roster = new UserMercenaries { Mercenaries = [a, b, c] };
        var d = Hero("d", 7);

        // Known heroes are updated in place, so a and c remain the objects that screens hold and
        // take levels 5 and 9. The missing b is removed and d is added. The old order stays,
        // whatever order the update has.
        roster.CopyMercenaries(new() { Mercenaries = [Hero("c", 9), d, Hero("a", 5)] });
        Assert.Equal([a, c, d], roster.Mercenaries);
        Assert.Equal((5, 9), (a.Level, c.Level));

        // An update without a list changes nothing, while an empty list empties the roster.
        roster.CopyMercenaries(PlayedGame.Read<UserMercenaries>("{}"));
        Assert.Equal([a, c, d], roster.Mercenaries);
        roster.CopyMercenaries(new() { Mercenaries = [] });
        Assert.Empty(roster.Mercenaries);
    }

    [Fact]
    public void An_update_keeps_what_the_server_does_not_send_each_time()
    {
        var hero = PlayedGame.Read<UserMercenary>(
            """{"i_id": "h1", "g_id": "knight", "might": 700, "name": "Ilse", "created": 5000, "locked": {"USER": true}}""");
        // Looks up the knight before the update, so that the check for "archer" below would catch
        // game data remembered from the old GID.
        Assert.Equal("knight", hero.GetGameData()?.ID);

        hero.Copy(PlayedGame.Read<UserMercenary>("""{"i_id": "h1", "g_id": "archer", "level": 3, "locked": {"CASTLE": true}}"""));

        // The second record has no might, name or creation time, so the first ones stay. Created
        // was sent as 5000 milliseconds, hence second 5.
        Assert.Equal(("archer", 3, 700, "Ilse", 5), (hero.GetGameData()?.ID, hero.Level, hero.Might, hero.CustomName, hero.Created.Second));
        // The locks are replaced as a whole: USER is gone because the update names just CASTLE.
        // Awakening is 1 for the archer, which has an awk_from.
        Assert.Equal((false, true, 1), (hero.Locked, hero.CastleEquipped, hero.Awakening));
    }

    /// <summary>
    /// The lock dictionary may be absent, empty or filled with false; setting a lock has to work
    /// from each of these.
    /// </summary>
    [Theory]
    [InlineData("{}")]
    [InlineData("""{"locked": {}}""")]
    [InlineData("""{"locked": {"USER": false, "CASTLE": false}}""")]
    public void A_hero_can_always_be_locked(string json)
    {
        var hero = PlayedGame.Read<UserMercenary>(json);
        Assert.Equal((false, false), (hero.Locked, hero.CastleEquipped));

        hero.Locked = true;
        hero.CastleEquipped = true;
        Assert.Contains("""
            "locked":{"USER":true,"CASTLE":true}
            """, PlayedGame.Write(hero));

        hero.Locked = false;
        Assert.Equal((false, true), (hero.Locked, hero.CastleEquipped));
    }

    [Fact]
    public void A_refused_name_gives_way_to_the_one_before()
    {
        game.Texts["ID_KNIGHT"] = "Knight";
        var hero = new UserMercenary { GID = "knight" };
        Assert.Equal("Knight", hero.LocalizedCustomName);

        hero.Rename("Ilse");
        // Plays the part of a finished save, so the undo below has an unchanged state to return
        // to.
        hero.HasChanged = false;
        hero.Rename("Bad name");
        hero.UndoRename();
        Assert.Equal(("Ilse", false), (hero.LocalizedCustomName, hero.HasChanged));

        // A lock that has yet to be saved.
        hero.HasChanged = true;
        // Undo restores the flag from before the rename and does not simply clear it, otherwise
        // the unsaved lock would be lost.
        hero.Rename("Bad name");
        hero.UndoRename();
        Assert.Equal(("Ilse", true), (hero.LocalizedCustomName, hero.HasChanged));
    }

    [Fact]
    public void Awakening_asks_for_what_hero_and_rarity_need()
    {
        var hero = new UserMercenary { GID = "knight", Rarity = 4 };
        // The rarity's key awaken_{0}_{1} is filled with class and affinity in lower case. It then
        // equals the hero's own key, and the amounts are added: 3 + 5 = 8.
        Assert.Equal([("awaken_warrior_fire", 8), ("gold", 100)], Needs(hero));
        // A second hero must get 8 again. Adding into the table's own items would give more.
        Assert.Equal([("awaken_warrior_fire", 8), ("gold", 100)], Needs(new() { GID = "knight", Rarity = 4 }));

        hero.Rarity = 5;
        // Rarity 5 asks for gold alone, so just the knight's own 5 remain, and the list follows
        // the new rarity.
        Assert.Equal([("awaken_warrior_fire", 5), ("gold", 200)], Needs(hero));

        static IEnumerable<(string, int)> Needs(UserMercenary hero) =>
            hero.GetAwakeningRequiredItems().Select(item => (item.Key, item.GetValue()));
    }

    [Fact]
    public void A_hero_goes_into_battle_with_its_own_skills_and_enchantment()
    {
        const string SENT =
            """{"g_id": "knight", "level": 4, "skills": [{"id": "hit", "level": 2, "equipped": true}], "weapon_enchantment": {"id": "flame", "quality": 3}}""";
        var hero = PlayedGame.Read<UserMercenary>(SENT);

        // Equal hashes show that the hero turns into the same model that the simulation reads from
        // the same JSON, and the next line checks this after writing the hero out.
        Assert.Equal(PlayedGame.Read<SimMercenaryModle>(SENT).GetSimHash(), hero.ToModel().GetSimHash());
        Assert.Equal(hero.GetSimHash(), PlayedGame.Read<SimMercenaryModle>(PlayedGame.Write(hero)).GetSimHash());
        // The stats in the table are JSON inside a string, so they are parsed a second time.
        Assert.Equal(100, hero.CreateStatsData()?.Health);

        var preview = UserMercenary.GetMercenaryFromSim(hero);
        Assert.Equal(("hit", "flame", ""), (preview.Skills[0].Id, preview.WeaponEnchantment?.Id, preview.ID));
    }

    [Fact]
    public void Previews_stand_where_a_hero_begins()
    {
        // Evolution and rarity come from the archer's base_evo and min_rarity, the level from the
        // argument.
        var hero = UserMercenary.GetMercenaryFromMercenaryData(game.Gamedata!.Mercenaries.FindByPK("archer")!, level: 10);
        Assert.Equal((2, 3, 10), (hero.GetEvoLevel(), hero.Rarity, hero.Level));
        Assert.Equal([true, true], hero.Skills.Select(skill => skill.Equipped));

        hero.CreateSkills(["bolt", "heal"]);
        // Called directly with two ids, CreateSkills equips the first one, whereas the preview
        // above has both equipped.
        Assert.Equal([true, false], hero.Skills.Select(skill => skill.Equipped));
    }

    [Fact]
    public void Without_game_data_a_hero_is_nobody()
    {
        // Takes the game's services away in the middle of the test. The test class disposes the
        // game again at the end, so Dispose has to bear a second call.
        game.Dispose();
        using var errors = new HeardErrors();

        var hero = new UserMercenary { GID = "knight", EvoId = "evo_2" };
        Assert.Null(hero.GetGameData());
        Assert.Equal(["UserMercenary GetGameData is null"], errors);
        // Without tables the evolution level falls back to 1 and the awakening to 0.
        Assert.Equal((1, 0), (hero.GetEvoLevel(), hero.Awakening));
    }

    private static UserMercenary Hero(string id, int level) => new() { ID = id, Level = level };
}
