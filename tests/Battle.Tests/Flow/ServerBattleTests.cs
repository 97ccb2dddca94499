using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Simulation;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Battle;

/// <summary>Battles that the local server starts and completes, played in the real battle mode.</summary>
public sealed class ServerBattleTests() : BattleTest("Veteran")
{
    private static SiegeManager Sieges => ServiceLocator.Require<SiegeManager>();

    private static List<string> PartyIds => ServiceLocator.Require<PartyManager>().MainParty;

    [Fact]
    public void A_level_is_loaded_fought_and_recorded_with_its_stars()
    {
        var level = Gamedata.ChapterLevels.FindByPK("campaign_hard_ch1_3")!;
        var campaigns = ServiceLocator.Require<CampaignManager>();
        int stars = campaigns.GetUserCampaignLevel(level.ID)!.Stars.Count(star => star.Value);

        var result = Fight(() => CombatGameManager.LoadBattleLevel(level, supportId: "bot_1"));

        Assert.Equal(ResultTypes.WIN, result.MatchResult);
        Assert.Contains(result.Rewards, drop => drop.Key == "sc");
        Assert.True(campaigns.GetUserCampaignLevel(level.ID)!.Stars.Count(star => star.Value) > stars);
    }

    [Fact]
    public void A_tower_floor_reports_health_and_time()
    {
        var tower = ServiceLocator.Require<PODManager>();
        var floor = tower.GetCurrentLevel()!;

        Fight(() => CombatGameManager.LoadBattleLevel(floor, tower));
        Request<bool>(done => tower.GetActivePOD(error => done(error, true)));

        Assert.InRange(tower.UserPitOfDespair!.BattleTimeMap[floor.ID], Sim.TotalSeconds, Sim.TotalSeconds + 2);
        Assert.InRange(tower.GetMercenaryStatus(PartyIds[2])!.Hp, 1, 100);
    }

    [Fact]
    public void A_siege_moves_the_influence_and_the_server_hands_its_replay_back()
    {
        Request<Siege>(done => Sieges.RegisterPartyAndGetOpponent(PartyIds, [], done));
        var payload = new StartSiegeBattlePayload(PartyIds, ["maingate", "kitchen", "drawbridge", "keep"]);
        var start = Request<StartBattleResponse<StartSiegeResponsePayload>>(
            done => ServiceLocator.Require<BattleManager>().StartBattle(CombatModeTypes.SIEGE, payload, done));

        var result = Fight(() => BattleManager.OnStartSiegeBattle(start, payload));

        Assert.NotEqual(0, Assert.IsType<CompleteSiegeResult>(result).DeltaInfluences);
        Assert.Equal(Sim.InputHash, new SimSystem(GetReplay(start.BattleId).Input, Sim.GameDataProvider).InputHash);
    }

    [Fact]
    public void A_defence_that_the_server_fought_plays_to_the_same_end()
    {
        var defence = Request<List<Battle<SiegeBattlePayload>>>(Sieges.GetSiegeDefenseHistory)[0];
        var replay = GetReplay(defence.BattleId);

        Enter(BattleReplayController.CreatePlaybackConfig(replay, null));
        var sim = Sim;
        Play(() => sim.MatchOver);

        Assert.Equal((defence.ResultType, replay.SimResult.TotalTicks), (sim.MatchResult, sim.TotalTicks));
    }

    private CompleteBattleResult Fight(Action start)
    {
        CompleteBattleResult? result = null;
        using var listeners = new EventListeners();
        listeners.Listen(GameEventsConstants.ON_EVENT_MATCH_RESULTS, payload => result = (CompleteBattleResult?)payload);
        // The banners for experience and coins are not part of the battle.
        listeners.Listen(GameEventsConstants.ON_EVENT_MATCH_RESULTS, ServiceLocator.Require<GlobalNotifierManager>().CleanUp);
        Enter(start);
        PlayToTheEnd();
        Until(() => result != null, "the battle's result");
        return result!;
    }

    private SimReplay.SimReplayData GetReplay(string battleId) =>
        Request<SimReplay.SimReplayData>(done => ClientUtils.RunAsync(() => Sieges.GetSiegeReplay(battleId), done));

    private T Request<T>(Action<Action<ResponseError?, T?>> request)
    {
        (ResponseError? Error, T? Result)? answer = null;
        request((error, result) => answer = (error, result));
        Until(() => answer != null, "the server's answer");
        Assert.Null(answer!.Value.Error);
        return answer.Value.Result!;
    }
}
