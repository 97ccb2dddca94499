/*
 * Measures the hitch a player may feel when a finished battle is reported. A crowd battle is
 * played for three minutes with a new move command each tick, so that its replay is large, and is
 * then reported twenty times through the client's battle service while the host draws frames. The
 * server's route for it is replaced by one that does nothing, which leaves the work of building,
 * sending and receiving.
 */
using System.Diagnostics;
using Brask.Client;
using Brask.Client.Service;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.Managers;
using Brask.Server;
using Brask.Simulation;
using Brask.Simulation.Samples;

namespace Brask.Benchmarks;

public static class BattleResultBenchmark
{
    private const int ThreeMinutes = 3 * 60 * 30;

    /// <summary>Three minutes in which the stick never rests, from building the payload to the server's answer. Goal: 33 ms.</summary>
    [Measure]
    public static string Longest_frame_of_the_report() => ConnectionBenchmark.SignedIn(PlayerPreset.AfterTutorial, host =>
    {
        var sim = PlayThreeMinutes();
        using var accepting = ClientManager.Instance!.Get<PreparedSession>()!.Server.Routes.Replace("/battle/complete", (PlayerCall _) => { });
        var longest = Enumerable.Range(0, 20).Select(_ =>
        {
            double building = 0;
            var frames = ConnectionBenchmark.PlayUntilDone(host, done =>
            {
                long start = Stopwatch.GetTimestamp();
                Report(sim).ContinueWith(_ => done());
                // Covers only what CompleteBattleAsync does before it hands back its task, which
                // is what holds up the caller. The rest shows in the frames, so the longer of the
                // two is taken.
                building = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            });
            return Math.Max(building, frames.Max());
        }).ToList();
        return $"first time {longest[0]:F1} ms   mean {longest.Average():F1} ms   max {longest.Max():F1} ms";
    });

    private static SimSystem PlayThreeMinutes()
    {
        var sim = SampleBattles.Crowd().Start();
        for (int tick = 0; tick < ThreeMinutes; tick++)
        {
            // The first number runs from 0 to 499 and starts again, so no two commands in a row
            // are alike: tick 1234 gives 234.
            sim.AddUserCommands([new SimCommand_PlayerMove(sim.TotalTicks, 0, new(tick % 500, 100), new(0, 1), 100)]);
            sim.UpdateTick();
        }
        return sim;
    }

    private static Task Report(SimSystem sim) =>
        ServiceLocator.Require<BattleService>().CompleteBattleAsync<CompleteCampaignData, CompleteCampaignResponsePayload>(
            CombatModeTypes.CAMPAIGN,
            new() { ReplayData = SimReplay.Record(sim), GameEventLog = sim.GameEventLog, SimPlayer = sim.CurrentState.players[0] });
}
