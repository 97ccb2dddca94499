using Brask.Sarvik.UI;
using Engine;

namespace Brask.Benchmarks;

/// <summary>The arena, without a window. The goal is 50 ms from each tap to the first whole frame, which needs the server's answer.</summary>
public static class ColiseumBenchmark
{
    [Measure]
    public static string ListFromTheHub()
    {
        using var host = RosterBenchmark.OpenHub();
        return RosterBenchmark.Times(() => RosterBenchmark.TimeOpening<ColiseumCellWidget>(host, ColiseumScreens.Arena));
    }

    [Measure]
    public static string SeasonFromTheList()
    {
        using var host = RosterBenchmark.OpenHub();
        return RosterBenchmark.Times(() =>
        {
            // Closing the season leads back to the hub.
            ColiseumScreens.Arena();
            RosterBenchmark.Settle(host, 200);
            return RosterBenchmark.TimeOpening<ColiseumMainTabController>(host, () => Scenes.All<ColiseumCellWidget>()[0].ClickedButton());
        });
    }

    [Measure]
    public static string OpponentsForTheParty()
    {
        using var host = RosterBenchmark.OpenHub();
        return RosterBenchmark.Times(() => RosterBenchmark.TimeOpening<ColiseumOpponentListCell>(host, ColiseumScreens.ArenaOpponents));
    }
}
