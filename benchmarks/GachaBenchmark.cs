using System.Diagnostics;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Benchmarks;

/// <summary>Draws of ten heroes, revealed one by one, without a window.</summary>
public static class GachaBenchmark
{
    private const int DRAWS = 20;

    /// <summary>
    /// The longest frame from the end of a hero's summary to the next lamp: the goal is 50 ms. And the memory after the last
    /// draw, which should be that after the first.
    /// </summary>
    [Measure]
    public static string TenHeroes()
    {
        using var host = HubRun.Open();
        GachaMode.ShowGachaMode(new());
        HubRun.Settle(host, 200);
        var heroes = ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries!
            .Where(hero => hero.GetGameData()?.IsIdol == false).DistinctBy(hero => hero.GID).Take(10).ToList();

        var frames = new List<double>();
        long first = 0, last = 0;
        for (int draw = 0; draw < DRAWS; draw++)
        {
            // The first draws are for the compiler.
            Reveal(host, heroes, draw < 2 ? [] : frames);
            last = GC.GetTotalMemory(forceFullCollection: true);
            first = draw == 0 ? last : first;
        }

        frames.Sort();
        return $"longest frame {frames[^1],6:F1} ms   p99 {frames[frames.Count * 99 / 100],6:F1} ms   memory {first >> 20} MB, then {last >> 20} MB";
    }

    private static void Reveal(EngineHost host, List<UserMercenary> heroes, List<double> frames)
    {
        var stage = ServiceLocator.Require<GachaMainController>();
        var lamp = Scenes.All<GachaRaycaster>()[0];
        stage.OpenGacha(new()
        {
            DropWrapper = new() { Drops = heroes.ConvertAll(hero => new ProductDrop { Payload = new() { Mercenary = hero } }) },
            GemPrefab = "Gem_Basic_Rig",
        });
        for (int i = 0; i < heroes.Count; i++)
        {
            while (!lamp.IsArmed)
            {
                long start = Stopwatch.GetTimestamp();
                host.Frame();
                frames.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }

            stage.StartGachaReveal();
            while (Scenes.All<GachaSummaryController>().Count == 0)
                host.Frame();
            HubRun.Settle(host, 60);
            Scenes.All<GachaSummaryController>()[0].OnBackButton();
        }

        HubRun.Settle(host, 60);
        Scenes.All<GachaMultiSummaryController>()[0].OnBackButton();
        HubRun.Settle(host, 120);
    }
}
