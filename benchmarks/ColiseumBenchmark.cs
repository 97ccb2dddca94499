using Brask.Sarvik.UI;
using Engine;

namespace Brask.Benchmarks;

/// <summary>The arena, without a window. The goal is 50 ms from each tap to the first whole frame, which needs the server's answer.</summary>
public static class ColiseumBenchmark
{
    [Measure]
    public static string ListFromTheHub()
    {
        using var host = HubRun.Open();
        return HubRun.Times(() => HubRun.TimeOpening<ColiseumCellWidget>(host, ColiseumScreens.Arena));
    }

    [Measure]
    public static string SeasonFromTheList()
    {
        using var host = HubRun.Open();
        return HubRun.Times(() =>
        {
            // Closing the season leads back to the hub.
            ColiseumScreens.Arena();
            HubRun.Settle(host, 200);
            return HubRun.TimeOpening<ColiseumMainTabController>(host, () => Scenes.All<ColiseumCellWidget>()[0].ClickedButton());
        });
    }

    [Measure]
    public static string OpponentsForTheParty()
    {
        using var host = HubRun.Open();
        return HubRun.Times(() => HubRun.TimeOpening<ColiseumOpponentListCell>(host, ColiseumScreens.ArenaOpponents));
    }
}
