/*
 * Plays battles through their cinematics and checks that control, camera and game speed come back
 * afterwards, also when a cinematic fails, is held or is left early. Most tests start a battle or
 * just its loading, then use Play to run until a condition holds, often within a time limit.
 * Battle events are recorded by listeners that are set up before the moment they wait for.
 * AssertPlayerHasControl is the shared end state, and AddCinematic builds a small cinematic in
 * code where a test needs one of its own.
 */
using System.Numerics;
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Gameplay.Combat.NIS;
using Brask.Pellam.ExecutorSystem;
using Brask.Pellam.Timeline;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;
using static Brask.Events.GameEventsConstants;
using static Brask.Gameplay.Combat.NIS.SimNISExecutableData;

namespace Brask.Tests.Battle;

public sealed class CinematicTests : BattleTest
{
    private SarvikNISManager Cinematics => Battle.NISManager!;

    private CombatActor Leader => Battle.ActorManager.LeaderActor!;

    private static SarvikCameraManager Cameras => SarvikCameraManager.Instance!;

    [Theory]
    [InlineData("runa_fire")]
    [InlineData("runa_fire", "eskil_water", "maren_wind")]
    public void The_party_runs_in_while_the_battle_waits_and_is_back_before_the_end_is_announced(params string[] heroes)
    {
        StartIntro(Config(FIRST_LEVEL, strong: false, heroes));
        int tick = Sim.TotalTicks;
        // While he runs in, the leader's figure stands more than 2 units from his place in the
        // sim. The unchanged tick count then shows that the sim waited.
        Play(() => Leader.Transform.WorldPosition.Z > Leader.AgentPosVector3.Z + 2, maxSeconds: 5);
        Assert.Equal(tick, Sim.TotalTicks);
        Assert.False(Cameras.IsGameCameraLive);

        (float Distance, PauseReason Pause)? atEnd = null;
        // The state is captured inside the listener, at the moment of the announcement. Read
        // later, it could have become right in the meantime. If the event never comes, atEnd stays
        // null and the pattern below fails.
        Battle.Listen(ON_COMBAT_NIS_ENDED, () => atEnd = (Vector3.Distance(Leader.Transform.WorldPosition, Leader.AgentPosVector3), Battle.PauseReasons));
        Play(() => Cameras.IsGameCameraLive, maxSeconds: 5);
        Assert.True(atEnd is { Distance: < 0.5f, Pause: PauseReason.None }, $"At the end: {atEnd}");
        AssertPlayerHasControl();
    }

    [Theory]
    [InlineData("no sequence")]
    [InlineData("never asked for")]
    [InlineData("stopped")]
    public void Control_comes_back_when_the_intro_fails(string how)
    {
        StartLoading();
        // The layout brings the intro with it. Waiting for just that leaves time to break the
        // intro before it plays.
        Play(() => Battle.DungeonManager?.LayoutInstance != null);
        var intro = Battle.DungeonManager.LayoutInstance!.GetInChildren<SimNISExecutableData>()!;
        bool hasFinished = false;
        Battle.Listen(ON_COMBAT_INTRO_FINISH, () => hasFinished = true);
        if (how == "no sequence")
            intro.Get<Director>()!.Sequence = null;
        // Unregistered, the manager no longer hears the request for the intro, yet the finish must
        // still be announced.
        if (how == "never asked for")
            Battle.EventReceiver.UnregisterFromAllEventTypes(Cinematics);
        if (how == "stopped")
            Battle.Later(1, intro.Get<Director>()!.Stop);

        Play(() => hasFinished, maxSeconds: 5);
        AssertPlayerHasControl();
    }

    [Fact]
    public void The_party_cheers_on_the_stage_after_each_room_of_a_siege()
    {
        Enter(Config("siege", strong: true));
        Play(() => Battle.DungeonManager.InTransition && Cinematics.IsPlayingNIS);
        Frame(60);
        // During the cheer the leader hangs under a stage character, and a local position of zero
        // means that he stands exactly on its mark.
        Assert.NotNull(Leader.Object.Parent?.Get<NISCharacter>());
        Assert.Equal(Vector3.Zero, Leader.Transform.LocalPosition);
    }

    [Fact]
    public void Leaving_during_the_intro_leaves_nothing_blocked()
    {
        StartIntro(Config());
        Frame(60);
        Battle.Cleanup(changeMode: true);
        Until(() => CombatGameManager.Instance == null);
        // The loading view and the clock are read after the battle is gone, so whatever the intro
        // left behind in them would carry over into the next mode.
        Assert.Null(WindowsManager.FindLoading(LoadingViewType.INVISIBLE));
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void The_quit_dialog_holds_the_intro()
    {
        StartIntro(Config());
        Frame(10);
        BackButtonEventManager.Instance!.OnBackButtonPressed();
        Assert.Null(Find<AlertController>());
        Battle.OnQuitOpened();
        // These 300 frames are 5 s at 60 a second, as long as the intro gets to end once the
        // dialog closes. Without the hold it would be over by now.
        Frame(300);
        Assert.True(Cinematics.IsPlayingNIS);
        Battle.OnQuitClosed();
        Play(() => !Cinematics.IsPlayingNIS, maxSeconds: 5);
        AssertPlayerHasControl();
    }

    [Fact]
    public void A_cinematic_asked_for_too_early_plays_when_it_registers_and_its_victory_answers_it()
    {
        Enter();
        List<object?> started = [];
        Battle.Listen(ON_COMBAT_NIS_STARTED, (object? cinematic) => started.Add(cinematic));
        // No cinematic has this id yet, so the request must be kept until the one added next is
        // registered.
        Post(SimEventTypes.TRIGGER_NIS, new SimCommand_TriggerNIS.NisData("intro_night", pauseSim: true));
        var intro = AddCinematic(TriggerType.Intro, "intro_night");
        var victory = AddCinematic(TriggerType.Victory, "victory_night");
        Frame();
        // The request asked to pause the sim, but a cinematic that starts late must leave it
        // running.
        Assert.Equal(PauseReason.None, Battle.PauseReasons);

        Play(() => !Cinematics.IsPlayingNIS, maxSeconds: 5);
        // The call names no cinematic. The one expected shares the ending "night" with the intro
        // that played before.
        Cinematics.PlayVictoryNIS(playMove: false);
        Assert.Equal([intro, victory], started);
    }

    [Fact]
    public void An_intro_speeds_up_toward_its_finish_event_and_ends_at_normal_speed()
    {
        Enter(Config("dg_ch1_4"), SimSystem.AutoControlStates.MANUAL);
        var intro = AddCinematic(TriggerType.Intro, "intro_long", finishAt: 3);
        // This frame lets the cinematic register before it is asked for, unlike in the test above.
        Frame();
        Post(SimEventTypes.TRIGGER_NIS, new SimCommand_TriggerNIS.NisData("intro_long", pauseSim: true));

        // At 2 s the finish event at 3 s is one second away. Play stops at the first frame at or
        // past that time, so the speed is compared with a tolerance.
        Play(() => intro.Get<Director>()!.Time >= 2);
        Assert.Equal(1.15, Clock.Scale, 0.02);
        Play(() => !Cinematics.IsPlayingNIS, maxSeconds: 2);
        Frame(5);
        Assert.Equal(1, Clock.Scale);
    }

    [Theory]
    [InlineData("dg_ch1_5")]
    [InlineData("dg_ch2_3")]
    [InlineData("dg_ch2_5")]
    public void A_boss_enters_and_falls_in_close_up_and_the_party_cheers_without_it(string dungeon)
    {
        Enter(Config(dungeon, strong: true));
        bool IsCloseUp() => Cameras.CinemaBrain!.Live?.Get<SarvikVirtualCameraExtension>() != null;
        Play(() => Battle.PauseReasons.HasFlag(PauseReason.BossIntro) && IsCloseUp());
        Assert.False(WindowsManager.Instance!.IsFading);
        // The boss is found through what the close-up camera follows, so this must be read while
        // that camera is live.
        var boss = Cameras.CinemaBrain!.Live!.Follow!.Object.GetInParents<CombatActor>()!;
        Play(() => Battle.PauseReasons == PauseReason.None, maxSeconds: 4);
        Assert.True(Cameras.IsGameCameraLive && Leader.isVisible);

        Play(() => !boss.Alive && IsCloseUp());
        Play(() => Cinematics.IsPlayingNIS, maxSeconds: 10);
        Frame(60);
        // The cheer needs the leader shown, the fallen boss hidden and the clock at normal speed.
        // The check below makes sure that no close-up camera is left in a scene.
        Assert.Equal((true, false, 1), (Leader.isVisible, boss.Get<Model>()!.Enabled, Clock.Scale));
        Assert.Empty(Scenes.All<SarvikVirtualCameraExtension>());
    }

    private static SimNISExecutableData AddCinematic(TriggerType trigger, string id, float finishAt = 0.5f)
    {
        var cinematic = new SceneObject(id);
        var director = cinematic.Add<Director>();
        // A default event clip is a finish event, so the cinematic ends at finishAt and not at the
        // end of the clip, a second later.
        director.Sequence = new() { Tracks = [new TimelineEventTrack { Clips = { new(new TimelineEventClip()) { Start = finishAt, Duration = 1 } } }] };
        cinematic.Add<SarvikNISPlayableDirector>().resumeSimOnFinish = true;
        cinematic.Add<TimelineExecutorBehaviour>().data.timelineObject = director;
        var data = cinematic.Add<SimNISExecutableData>();
        (data.trigger, data.eventId) = (trigger, id);
        return data;
    }

    private void StartIntro(Sarvik.CombatMode.CombatModeConfig config)
    {
        StartLoading(config);
        Play(() => Battle.NISManager is { IsPlayingNIS: true });
    }

    private void AssertPlayerHasControl()
    {
        // The fade and the change of camera get up to 2 s. The pause, the blocking view and the
        // leader's place on the stage must be cleared by then, without further waiting.
        Play(() => !WindowsManager.Instance!.IsFading && Cameras.IsGameCameraLive, maxSeconds: 2);
        Assert.Equal(PauseReason.None, Battle.PauseReasons);
        Assert.Null(WindowsManager.FindLoading(LoadingViewType.INVISIBLE));
        Assert.Null(Leader.Object.Parent?.Get<NISCharacter>());
    }
}
