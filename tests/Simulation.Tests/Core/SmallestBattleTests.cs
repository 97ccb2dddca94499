namespace Brask.Tests.Core;

public class SmallestBattleTests
{
    // The first number is the one that TICK carries: all events of a tick are told together at its end.
    private const string Course = """
        0 START_ROOM
        1 SPAWN 1000 at 0, 0
        2 PLAYER_READY
        33 SPAWN 2000 at 0, 200
        36 COMBAT_TARGET 2000 takes 1000
        40 COMBAT_TARGET 1000 takes 2000
        40 ATTACK 1000 with hit
        44 ADJUST_HEALTH 1000 changes 2000 by -100 to 150
        46 ATTACK 2000 with hit
        50 ADJUST_HEALTH 2000 changes 1000 by -25 to 975
        53 ADJUST_HEALTH 1000 changes 2000 by -100 to 50
        58 FINISH_BASIC_ATTACK 1000
        59 ADJUST_HEALTH 2000 changes 1000 by -25 to 950
        60 ATTACK 1000 with hit
        64 DEATH 2000
        64 COMBAT_TARGET 2000 takes 0
        64 ADJUST_HEALTH 1000 changes 2000 by -100 to 0
        65 COMPLETE_WAVE
        65 COMPLETE_DUNGEON
        65 END_MATCH
        """;

    [Fact]
    public void One_hero_beats_one_foe_tick_by_tick()
    {
        var sample = SampleBattles.Smallest();
        var course = new BattleCourse(sample.Start());

        var result = course.PlayToTheEnd().GetSimResult();

        Assert.Equal(Course, course.ToString());
        Assert.Equal((int)SimSystem.ResultTypes.WIN, result.MatchResult);
        Assert.Equal(66, result.TotalTicks);
        Assert.Equal(new Dictionary<string, int> { ["h1"] = 94 }, course.End!.playerHealth);
        Assert.Equal("foe", Assert.IsType<SimGameDeathEventData>(Assert.Single(course.End.gameEventLog.GameEvents).Arg).CharacterType);
    }

    [Fact]
    public void Only_the_foe_depends_on_the_seed()
    {
        var sample = SampleBattles.Smallest();
        for (int seed = 0; seed < 30; seed++)
        {
            sample.Input.Config.Seed = seed;
            var course = new BattleCourse(sample.Start());
            course.PlayToTheEnd();
            Assert.Equal(OfHero(Course), OfHero(course.ToString()));
        }

        static IEnumerable<string> OfHero(string course) =>
            course.Split('\n').Where(line => line.Contains("ATTACK 1000") || line.Contains("1000 changes"));
    }
}
