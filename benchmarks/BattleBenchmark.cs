/*
 * Measures the battle simulation alone, without engine or screen. Two benchmarks tick a crowd that
 * StartCrowd has already brought into the fight, and the third plays whole small battles to their
 * end. Each calls WarmUp first, so that compiling doesn't count.
 */
using System.Diagnostics;
using Brask.Simulation;
using Brask.Simulation.Samples;

namespace Brask.Benchmarks;

public static class BattleBenchmark
{
    private const int SteadyTicks = 3000;

    /// <summary>Four heroes against twenty foes on one core.</summary>
    [Measure]
    public static string TickOfACrowd()
    {
        WarmUp();
        var sim = StartCrowd();
        string steps = Benchmark.Steps(SteadyTicks, () => sim.UpdateTick());
        // A finished battle has little left to do, so its times would flatter the row; the row
        // tells of the end instead.
        return sim.MatchOver ? $"ended after {sim.TotalTicks} ticks" : steps;
    }

    /// <summary>A battle must not get slower while it lasts.</summary>
    [Measure]
    public static string FirstAndLastTicksOfACrowd()
    {
        WarmUp();
        var sim = StartCrowd();
        double first = Time(sim, 300);
        // 300 ticks at first, 2400 here and 300 at last make up the 3000 of SteadyTicks.
        Time(sim, SteadyTicks - 600);
        return $"{first,10:F1} µs at first, {Time(sim, 300):F1} µs at last";
    }

    [Measure]
    public static string WholeBattles()
    {
        const int count = 200;
        WarmUp();
        long start = Stopwatch.GetTimestamp();
        int ticks = 0;
        for (int i = 0; i < count; i++)
            ticks += SampleBattles.WalledRoom().PlayToTheEnd().TotalTicks;
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        // A battle second has 30 ticks: 180000 ticks in 4 s are 6000 battle seconds, or 1500 times
        // real time.
        return $"{count / seconds,10:F0} battles a second, {ticks / 30 / seconds:F0} times real time";
    }

    // The runtime needs about a second until it has compiled the hot paths to its best.
    private static void WarmUp()
    {
        long start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start).TotalSeconds < 1.5)
            Time(StartCrowd(), SteadyTicks);
    }

    private static SimSystem StartCrowd()
    {
        var sim = SampleBattles.Crowd().Start();
        Time(sim, 200);
        // Stamped with the tick the battle has reached, so the command is made only after the 200
        // ticks.
        sim.AddUserCommands([new SimCommand_ActivateSupportMerc(sim.TotalTicks, 0)]);
        return sim;
    }

    /// <summary>Microseconds a tick.</summary>
    private static double Time(SimSystem sim, int ticks)
    {
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < ticks; i++)
            sim.UpdateTick();
        return Stopwatch.GetElapsedTime(start).TotalMicroseconds / ticks;
    }
}
