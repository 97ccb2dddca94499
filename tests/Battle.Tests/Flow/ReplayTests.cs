/*
 * Checks that recorded battles replay to the same result, that damaged records are refused, and
 * that snapshots restore a tick. A record holds the input, the commands and the final result;
 * playing it back enters a battle from the first two and compares its end with the third.
 * FightUnevenly and RecordShortBattle produce the battles, and AssertReplaysInSync does the
 * comparison.
 */
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Pellam;
using Brask.Simulation;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Battle;

public sealed class ReplayTests : BattleTest
{
    private const string HARD_LEVEL = "campaign_normal_ch2_4";

    [Fact]
    public void A_battle_fought_by_hand_with_pauses_and_a_revive_replays_to_the_same_hash()
    {
        // The party is not strengthened here, since it has to fall for the revive offer to appear.
        Enter(Config(HARD_LEVEL), AutoControlStates.SIMPLE);
        FightUnevenly(() => Battle.PauseReasons.HasFlag(PauseReason.ReviveOffer));
        Tap("ReviveButton");
        int revivedAt = Sim.TotalTicks;
        // Plays 60 more ticks, so that the record also covers fighting after the revive.
        FightUnevenly(() => Sim.TotalTicks > revivedAt + 60);
        Battle.ForfeitMatch();
        PlayToTheEnd();

        // Goes through JSON and back, so the replay rests on what is stored and not on live
        // objects.
        var recorded = SimReplay.ParseReplayJson(SimReplay.ToJson(SimReplay.Record(Sim)))!;
        Assert.Single(recorded.SimResult.RevivePotions);
        AssertReplaysInSync(recorded);
        // The second run shows that playing a record does not change it.
        AssertReplaysInSync(recorded);
    }

    [Theory]
    [InlineData("siege")]
    [InlineData("coliseum")]
    public void Opponents_are_part_of_the_record(string name)
    {
        Enter(Config(name));
        Play(() => Sim.TotalTicks > 240 || Sim.MatchOver);
        Battle.ForfeitMatch();
        PlayToTheEnd();

        AssertReplaysInSync(SimReplay.ParseReplayJson(SimReplay.ToJson(SimReplay.Record(Sim)))!);
    }

    /// <summary>
    /// Each case spoils one spot: a type that a record may not name, a missing input, broken JSON,
    /// a tick count too large for an integer, or a room that is null. Parsing must return null and
    /// log one error with the reason, rather than throw.
    /// </summary>
    [Theory]
    [InlineData("Brask.Client.Model.UserMercenary", "System.Diagnostics.Process", "System.Diagnostics.Process")]
    [InlineData("Brask.Simulation.SimCommand_AutoMove", "Brask.Simulation.SimCommand_CreateAgent", "Couldn't deserialize SimSystemCommand! Type=Brask")]
    [InlineData("\"Input\"", "\"Output\"", "holds no battle")]
    [InlineData("\"SimResult\":", "", "is damaged")]
    [InlineData("\"TotalTicks\":", "\"TotalTicks\":1e30,\"was\":", "is damaged")]
    [InlineData("\"Input\":{", "\"Input\":{\"Siege\":{\"Rooms\":[null]},", "is damaged")]
    public void A_damaged_replay_is_refused_with_its_reason(string original, string replacement, string reason)
    {
        string text = SimReplay.ToJson(RecordShortBattle());
        // If the text were missing, Replace would change nothing and the case would test an intact
        // record.
        Assert.Contains(original, text);

        Assert.Null(SimReplay.ParseReplayJson(text.Replace(original, replacement), "file"));
        Assert.Contains(reason, Assert.Single(Errors));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_servers_commands_are_found_by_name_or_as_the_last_member(bool renamed)
    {
        var recorded = RecordShortBattle();
        var stored = JObject.FromObject(recorded, JsonSerializer.Create(JsonConfig.ServerRecords()));
        if (renamed)
        {
            // A new member is added at the end of a JObject, so the commands under their other
            // name are now the last member.
            stored["commands"] = stored["serializedCommands"];
            stored.Remove("serializedCommands");
        }

        var parsed = BattleReplayController.ParseReplay(stored);
        Assert.Equal(recorded.SerializedCommands.Select(SimJson.Write), parsed.SerializedCommands.Select(SimJson.Write));
    }

    [Fact]
    public void A_replay_is_named_after_dungeon_and_time() =>
        Assert.Equal("SimReplay_road_3-7_9-5", SimReplay.GetReplayName("road", new DateTime(2030, 3, 7, 9, 5, 0)));

    [Fact]
    public void A_snapshot_restores_the_tick_at_which_it_was_taken()
    {
        RecordShortBattle();
        // The snapshot is taken between two ticks, when the state belongs to one whole tick.
        Play(() => !Sim.TickInProgress(), framesPerSecond: 144);
        Battle.SnapshotManager!.TakeSnapshot();
        long hash = Sim.GetSimHash();
        // Moves the battle on, so that the restored hash cannot match merely because nothing
        // happened.
        Frame(30);

        var snapshot = Assert.Single(Battle.SnapshotManager.Snapshots);
        Battle.SimManager.RestoreToSnapshot(snapshot.SnapshotBytes);
        Assert.Equal(snapshot.Tick, (int)JObject.Parse(snapshot.SnapshotJson)["totalFixedUpdateCount"]!);
        Assert.Equal(hash, Battle.SimManager.SimSystem!.GetSimHash());
    }

    /// <summary>
    /// A closing tag goes even without its opening one, but an opening tag that lacks its "&gt;"
    /// stays as text.
    /// </summary>
    [Theory]
    [InlineData("a <color=red>b</color> c", "a b c")]
    [InlineData("</color>a<color=x>b<color=c", "ab<color=c")]
    public void Colour_tags_are_stripped_from_the_log(string text, string plain) => Assert.Equal(plain, SimConsoleLog.StripColorTags(text));

    private SimReplay.SimReplayData RecordShortBattle()
    {
        Enter();
        // Waits for at least one command, because the tests above need commands in the record.
        Play(() => Sim.GetSerializedCommands().Count > 0 && Sim.TotalTicks > 20);
        return SimReplay.Record(Sim);
    }

    /// <summary>
    /// Fights with irregular frames, pauses and inputs, to show that the record depends on ticks
    /// and not on frame times. The fixed seed repeats the same choices. It pauses at frames 0, 97,
    /// 194 and so on, resumes five frames later, and changes the automatic control at 100, 311 and
    /// so on.
    /// </summary>
    private void FightUnevenly(Func<bool> until)
    {
        var random = new Random(5);
        for (int frame = 0; !until(); frame++)
        {
            // Fails if the match ends before the condition is met, or if it is not met within
            // 50,000 frames.
            Assert.False(Sim.MatchOver || frame > 50_000);
            if (frame % 97 == 0)
                Battle.PauseSim();
            if (frame % 97 == 5)
                Battle.ResumeSim();
            if (frame % 211 == 100)
                Battle.CycleAutoControl();
            // About one frame in 40 sends a dodge, provided the party has a leader to do it.
            if (random.Next(40) == 0 && Sim.AgentController.GetLeaderAgentRegForTeam(SimAgentController.PLAYER_TEAM) is { } leader)
                Battle.AddSimSystemCommand(new SimCommand_UseDodge(Sim.TotalTicks, leader.AgentID));
            Frame(1, random.Next(4) == 0 ? 0.07 : 0.012);
        }
        // The condition may be met during a pause, which must not outlast this method.
        Battle.ResumeSim();
    }

    private void AssertReplaysInSync(SimReplay.SimReplayData recorded)
    {
        Enter(BattleReplayController.CreatePlaybackConfig(recorded, "file"));
        bool reported = false;
        using var listeners = new EventListeners();
        listeners.Listen(GameEventsConstants.ON_EVENT_MATCH_RESULTS, () => reported = true);
        // A replay is cleaned up in the frame in which it ends.
        var atEnd = new ResultAtEvent(Sim);
        Battle.EventReceiver.RegisterForEventType(atEnd, SimEventTypes.END_MATCH);

        // Runs at an even 50 frames a second, unlike the recorded battle, and must still reach the
        // same state.
        Play(() => atEnd.Result != null, framesPerSecond: 50);
        Until(() => CombatGameManager.Instance == null);
        Assert.Equal(SimResultState.DesyncStatus.InSync, atEnd.Result!.CompareSimResults(recorded.SimResult));
        Assert.Equal(1, Sim.NumTickPhases);
        // A replay must not pass for a newly fought match, so no result is announced.
        Assert.False(reported);
    }

    private sealed class ResultAtEvent(SimSystem sim) : ISimEventListener
    {
        public SimResultState? Result { get; private set; }

        public void OnSimEvent(SimEvent e) => Result = sim.GetSimResult();
    }
}
