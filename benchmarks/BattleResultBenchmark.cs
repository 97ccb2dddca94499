using System.Diagnostics;
using Brask.Pellam;
using Brask.Sarvik.Managers;
using Brask.Simulation;
using Brask.Simulation.Samples;
using Newtonsoft.Json;

namespace Brask.Benchmarks;

public static class BattleResultBenchmark
{
    private const int ThreeMinutes = 3 * 60 * 30;

    /// <summary>Three minutes in which the stick never rests. The payload is built and written within one frame of 33 ms.</summary>
    [Measure]
    public static string BuildAndWritePayload()
    {
        var sim = SampleBattles.Crowd().Start();
        for (int tick = 0; tick < ThreeMinutes; tick++)
        {
            sim.AddUserCommands([new SimCommand_PlayerMove(sim.TotalTicks, 0, new(tick % 500, 100), new(0, 1), 100)]);
            sim.UpdateTick();
        }
        // By the end of a battle, earlier requests have warmed the serializer up, but not these classes.
        JsonConvert.SerializeObject(new LevelInput(), JsonConfig.ServerRecords());
        long start = Stopwatch.GetTimestamp();
        int length = Write(sim).Length;
        double first = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        return $"{Benchmark.Steps(50, () => Write(sim), warmUp: 5)}   first time {first:F0} ms, {length / 1024} kB";
    }

    private static string Write(SimSystem sim) => JsonConvert.SerializeObject(
        new CompleteCampaignData { ReplayData = new(sim, "1", "1"), GameEventLog = sim.GameEventLog, SimPlayer = sim.CurrentState.players[0] },
        JsonConfig.ServerRecords());
}
