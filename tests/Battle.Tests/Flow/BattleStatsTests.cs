/*
 * Checks the statistics that a battle gathers for its star objectives. CombatStatsManager hears
 * simulation events and keeps its numbers in CurrentStats, which GetStarResults compares with the
 * level's objectives. Some tests play a whole battle, while others hand the manager single events
 * or set a number directly.
 */
using Brask.Gameplay.Combat;
using Brask.Simulation;
using static Brask.Client.Gamedata.GameStatsData;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Battle;

public sealed class BattleStatsTests : BattleTest
{
    private static CombatStatsManager Stats => CombatStatsManager.Instance!;

    [Fact]
    public void A_won_battle_counts_its_kills_time_and_survivors()
    {
        Enter(Config(strong: true));
        PlayToTheEnd();

        int enemyDeaths = Sim.GameEventLog.GameEvents.Count(logged => logged.Arg is SimGameDeathEventData { Team: not 0 });
        // Deaths in the log are an upper bound, since an enemy may die without being counted as a
        // kill.
        Assert.InRange(Stats.CurrentStats[StatTypes.KILL_X_ENEMY], 1, enemyDeaths);
        Assert.Equal(Sim.TotalSeconds, Stats.CurrentStats[StatTypes.WIN_IN_X_SECONDS]);
        Assert.Equal(3, Stats.CurrentStats[StatTypes.X_ALLY_REMAINING]);
        Assert.True(Stats.CurrentStats[StatTypes.X_HEALTH_REMAINING] > 50);
    }

    [Fact]
    public void Only_who_still_stands_counts_for_the_health_that_is_left()
    {
        Enter(control: AutoControlStates.MANUAL);
        Sim.AgentController.GetAllLivingAgentsByTeam(SimAgentController.PLAYER_TEAM)[1].Registers.Health = 0;
        Stats.OnSimEvent(new(null, SimEventTypes.END_MATCH, null));
        // The two left standing are unhurt, which makes 100. Including the fallen one at 0 would
        // pull the average down to about 67.
        Assert.Equal((2, 100), (Stats.CurrentStats[StatTypes.X_ALLY_REMAINING], Stats.CurrentStats[StatTypes.X_HEALTH_REMAINING]));
    }

    /// <summary>
    /// A negative amount is damage and a positive one a heal. USE_NO_HEALS stands at 1 until a heal
    /// sets it to 0.
    /// </summary>
    [Theory]
    [InlineData(-5, true, 1, 0, 1)]
    [InlineData(5, false, 0, 1, 0)]
    public void Crits_and_heals_are_told_apart(int amount, bool critical, int crits, int heals, int noHeals)
    {
        Enter(control: AutoControlStates.MANUAL);
        Stats.OnSimEvent(new(null, SimEventTypes.ADJUST_HEALTH, new SimEvent.AdjustHealthInfo { amount = amount, critical = critical }));

        var stats = Stats.CurrentStats;
        Assert.Equal((crits, heals, noHeals), (stats[StatTypes.LAND_X_CRITS], stats[StatTypes.USE_X_HEALS], stats[StatTypes.USE_NO_HEALS]));
    }

    [Theory]
    [InlineData(StatTypes.WIN_IN_X_SECONDS, 60, true)]
    [InlineData(StatTypes.WIN_IN_X_SECONDS, 61, false)]
    [InlineData(StatTypes.KILL_X_ENEMY, 89, false)]
    [InlineData(StatTypes.KILL_X_ENEMY, 90, true)]
    public void Two_stars_on_one_statistic_are_achieved_together(StatTypes stat, int current, bool achieved)
    {
        Enter();
        string id = Gamedata.GameStats.Items.First(data => data.ID.Equals($"{stat}", StringComparison.OrdinalIgnoreCase)).ID;
        // Both objectives share one id and so one entry in the result, which is true when both are
        // met. 61 seconds meet 90 but miss 60, and 89 kills meet 60 but miss 90. The unknown id
        // yields no entry.
        Stats.LevelData = Stats.LevelData! with { StarObjectives = [new(id, 60), new(id, 90), new("unknown", 1)] };
        Stats.CurrentStats[stat] = current;

        Assert.Equal(new() { [id] = achieved }, Stats.GetStarResults());
    }
}
