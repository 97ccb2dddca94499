using System.Diagnostics;
using Engine;

namespace Brask.Benchmarks;

/// <summary>
/// What screens, battles and restarts leave behind. Each method names the ways from a static field on which there are more
/// objects every time. The goal is none, and as many open files and threads at the end as at the beginning.
/// </summary>
public static class LeftOverBenchmark
{
    /// <summary>Every screen that opens alone, ten times.</summary>
    [Measure]
    public static string Screens() => Measure(game => game.VisitScreens(), warmUp: 2, rounds: 4);

    /// <summary>Won, lost and given up, in campaign, tower, siege and arena: 30 in all.</summary>
    [Measure]
    public static string Battles() => Measure(game => game.FightAllKinds(), warmUp: 1, rounds: 2);

    [Measure]
    public static string SignOutsAndFatalErrors() => Measure(
        game =>
        {
            game.SignOut();
            game.Fail();
        },
        warmUp: 1,
        rounds: 3);

    private static string Measure(Action<WornGame> round, int warmUp, int rounds)
    {
        // Enough to pass over the server's log of answers and what the runtime keeps for itself.
        const int MinGrowth = 2;

        using var game = new WornGame();
        Repeat(warmUp);
        // The first count makes the counter's own tables.
        HeapCensus.Take();
        var (first, before) = (HeapCensus.Take(), Describe());
        Repeat(rounds);
        var second = HeapCensus.Take();
        Repeat(rounds);
        var third = HeapCensus.Take();
        var growth = HeapCensus.FindGrowth(first, second, third, MinGrowth * rounds).Take(20).Select(way => "\n    " + way);
        return $"{before}\n    {Describe()}{string.Concat(growth)}";

        void Repeat(int times)
        {
            for (int i = 0; i < times; i++)
                round(game);
        }
    }

    private static string Describe()
    {
        long bytes = GC.GetTotalMemory(forceFullCollection: true);
        using var process = Process.GetCurrentProcess();
        return $"{bytes / 1024.0 / 1024,5:F1} MB   {Scenes.All<Component>(inactive: true).Count} components   {Texture.Count} textures   "
            + $"{process.HandleCount} open files   {process.Threads.Count} threads";
    }
}
