using System.Diagnostics;
using Brask.Events;
using Engine;

namespace Brask.Benchmarks;

/// <summary>
/// What screens, battles and restarts leave behind, from the second time on. Each method names the ways from a static field on
/// which there is more every time. The goal is none, and as much of everything at the end as at the beginning.
/// </summary>
public static class LeftOverBenchmark
{
    /// <summary>Every screen that opens alone, 50 times.</summary>
    [Measure]
    public static string Screens() => Measure(game => game.VisitScreens(), warmUp: 2, rounds: 24);

    /// <summary>Won, lost and given up, in campaign, tower, siege and arena: 30 in all.</summary>
    [Measure]
    public static string Battles() => Measure(game => game.FightAllKinds(), warmUp: 1, rounds: 2);

    /// <summary>Ten of each.</summary>
    [Measure]
    public static string SignOutsAndFatalErrors() => Measure(
        game =>
        {
            game.SignOut();
            game.Fail();
        },
        warmUp: 2,
        rounds: 4);

    /// <summary>Everything three times in a window, where the driver counts too.</summary>
    [Measure]
    public static string AllInTheWindow() => !WindowRun.HasDisplay ? "needs a display" : Measure(
        game =>
        {
            game.VisitScreens();
            game.FightAllKinds();
            game.SignOut();
        },
        warmUp: 1,
        rounds: 1,
        hasWindow: true);

    private static string Measure(Action<WornGame> round, int warmUp, int rounds, bool hasWindow = false)
    {
        // That of the smallest object.
        const int MinGrowth = 24;

        using var game = new WornGame(hasWindow);
        Repeat(warmUp);
        // The first count makes the counter's own tables.
        HeapCensus.Take();
        var first = HeapCensus.Take();
        string before = Describe(first, hasWindow);
        Repeat(rounds);
        var second = HeapCensus.Take();
        Repeat(rounds);
        var third = HeapCensus.Take();
        var growth = HeapCensus.FindGrowth(first, second, third, MinGrowth * rounds).Take(20).Select(way => "\n    " + way);
        return $"{before}\n    {Describe(third, hasWindow)}{string.Concat(growth)}";

        void Repeat(int times)
        {
            for (int i = 0; i < times; i++)
                round(game);
        }
    }

    private static string Describe(HeapCensus census, bool hasWindow)
    {
        using var process = Process.GetCurrentProcess();
        return $"{census.Bytes / 1024.0 / 1024,5:F1} MB of {Environment.WorkingSet / 1024 / 1024} MB   "
            + $"{Scenes.All<Component>(inactive: true).Count} components   {Texture.Count} textures   {GameEventsManager.Instance.ListenerCount} listeners   "
            + $"{Scenes.All<SoundSource>().Count(source => source.IsPlaying)} sounds   {process.HandleCount} open files   {process.Threads.Count} threads"
            + (hasWindow && OperatingSystem.IsLinux() ? "   " + DriverObjects.Count() : "");
    }
}
