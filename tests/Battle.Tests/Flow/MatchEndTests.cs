/*
 * Checks what happens once a match is over: leaving the battle despite errors, telling the hub
 * where the player came from, and building the payloads for the server. The payload tests pass
 * their objects through the server's JSON settings and read the result as plain JSON. For the
 * tower, the replay is also read back and simulated again, which must lead to the same result as
 * the battle played on screen.
 */
using Brask.Gameplay.Combat;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using static Brask.Sarvik.GameModeManager;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Battle;

public sealed class MatchEndTests : BattleTest
{
    private static GameModeManager Modes => GameModeManager.Instance!;

    [Fact]
    public void A_failure_before_the_server_call_leads_out_of_the_battle()
    {
        Enter();
        // Registered after Enter, so that the battle starts with working analytics and the failure
        // falls into its end.
        ServiceLocator.Register<IAnalyticsManager>(new BrokenAnalytics());
        Battle.ForfeitMatch();

        Play(() => Modes.CurrentModeType != GameModeType.CombatMode, maxSeconds: 10);
        Assert.Contains("Error completing battle! e=broken", Errors);
    }

    [Fact]
    public void A_level_that_cannot_start_says_so_once_and_ends_the_running_battle()
    {
        Enter();
        Until(() => Device.Current.StayAwake && !WindowsManager.Instance!.IsFading);
        int refusals = 0;
        // Without a level nothing can start. The callback must come once, and the battle that was
        // running must not be left standing.
        CombatGameManager.LoadBattleLevel(null, OnErrorLoadingLevel: () => refusals++);

        Until(() => CombatGameManager.Instance == null);
        Assert.Equal(1, refusals);
    }

    /// <summary>
    /// The level id goes along for the campaign, the tower and the coliseum but is empty for a
    /// siege, and the campaign alone reopens the screen before the battle. A coliseum battle with
    /// an empty coliseum id is told as NONE, as there is no season to return to.
    /// </summary>
    [Theory]
    [InlineData(CombatModeTypes.CAMPAIGN, null, CombatModeTypes.CAMPAIGN, FIRST_LEVEL, true)]
    [InlineData(CombatModeTypes.TOWERDUNGEON, null, CombatModeTypes.TOWERDUNGEON, FIRST_LEVEL, false)]
    [InlineData(CombatModeTypes.COLISEUM_APVP, "arena", CombatModeTypes.COLISEUM_APVP, FIRST_LEVEL, false)]
    [InlineData(CombatModeTypes.COLISEUM_APVP, "", CombatModeTypes.NONE, FIRST_LEVEL, false)]
    [InlineData(CombatModeTypes.SIEGE, null, CombatModeTypes.SIEGE, "", false)]
    public void The_hub_is_told_where_the_player_comes_from(
        CombatModeTypes kind, string? coliseumId, CombatModeTypes toldKind, string toldLevel, bool showsPrebattle)
    {
        Enter();
        // The battle itself is the first level in each case; changing its config afterwards is
        // enough, as the hub's data is built during the cleanup.
        Battle.GameConfig.CombatModeType = kind;
        Battle.GameConfig.ColiseumInput = coliseumId == null ? null : new() { ColiseumId = coliseumId };
        Until(() => Device.Current.StayAwake && !WindowsManager.Instance!.IsFading);

        Battle.Cleanup(changeMode: true);
        Until(() => Modes.CurrentModeData is HubMode.HubModeConfig);
        var hub = (HubMode.HubModeConfig)Modes.CurrentModeData!;
        Assert.Equal((toldKind, toldLevel, showsPrebattle), (hub.CombatModeType, hub.LevelID, hub.ShowPrebattleScreen));
    }

    [Fact]
    public void A_tower_payload_names_every_hero_and_carries_a_replay_that_the_server_can_check()
    {
        var config = Config(strong: true);
        // The payload uses the ids as keys for the heroes' health, so they must be set and
        // distinct.
        foreach (var (index, hero) in config.Player.Mercs.Index())
            hero.ID = $"hero{index}";
        Enter(config);
        PlayToTheEnd();
        (config.BattleId, config.CombatModeType) = ("b1", CombatModeTypes.TOWERDUNGEON);
        config.LevelInput = UICampaignHelper.PrepareForBattle(Gamedata.ChapterLevels.FindByPK(FIRST_LEVEL));

        var sent = Wire(CombatMatchEndHandler.BuildCampaignPayload(Battle, new(ResultTypes.WIN, Sim.GameEventLog, new() { ["hero0"] = 40 })));
        // The match info names hero0 alone, with 40; the two missing heroes are filled in with 0.
        Assert.Equal("""{"hero0":40,"hero1":0,"hero2":0}""", sent["mercHealth"]!.ToString(Formatting.None));
        // The level still says CAMPAIGN, although the battle's kind is TOWERDUNGEON.
        Assert.Equal(("b1", 1, "CAMPAIGN"), ((string?)sent["battleId"], (int)sent["result"]!, (string?)sent["level"]!["gameMode"]));
        Assert.True((bool)sent["stars"]![Gamedata.ChapterLevels.FindByPK(FIRST_LEVEL)!.GetStarObjective(0)]!);
        Assert.Equal(JTokenType.Null, sent["simLogs"]!.Type);

        // Reads the payload as its receiver would, so anything lost in the JSON shows up in the
        // comparison below.
        var received = sent.ToObject<CompleteCampaignData>(JsonSerializer.Create(JsonConfig.ServerRecords()))!.ReplayData!;
        Assert.Equal(SimResultState.DesyncStatus.InSync, Resimulate(received).CompareSimResults(received.SimResult));
    }

    [Fact]
    public void A_siege_payload_holds_both_mights_by_position_and_a_coliseum_payload_no_stars()
    {
        Enter(Config("siege"));
        var end = Sim.GenerateEndMatchInfo(ResultTypes.RETREAT, Sim.GameEventLog);
        var siege = Wire(CombatMatchEndHandler.BuildSiegePayload(Battle, end, new() { OpponentMercenaries = [Battle.Party[1]] }));
        var coliseum = Wire(CombatMatchEndHandler.BuildColiseumPayload(Battle, end));

        Assert.Equal(["0", "1", "2"], ((JObject)siege["userMight"]!).Properties().Select(member => member.Name));
        // Might is keyed by position. The one opponent is the party's second hero, so the
        // opponent's "0" must equal the user's "1".
        Assert.Equal(siege["userMight"]!["1"], siege["opponentMight"]!["0"]);
        // A siege sends null for the stars, whereas a coliseum battle sends an empty object.
        Assert.Equal(JTokenType.Null, siege["stars"]!.Type);
        Assert.Empty((JObject)coliseum["stars"]!);
        Assert.Equal(JTokenType.Null, coliseum["lootIndexes"]!.Type);
    }

    private static JObject Wire(object payload) => JObject.Parse(JsonConvert.SerializeObject(payload, JsonConfig.ServerRecords()));

    /// <summary>
    /// Builds a fresh simulation from the recorded input, queues the recorded commands and advances
    /// it by exactly the recorded number of ticks. A tick more or less would lead to another state
    /// and so to a false mismatch.
    /// </summary>
    private SimResultState Resimulate(SimReplay.SimReplayData replay)
    {
        var driver = new Pellam.Sim.SimManager(new SimSystem(replay.Input, Sim.GameDataProvider), new());
        driver.AddReplayCommands(replay.SerializedCommands);
        for (int tick = 0; tick < replay.SimResult.TotalTicks; tick++)
            driver.Tick();
        return driver.SimSystem!.GetSimResult();
    }

    private sealed class BrokenAnalytics : IAnalyticsManager
    {
        public void ReportEvent(AnalyticEvent analyticEvent)
        {
            // Other events pass, so the error comes from this one kind of report.
            if (analyticEvent is MoveType_AnalyticEvent)
                throw new InvalidOperationException("broken");
        }
    }
}
