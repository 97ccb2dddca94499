/*
 * Fights level, tower, siege and coliseum battles that the local server has started and compares
 * what the client's managers hold afterwards with the simulation that was played. The siege and
 * coliseum tests fetch the start through Request and hand it to a starter inside Fight, which
 * returns once the result event has filled Result. Replays are checked by simulating their input
 * again or by comparing tick totals. Managers are looked up afresh and report current state, so a
 * value to be compared after a fight has to be kept in a local before it.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Brask.Simulation.Dungeon;
using Engine;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Battle;

/// <summary>Battles that the local server starts and completes, played in the real battle mode.</summary>
public sealed class ServerBattleTests : ServerBattleTest
{
    private static SiegeManager Sieges => ServiceLocator.Require<SiegeManager>();

    private static List<string> PartyIds => ServiceLocator.Require<PartyManager>().MainParty;

    [Fact]
    public void A_level_is_loaded_fought_and_recorded_with_its_stars()
    {
        var level = Gamedata.ChapterLevels.FindByPK("campaign_hard_ch1_3")!;
        var campaigns = ServiceLocator.Require<CampaignManager>();
        // Counted before the fight because the same record is asked for again afterwards. The
        // level needs a star that is still unearned, or the count could not grow.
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
        // Read before the fight, as the status afterwards holds what the battle left of this hero.
        int storedHealth = tower.GetMercenaryStatus(PartyIds[2])!.Hp;

        Fight(() => CombatGameManager.LoadBattleLevel(floor, tower));
        // GetActivePOD hands back just an error, so a constant true stands in for the result that
        // Request expects. The floor's time and the hero's health are read after this answer has
        // come.
        Request<bool>(done => tower.GetActivePOD(error => done(error, true)));

        // The hero entered the battle with his stored health as a modifier, so wounds carry over
        // from floor to floor.
        Assert.Equal([new SimMercenaryMod(SimDungeon.MOD_CURRENTHP, storedHealth)], Battle.GameConfig.Player.Mercs[2].Mods);
        Assert.Equal(Sim.TotalSeconds, tower.UserPitOfDespair!.BattleTimeMap[floor.ID]);
        Assert.InRange(tower.GetMercenaryStatus(PartyIds[2])!.Hp, 1, 100);
    }

    [Fact]
    public void A_siege_moves_the_influence_and_the_server_hands_its_replay_back()
    {
        // Party and opponent have to be settled before the battle is started; Request returns when
        // the answer is there and fails the test on an error.
        Request<Siege>(done => Sieges.RegisterPartyAndGetOpponent(PartyIds, ["attack_soup"], done));
        var payload = new StartSiegeBattlePayload(PartyIds, ["maingate", "kitchen", "drawbridge", "keep"]);
        var start = Request<StartBattleResponse<StartSiegeResponsePayload>>(
            done => ServiceLocator.Require<BattleManager>().StartBattle(CombatModeTypes.SIEGE, payload, done));

        var result = Fight(() => BattleManager.OnStartSiegeBattle(start, payload));

        Assert.NotEqual(0, Assert.IsType<CompleteSiegeResult>(result).DeltaInfluences);
        // A new simulation is built from the returned input and the same game data. Equal hashes
        // show that the input came back from the server unchanged.
        Assert.Equal(Sim.InputHash, new SimSystem(GetReplay(start.BattleId).Input, Sim.GameDataProvider).InputHash);
    }

    [Fact]
    public void A_coliseum_battle_reports_the_points_that_it_moved()
    {
        const string Ring = "lantern_ring";
        var coliseums = ServiceLocator.Require<ColiseumManager>();
        // The ring is found by its game data id, but everything after this works with the Id of
        // the coliseum itself.
        string id = Request<List<Coliseum>>(coliseums.GetAllColiseums).Find(ring => ring.GameDataId == Ring && coliseums.IsColiseumAvailable(ring.Id))!.Id;
        Request<bool>(done => coliseums.FindOpponents(id, PartyIds, error => done(error, true)));
        // The points are copied out here because the progress is read again after the fight: with
        // 100 before and 112 after, the result has to report 12.
        var (pointsBefore, opponent) = (coliseums.UserColiseum.Progress[id].Points, coliseums.UserColiseum.Progress[id].Opponents[0]);
        var start = Request<StartBattleResponse<StartColiseumResponsePayload>>(done => ServiceLocator.Require<BattleManager>()
            .StartBattle(CombatModeTypes.COLISEUM_APVP, new StartColiseumPayload(PartyIds, id, opponent.OpponentId), done));
        var input = new ColiseumInput { ColiseumId = id, OpponentId = opponent.OpponentId, OpponentMercenaries = [.. opponent.Mercenaries.Values] };

        var result = Fight(() => BattleManager.OnStartColiseumBattle(start.BattleId, PartyIds, 3, input, start.Payload!.Seed, null));

        Assert.Equal((ResultTypes.WIN, Sim.TotalSeconds), (result.MatchResult, result.MatchDuration));
        Assert.InRange(Assert.IsType<CompleteColiseumResult>(result).DeltaPoints, 1, int.MaxValue);
        Assert.Equal(coliseums.UserColiseum.Progress[id].Points - pointsBefore, ((CompleteColiseumResult)result).DeltaPoints);
    }

    [Fact]
    public void An_uploaded_replay_comes_back_readable()
    {
        Enter();
        bool? uploaded = null;
        string? name = Battle.SimDebugManager!.SaveAndUploadReplay(success => uploaded = success);
        // Taken right after the call and before any waiting, so that the total belongs to the
        // moment at which the replay was saved.
        int ticks = Sim.TotalTicks;
        Until(() => uploaded != null);

        // The range runs from zero to the largest int and so leaves the replay's time open; Single
        // also fails if a second replay is stored.
        var stored = Assert.Single(Request<Replays>(done => ServiceLocator.Require<ReplayService>().GetByTimeRange("0", $"{int.MaxValue}", done)).ReplayList);
        Assert.Equal((true, name, ticks), (uploaded, stored.filename, SimReplay.ParseReplay(stored)!.SimResult.TotalTicks));
    }

    [Fact]
    public void A_defence_that_the_server_fought_plays_to_the_same_end()
    {
        var defence = Request<List<Battle<SiegeBattlePayload>>>(Sieges.GetSiegeDefenseHistory)[0];
        var replay = GetReplay(defence.BattleId);

        Enter(BattleReplayController.CreatePlaybackConfig(replay, null));
        // Held in a local so that the wait and the checks after the end look at the same
        // simulation.
        var sim = Sim;
        Play(() => sim.MatchOver);

        Assert.Equal((defence.ResultType, replay.SimResult.TotalTicks), (sim.MatchResult, sim.TotalTicks));
    }

    /// <summary>
    /// Turns the awaited call into the callback form that Request waits for, so an error fails the
    /// test there.
    /// </summary>
    private SimReplay.SimReplayData GetReplay(string battleId) =>
        Request<SimReplay.SimReplayData>(done => ClientUtils.RunAsync(() => Sieges.GetSiegeReplay(battleId), done));

    [Fact]
    public void Who_has_learnt_his_lesson_can_pause_while_the_tutorial_waits_for_the_battles_end()
    {
        VimoBootParams.FTEEnabled = true;
        // Taken out of the completed sequences first, because the start inside Enter has to
        // succeed.
        SettingsManager.Instance!.GetCompletedFteIds().Remove("fte_hub_01");
        Enter(() =>
        {
            Assert.True(FtueManager.CheckAndStartSequence("fte_hub_01", isPrefix: false));
            FtueManager.CatchUp("fte_hub_01", 2, evenIfCompleted: true);
        });
        FtueManager.CompleteLevelTutorial();
        Play(() => Sim.TotalSeconds >= 2 && CombatHudManager.Instance is { AcceptsKeys: true });
        // Shows that the tutorial is still at its second step when Escape is pressed, so the pause
        // is tested while it waits.
        Assert.Equal("fte_hub_01, step 2", FtueManager.GetCurrentStepId());
        PressKey(Key.Escape);
        UntilFront<CombatSettingsController>();
        VimoBootParams.FTEEnabled = false;
    }
}
