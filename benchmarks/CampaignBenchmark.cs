/*
 * Times three openings on the way into a campaign level: the map from the hub, a chapter from the
 * map, and a level's info from its card. Each measurement opens a host, brings it to the screen
 * before the tap, then repeats tap, timing and back button, so that every round starts where the
 * last one did.
 */
using System.Diagnostics;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Benchmarks;

/// <summary>The screens on the way to a campaign battle, without a window. The goal is 50 ms from each tap to the first whole frame.</summary>
public static class CampaignBenchmark
{
    [Measure]
    public static string MapFromTheHub()
    {
        using var host = HubRun.Open();
        return HubRun.Times(() =>
        {
            var time = TimeOpening(host, CampaignScreens.Campaign);
            Find<CampaignWindowController>().OnBackButton();
            HubRun.Settle(host, 90);
            return time;
        });
    }

    [Measure]
    public static string ChapterFromTheMap()
    {
        using var host = HubRun.Open();
        CampaignScreens.Campaign();
        HubRun.Settle(host, 200);
        return HubRun.Times(() =>
        {
            var time = TimeOpening(host, () => Scenes.All<MapButtonController>().Find(place => place.ChapterID == "ch1")!.OnClick());
            Find<CampaignLevelsWindowController>().OnBackButton();
            HubRun.Settle(host, 90);
            return time;
        });
    }

    [Measure]
    public static string LevelFromItsCard()
    {
        using var host = HubRun.Open();
        CampaignScreens.Chapter();
        HubRun.Settle(host, 200);
        return HubRun.Times(() =>
        {
            var time = TimeOpening(host, () => Scenes.All<LevelCellController>()[0].OnClickCell());
            Find<LevelInfoController>().OnBackButton();
            HubRun.Settle(host, 90);
            return time;
        });
    }

    private static TimeSpan TimeOpening(EngineHost host, Action tap)
    {
        long start = Stopwatch.GetTimestamp();
        tap();
        host.Frame();
        var time = Stopwatch.GetElapsedTime(start);
        // The clock has been read by now, so these frames cost nothing in the result. They let the
        // window finish opening before the caller presses its back button.
        HubRun.Settle(host, 90);
        return time;
    }

    /// <summary>
    /// Takes the last one listed, and throws when there is none.
    /// </summary>
    private static T Find<T>() where T : Component => Scenes.All<T>()[^1];
}
