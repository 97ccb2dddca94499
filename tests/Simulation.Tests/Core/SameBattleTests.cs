/*
 * Plays battles more than once and demands equal outcomes. PlayWithCommands lets a seeded player
 * act while the manager compares two copies with the battle; Replay then runs the recorded
 * commands through a fresh battle up to the same tick. PlayedBattle keeps the result and the
 * recording of a run for the comparison. Further tests play on many threads, compare serialized
 * states, and change a copy to see that the difference is reported.
 */
namespace Brask.Tests.Core;

/// <summary>Equal input and equal commands give equal battles.</summary>
public class SameBattleTests
{
    public static TheoryData<string> Samples => [.. SampleBattles.All.Keys];

    [Theory]
    [MemberData(nameof(Samples))]
    public void Copies_stay_in_sync_and_a_replay_ends_like_its_battle(string sample)
    {
        var played = PlayWithCommands(SampleBattles.All[sample](), seed: 3);
        // The battle has to be decided before MaxTicks, so that the comparison covers its end.
        Assert.NotEqual(0, played.MatchResult);

        var replayed = Replay(SampleBattles.All[sample](), played.Commands, played.TotalTicks);
        Assert.Equal(SimResultState.DesyncStatus.InSync, played.CompareSimResults(replayed));
    }

    [Fact]
    public void Replays_of_random_battles_end_like_the_battles()
    {
        // FIRST and BATTLES choose the seeds, by default 0 to 29. With FIRST set to a reported
        // seed and BATTLES to 1, a single failing battle can be repeated.
        int first = int.Parse(Environment.GetEnvironmentVariable("FIRST") ?? "0");
        int count = int.Parse(Environment.GetEnvironmentVariable("BATTLES") ?? "30");
        Parallel.For(first, first + count, seed =>
        {
            try
            {
                var played = PlayWithCommands(RandomBattles.Create(seed), seed);
                var replayed = Replay(RandomBattles.Create(seed), played.Commands, played.TotalTicks);
                Assert.Equal(SimResultState.DesyncStatus.InSync, played.CompareSimResults(replayed));
            }
            catch (Exception e)
            {
                // Parallel.For gathers the exceptions of several battles; the seed in the message
                // tells which one failed.
                throw new InvalidOperationException($"Random battle {seed}", e);
            }
        });
    }

    /// <summary>The battle itself ticks in three parts, its two copies in one.</summary>
    private static PlayedBattle PlayWithCommands(SampleBattle sample, int seed)
    {
        var sim = sample.Start();
        sim.desiredNumTickPhases = 3;
        var player = new RandomPlayer(seed);
        var manager = new SimManager(sim, new() { DesyncSystemCount = 2, OnDesync = Fail });
        while (!sim.MatchOver && sim.TotalTicks < SampleBattle.MaxTicks)
        {
            // A tick takes several calls here, and the player may act only between two ticks, not
            // within one.
            if (!sim.TickInProgress())
                player.Act(manager);
            manager.Tick();
        }
        return new(sim);
    }

    private static PlayedBattle Replay(SampleBattle sample, List<SimSystemCommand> commands, int ticks)
    {
        // The recording travels as text.
        var recorded = SimJson.Read<List<SimSystemCommand>>(SimJson.Write(commands))!;
        var sim = sample.Start();
        var manager = new SimManager(sim, new());
        // Playback is told the length of the recorded battle. Running to that same tick count lets
        // both results be compared at the same moment.
        sim.SetupReplay(ticks, null, null);
        manager.AddReplayCommands(recorded);
        while (sim.TotalTicks < ticks)
            manager.Tick();
        return new(sim);
    }

    private static void Fail(SimDesyncReport report)
    {
        // An excerpt shows up to 200 characters before the first difference and 100 from there on.
        // With an index of 150 it starts at 0.
        int start = Math.Max(0, report.DesyncJsonStringIndex - 200);
        Assert.Fail($"""
            Tick {report.Tick}: {report.MostDissagre.Id} and {report.LeastDissagre.Id} differ
            {Excerpt(report.MostDissagre.StateJson)}
            {Excerpt(report.LeastDissagre.StateJson)}
            """);

        // The first difference lies at the latest where the shorter text ends, so start fits both
        // texts; the minimum stops the excerpt at the end of the state.
        string Excerpt(string state) => state.Substring(start, Math.Min(300, state.Length - start));
    }

    [Fact]
    public void Battles_on_many_threads_do_not_influence_each_other()
    {
        var samples = SampleBattles.All.Values.ToArray();
        // ToArray plays these battles one after another, before the parallel part starts. Each
        // sample then runs eight more times among the others, where shared mutable state could
        // change its hash.
        var alone = samples.Select(sample => sample().PlayToTheEnd().GetSimHash()).ToArray();

        Parallel.For(0, 8 * samples.Length, i =>
            Assert.Equal(alone[i % samples.Length], samples[i % samples.Length]().PlayToTheEnd().GetSimHash()));
    }

    [Fact]
    public void The_serialized_states_of_two_copies_stay_equal()
    {
        var sim = SampleBattles.WalledRoom().Start();
        var manager = new SimManager(sim, new()
        {
            DesyncSystemCount = 1,
            HashMode = SimDesyncController.HashMode.Complex,
            OnDesync = Fail,
        });
        for (int i = 0; i < 60; i++)
            manager.Tick();
        // A known health value has to appear, so the comparison above cannot have passed on states
        // that hold nothing.
        Assert.Contains("\"HealthMax\":250", sim.GetState());
        // A copy's own name in its state would make its text differ from that of the main battle.
        Assert.DoesNotContain("desync_0", manager.GetSimSystem("desync_0")!.GetState());
    }

    [Fact]
    public void A_copy_changed_from_outside_is_reported_as_a_desync()
    {
        List<SimDesyncReport> reports = [];
        var manager = new SimManager(SampleBattles.Smallest().Start(),
            new() { DesyncSystemCount = 1, OnDesync = reports.Add });
        for (int i = 0; i < 10; i++)
            manager.Tick();
        Assert.Empty(reports);

        // Only the copy loses a point, from 1000 to 999. The two texts differ from the first digit
        // on, so the reported index points to the start of the main battle's "1000".
        manager.GetSimSystem("desync_0")!.AgentController.GetLeaderAgentRegForTeam(0)!.Health--;
        manager.Tick();

        var report = Assert.Single(reports);
        // The 2 counts the main battle and its one copy.
        Assert.Equal(("main", "desync_0", 2), (report.MostDissagre.Id, report.LeastDissagre.Id, report.DesyncSystemsCount));
        Assert.StartsWith("1000", report.MostDissagre.StateJson[report.DesyncJsonStringIndex..]);
    }

    private sealed class PlayedBattle
    {
        private readonly SimResultState result;

        public PlayedBattle(SimSystem sim)
        {
            result = sim.GetSimResult();
            Commands = sim.GetSerializedCommands();
        }

        public List<SimSystemCommand> Commands { get; }
        public int MatchResult => result.MatchResult;
        public int TotalTicks => result.TotalTicks;

        public SimResultState.DesyncStatus CompareSimResults(PlayedBattle other) => result.CompareSimResults(other.result);
    }
}
