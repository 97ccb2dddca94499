using System.Diagnostics;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Benchmarks;

/// <summary>The details of heroes of a player who has 500, without a window.</summary>
public static class HeroDetailsBenchmark
{
    private const int HEROES = 40;

    /// <summary>From the tap on a card to the first frame with all of the details. The goal is 50 ms.</summary>
    [Measure]
    public static string OpenedDetails()
    {
        using var host = RosterBenchmark.OpenRoster(out _);
        var times = new List<double>(HEROES);
        foreach (var hero in ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries!.Where(hero => hero.GetGameData()?.IsIdol == false).Take(HEROES))
        {
            long start = Stopwatch.GetTimestamp();
            PartyManagementMode.ShowPartyMode(new() { RequiredScreen = PartyManagementMode.ScreenName.CharacterInfo, UserMercenary = hero });
            var details = WindowsManager.GetLayerComponent<CharacterInfoController>(UILayer.SCREEN)!;
            do
                host.Frame();
            while (details.ModelWidget.CharacterModel == null || Scenes.All<CharacterInfoTab>().Count == 0);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            HubRun.Settle(host, 60);
            details.OnBackButton();
            HubRun.Settle(host, 60);
        }

        var measured = times.Skip(HEROES / 4).Order().ToList();
        return $"{measured.Average(),6:F1} ms   longest {measured[^1],6:F1} ms";
    }
}
