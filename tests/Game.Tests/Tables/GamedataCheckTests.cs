/*
 * Runs the data check on the sample game's tables, and tests the check itself by damaging a copy
 * of them. Further tests hold rules between castle tables and between login calendars that a
 * lookup of names can't show. Each test reads the tables anew, so the damage done in one doesn't
 * reach another.
 */
using Brask.Client.Gamedata;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Tests.GameData;

public class GamedataCheckTests
{
    [Fact]
    public void The_game_data_fits_together()
    {
        // The host is started before the image bundle is opened and stays until the test ends,
        // because the check asks the bundle for images while it runs.
        using var host = EngineHost.Headless();
        var images = Assets.OpenBundle(Path.Combine(SampleGame.Content, Assets.BUNDLE_FOLDER, "ui_bundle"))!;

        var errors = GamedataCheck.Run(Json.Read<GamedataWrapper>(SampleGame.Tables), images.Contains);

        // Joins the errors into the message, so that one run shows all of them.
        Assert.True(errors.Count == 0, string.Join('\n', errors));
    }

    /// <summary>Misspelt columns would be ignored silently.</summary>
    [Fact]
    public void Every_column_has_a_reader() => JsonConvert.DeserializeObject<GamedataWrapper>(
        SampleGame.Tables, new JsonSerializerSettings { MissingMemberHandling = MissingMemberHandling.Error });

    /// <summary>
    /// Breaks one thing per kind of rule and expects exactly the matching messages. A new rule in
    /// the check deserves a line here.
    /// </summary>
    [Fact]
    public void Every_error_is_named_with_its_table_and_row()
    {
        var document = JObject.Parse(SampleGame.Tables);
        JToken Row(string table, string id) => document[table]!["items"]!.First(row => (string?)row["id"] == id);
        Row("levels", "campaign_normal_ch1_1")["dng"] = "dg_gone";
        Row("levels", "campaign_normal_ch1_1")["r_cost"] = JArray.Parse("""[{"k": "", "v": 3}]""");
        // Only glitter is expected as an error, which shows that the amounts are cut off and that
        // hc passes.
        Row("levels", "campaign_normal_ch1_1")["star_rewards"]![2] = "hc:10,glitter:1";
        // With these rewards gone nothing else gives awaken_summoner, so the error turns up at the
        // item and not at the level.
        Row("levels", "campaign_hard_ch2_5")["w_items"] = new JArray();
        // The last two numbers are equal, which makes level 5 of the skill old_colleague no better
        // than level 4. The error therefore names the skill, not the summon.
        Row("summon", "summon_wight")["level_mod"] = JArray.Parse("[0, 0, 2, 4, 6, 6]");
        Row("skills", "howl")["ln"] = "ID_SILENCE";
        Row("skills", "howl")["i"] = "no_picture";
        Row("castletalents", "def_watch_lamp")["lvl_req"]!["3"]![0] = "player_level_99";
        Row("dungeons", "dg_arena")["json"] = ((string)Row("dungeons", "dg_arena")["json"]!).Replace("runa_fire", "runa_snow");
        // Broken JSON is expected to be told as a dungeon without rooms, not to stop the run with
        // an exception.
        Row("dungeons", "dg_stair_a")["json"] = "[{";
        Row("bossskills", "ysra_water_1")["data"]![0] = "skill:cartwheel";

        // What is wrong anyway is told by the first test.
        var others = GamedataCheck.Run(Json.Read<GamedataWrapper>(SampleGame.Tables), _ => true);
        // Except takes away the errors that the undamaged tables give as well. The image test
        // refuses just the one changed name, so no bundle is needed.
        var errors = GamedataCheck.Run(document.ToObject<GamedataWrapper>()!, image => !image.EndsWith("no_picture")).Except(others);

        Assert.Equal(
            [
                "bossskills/ysra_water_1: data names 'cartwheel', which isn't in skills",
                "castletalents/def_watch_lamp: lvl_req names 'player_level_99', which isn't in achievements",
                "dungeons/dg_arena: id names 'runa_snow', which isn't in mercenaries",
                "dungeons/dg_stair_a: there are no rooms, or they can't be read",
                "items/awaken_summoner: nothing gives it",
                "levels/campaign_normal_ch1_1: dng names 'dg_gone', which isn't in dungeons",
                "levels/campaign_normal_ch1_1: r_cost has an amount without an item, or none of ''",
                "levels/campaign_normal_ch1_1: star_rewards names 'glitter', which isn't in items",
                "skills/howl: i names 'no_picture', which isn't in ui_bundle/Sarvik/CommonIcons/Skills/",
                "skills/howl: ln names 'ID_SILENCE', which isn't in localization",
                "skills/old_colleague: level 5 does the same as the one before",
            ],
            errors.Order(StringComparer.Ordinal));
    }

    /// <summary>The level-up notice and the castle's badge announce all that is listed here.</summary>
    [Fact]
    public void The_castle_offers_nothing_before_it_can_be_used()
    {
        var tables = Json.Read<GamedataWrapper>(SampleGame.Tables);
        // The player level at which all these achievements are reached is the highest of their
        // counters. The cast to int? makes Max return null for an empty list, which then counts as
        // level 1.
        int LevelFor(List<string> achievements) => achievements.Max(id => (int?)tables.Achievements.FindByPK(id)!.Counter) ?? 1;

        // A place may open later than its room, or together with it, but not earlier.
        Assert.All(tables.CastleTalentSlots.Items, slot =>
            Assert.True(LevelFor(slot.AchievementRequirements) >= tables.CastleSections.FindByPK(slot.Section)!.LevelRequirement, $"The room of place {slot.ID} opens later"));
        Assert.All(tables.CastleTalents.Items, talent =>
        {
            // No level of a talent may ask for less than the talent's own unlocking does, or it
            // would be announced while the talent is still locked.
            Assert.All(talent.LevelRequirements.Values, level => Assert.True(LevelFor(level) >= LevelFor(talent.AchievementRequirements), $"{talent.ID} is unlocked later"));
            // The largest number that can be equipped lies between 1 and the count of places that
            // take the talent. A talent that fits nowhere may still say 1, because of Math.Max.
            Assert.InRange(talent.EquipCount.Max(count => count.GetValue()), 1, Math.Max(1, tables.CastleTalentSlots.Items.Count(slot => slot.CanEquipTalent(talent))));
        });
    }

    [Fact]
    public void Every_calendar_is_long_enough_to_reach_the_next()
    {
        var tables = Json.Read<GamedataWrapper>(SampleGame.Tables);
        // The days given to a calendar must cover its UpgradeCount: with 7 reward days, 7 passes
        // and 8 fails.
        Assert.All(tables.DailyLoginCalendarData.Items, calendar =>
            Assert.InRange(calendar.UpgradeCount, 0, tables.DailyLoginRewards.Items.Count(day => day.CalendarId == calendar.Id)));
    }
}
