using Brask.Client.Gamedata;
using Brask.Server;

namespace Brask.Tests.Road;

/// <summary>
/// Two levels of the campaign, with all that a player does between them. With the environment variable ROAD it is the whole
/// road, from the first start through both chapters, and ROAD names the file for the player's diary.
/// </summary>
public sealed class WholeRoadTests() : RoadTest(isWhole ? PlayerPreset.New : PlayerPreset.AfterTutorial)
{
    private const int MaxDays = 30;

    /// <summary>The share of a level's recommended might with which he dares to try.</summary>
    private const double Courage = 0.85;

    private static readonly bool isWhole = Environment.GetEnvironmentVariable("ROAD") != null;
    private static readonly TimeSpan evening = TimeSpan.FromHours(1);

    private static ChapterLevelData? NextLevel => Tables.ChapterLevels.Items.FindAll(level => level is { GameMode: "campaign", Difficulty: "normal", ChapterID: not "tutorial" })
        .Take(isWhole ? int.MaxValue : 2).FirstOrDefault(level => !HasWon(level.ID));

    [Fact]
    public void The_road_can_be_travelled_without_paying()
    {
        PlayTutorial();
        CollectReports();
        Note("the tutorial is over");
        for (int day = 1; NextLevel != null; day++)
        {
            if (day > MaxDays)
                throw Failure($"{NextLevel.ID} is still not won.");
            SpendEvening();
        }

        Assert.True(ReplayedBattles > 1);
    }

    private void SpendEvening()
    {
        var end = Now + evening;
        ReadMail();
        bool hasLost = false;
        while (Now < end && NextLevel is { } level)
        {
            CollectRewards();
            Improve();
            JoinClan();
            if (hasLost || PartyMight < level.RecommendedMight * Courage)
                Gather();
            if (Stat.PVE.EnergyLeft < level.Cost)
            {
                Note("no keys left");
                break;
            }

            hasLost = PartyMight >= level.RecommendedMight * Courage && !Play(level);
            if (hasLost || HasWon(level.ID))
                Note($"{(hasLost ? "LOST" : "won")} {level.ID}");
        }

        if (NextLevel == null)
            return;
        Note("goes to bed");
        StayInHub(TimeSpan.FromDays(1) - (Now - (end - evening)));
    }

    private void Improve()
    {
        Summon();
        RaiseParty();
        EquipParty();
    }

    /// <summary>Everything else that makes the heroes stronger, and at least a walk over known ground.</summary>
    private void Gather()
    {
        Tell("the cellar", FightInCellar());
        Tell("the tower", ClimbTower());
        Tell("a siege", LaySiege());
        Tell("the arena", FightInArena());
        // What the map calls strong enough, the hardest first.
        var ground = Tables.ChapterLevels.Items.Where(level => level.GameMode == "campaign" && level.ChapterID != "tutorial" && IsOnMap(level))
            .OrderBy(level => level.RecommendedMight).LastOrDefault(level => level.RecommendedMight <= PartyMight);
        if (ground != null && Stat.PVE.EnergyLeft >= ground.Cost)
            Tell(ground.ID, Play(ground));
        Improve();
    }

    private void Tell(string place, bool? won)
    {
        if (won != null)
            Note($"{(won == true ? "won" : "LOST")} {place}");
    }
}
