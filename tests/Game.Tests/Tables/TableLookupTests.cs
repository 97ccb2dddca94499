/*
 * Checks the lookups of the table classes at their edges: below the first row, between two rows,
 * at the last one and beyond it. Each test reads a few rows from JSON through the Json helper,
 * asks one or two lookups and compares the answers. No state is shared between the tests, so each
 * shows all the data that its results come from.
 */
using Brask.Client.Gamedata;
using Brask.Simulation.Dungeon;

namespace Brask.Tests.GameData;

public class TableLookupTests
{
    [Fact]
    public void Levels_and_sizes_beyond_a_table_keep_to_its_end()
    {
        var evolution = Json.Read<EvolutionData>("""{"xp_per_level":[100,200,300]}""");
        // Level 1 reads the first entry. Level 7 lies beyond the three entries and gets the last,
        // 300.
        Assert.Equal([100, 300, 300], new[] { 1, 3, 7 }.Select(evolution.GetXpForLevelUp));

        var inventory = Json.Table<MercInventoryWrapper>("""{"cap":50},{"cap":75},{"cap":100}""", pk: "cap");
        // The next row is the one after the given capacity, so 75 leads to 100 and 100 to null.
        Assert.Equal(100, inventory.GetNext(75)!.Cap);
        Assert.Null(inventory.GetNext(100));
        Assert.Equal(100, inventory.GetMaxCapacity());
        // Without rows the highest level is 0, but the highest evolution is -1.
        Assert.Equal((0, -1), (new PlayerExperienceWrapper().GetMaxLevel(), new EvolutionDataWrapper().GetMaxEvo()));

        var streaks = Json.Table<ColiseumStreakModifierWrapper>("""{"streak":1},{"streak":2,"pt_mult":1.5}""", pk: "streak");
        // A streak of 9 has no row and takes that of the longest streak, 2.
        Assert.Equal(1.5f, streaks.GetStreakModifier(9)!.PointMultiplier);
    }

    /// <summary>
    /// The next count is the first one above what is equipped, so 2 leads to 4. At the last count
    /// it stays at 6.
    /// </summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(2, 4)]
    [InlineData(4, 6)]
    [InlineData(6, 6)]
    public void A_talisman_set_tells_its_next_bonus(int equipped, int next) =>
        Assert.Equal(next, Json.Read<TalismanSetData>("""{"set_bonus_count":[2,4,6]}""").GetNextSetCount(equipped));

    [Fact]
    public void Achievements_open_the_levels_of_a_castle_talent()
    {
        // Level 1 has no entry in lvl_req and is open from the start.
        var talent = Json.Read<CastleTalentData>(
            """{"mlv":4,"equip_count":[{"k":2,"v":1},{"k":4,"v":3}],"lvl_req":{"2":["a"],"3":["b"],"4":["c"]}}""");

        Assert.Equal(1, talent.GetCurrentMaxLevel(new HashSet<string>()));
        // "c" would open level 4, but level 3 lacks its "b", so the climb ends at 2.
        Assert.Equal(2, talent.GetCurrentMaxLevel(new HashSet<string> { "a", "c" }));
        Assert.Equal(4, talent.GetCurrentMaxLevel(new HashSet<string> { "a", "b", "c" }));
        Assert.Equal((2, 3), CompareLevels(["a"], ["a", "b"]));
        // The pair starts as (0, 0), so (1, 1) shows that the callback runs even when nothing has
        // changed.
        Assert.Equal((1, 1), CompareLevels([], []));

        // Level 1 asks for no achievement, so the refusing check does not matter. Level 2 asks for
        // "a" and is refused, and from 4, the maximum, nothing leads further even if everything is
        // granted.
        Assert.True(talent.CanUpgrade(0, _ => false));
        Assert.False(talent.CanUpgrade(1, _ => false));
        Assert.False(talent.CanUpgrade(4, _ => true));
        // The entry with the highest k not above the level counts: level 1 has none and gets 0,
        // level 3 uses that of 2, and level 4 has its own.
        Assert.Equal([0, 1, 3], new[] { 1, 3, 4 }.Select(talent.GetMaxEquipCountForLevel));

        (int Before, int After) CompareLevels(HashSet<string> before, HashSet<string> after)
        {
            (int, int) levels = default;
            talent.GetMaxLevelsWithAchievements(before, after, (oldMax, newMax) => levels = (oldMax, newMax));
            return levels;
        }
    }

    /// <summary>
    /// Gold needs both 500 points and a rank of 10 or better, so rank 11 falls back to silver. A
    /// score below the 10 of bronze still gives bronze.
    /// </summary>
    [Theory]
    [InlineData(0, 1, "bronze")]
    [InlineData(500, 11, "silver")]
    [InlineData(500, 10, "gold")]
    public void Influence_and_rank_give_the_league(int influence, int rank, string league)
    {
        var leagues = Json.Table<CastleSiegeRankingsDataWrapper>(
            """{"rank":"bronze","score_req":10},{"rank":"silver","score_req":100},{"rank":"gold","score_req":500,"limit":10}""");
        Assert.Equal(league, leagues.GetLeagueForScores(influence, rank)!.ID);
    }

    [Fact]
    public void Enemies_are_previewed_from_the_rarest_down()
    {
        // Only rows with "hide" set are previewed here, so "ghost" drops out, as does "unknown",
        // which has no row.
        var heroes = Json.Table<MercenaryWrapper>(
            """{"id":"imp","hide":true},{"id":"orc","hide":true},{"id":"king","hide":true},{"id":"ghost"},{"id":"friend","hide":true}""");
        // "friend" stands in the entry with t 0, and its second place in the last entry does not
        // bring it into the preview either.
        var dungeon = SimDungeonModel.CreateDungeonModel("d",
            """
            [{"v":[
                {"t":0,"e":[{"id":"friend"}]},
                {"e":[{"id":"imp","r":2},{"id":"ghost"},{"id":"unknown"},{"id":"orc","r":2},{"id":"imp","r":5}]},
                {"e":[{"id":"king","r":2,"e":2,"l":7},{"id":"friend","e":5}]}]}]
            """);
        var level = new ChapterLevelData();

        var enemies = level.EnemyPreviews(dungeon, heroes);

        // All three first appear with r 2 and come out in the reverse of that order. The second
        // "imp", with r 5, neither adds an entry nor moves the first one.
        Assert.Equal(["king", "orc", "imp"], enemies.Select(enemy => enemy.ID));
        Assert.Equal((true, true, 7), (enemies[0].Boss, enemies[0].UsesSkills, enemies[0].Level));
        // The level keeps its first answer, so later arguments are ignored, even null and an empty
        // table.
        Assert.Same(enemies, level.EnemyPreviews(null, new()));
    }

    [Fact]
    public void Stars_have_their_own_rewards()
    {
        var level = Json.Read<ChapterLevelData>("""{"star_rewards":["a:1,b:2, d:4"," c:3 "],"nxt":["","x"]}""");

        // Blanks at the start of the whole text go, but one after a comma stays, so " d" keeps its
        // blank while "c" below has none.
        Assert.Equal([new("a", 1), new("b", 2), new(" d", 4)], level.GetStarReward(0)!);
        Assert.Equal([new("c", 3)], level.GetStarReward(1)!);
        Assert.Null(level.GetStarReward(2));
        // The first entry is returned although it is empty; it does not move on to "x".
        Assert.Equal("", level.GetNextLevel());
    }

    [Fact]
    public void Lines_of_a_dialogue_come_in_their_order()
    {
        var dialogues = Json.Table<DialogueWrapper>(
            """{"id":"d","seq":2,"line_speed":"1.5"},{"id":"e"},{"id":"d","seq":1,"line_speed":"","wait_seconds":"x"}""");

        var lines = dialogues.GetDialogueSequence("d");

        // Sorting by seq puts the later row first. An empty or missing number gives -1, while one
        // that cannot be read, such as "x", gives 0.
        Assert.Equal([(-1f, 0f), (1.5f, -1f)], lines.Select(line => (line.LineSpeed(), line.WaitSeconds())));
    }

    [Fact]
    public void Login_days_and_milestones_show_the_next_goal()
    {
        var bonuses = Json.Table<LoginBonusRewardsDataWrapper>(
            """{"required_days":3},{"required_days":7},{"required_days":14}""", pk: "required_days");
        // On day 8 with 3 claimed, 7 is the next reward and has been reached. With 7 claimed the
        // next would be 14, which is still ahead, so the answer is null.
        Assert.Equal(7, bonuses.GetNextClaimableReward(8, 3)!.RequiredDays);
        Assert.Null(bonuses.GetNextClaimableReward(8, 7));
        Assert.Equal(14, bonuses.GetNextBonusReward(7)!.RequiredDays);
        Assert.Null(bonuses.GetNextBonusReward(14));

        var milestones = Json.Read<List<MilestoneRewardsData>>("""[{"m_points":100},{"m_points":200},{"m_points":300}]""");
        // The list repeats the points once for each milestone, and next is the index of the first
        // one not reached, here that of 200.
        Assert.Equal([150, 150, 150], MilestoneRewardsData.GetMilestonePoints(milestones, 150, out int next));
        Assert.Equal(1, next);
        // With all milestones reached the index stays at the last one, 2, instead of running past
        // the list.
        MilestoneRewardsData.GetMilestonePoints(milestones, 300, out next);
        Assert.Equal(2, next);
        Assert.Equal([5], MilestoneRewardsData.GetMilestonePoints(null, 5, out next));
        Assert.Equal(0, next);
    }

    /// <summary>
    /// The name is split at the underscore. An unreadable number also empties the type and gives 0,
    /// while a name without an underscore gives -1.
    /// </summary>
    [Theory]
    [InlineData("slots_3", "slots", 3, "ID_UNLOCK_SLOTS")]
    [InlineData("slots_x", "", 0, "ID_UNLOCK_")]
    [InlineData("slots", "", -1, "ID_UNLOCK_")]
    public void A_district_names_what_it_unlocks(string feature, string type, int value, string text)
    {
        var unlock = new DistrictProgressionUnlock(feature);
        Assert.Equal((type, value, text), (unlock.UnlockType, unlock.Value, unlock.LocId));
    }
}
