/*
 * Drives a running battle frame by frame and checks what controls its pace: tick rate, time
 * scales, pauses, automatic play, room changes and event delivery. Most tests begin with
 * EnterQuietly, which stops between two ticks so that tick counts and scales have a steady
 * starting point. They then call the battle manager or post simulation events, let frames pass and
 * read the simulation, the clock or the windows.
 */
using Brask.Gameplay.Combat;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Battle;

public sealed class BattleControlTests : BattleTest
{
    [Theory]
    [InlineData(15)]
    [InlineData(26)]
    [InlineData(40)]
    [InlineData(60)]
    [InlineData(144)]
    public void The_battle_runs_30_ticks_a_second_at_every_frame_rate(int framesPerSecond)
    {
        EnterQuietly();
        // Two seconds at the tested rate let the number of tick phases adapt before counting
        // starts.
        Frame(framesPerSecond * 2, 1.0 / framesPerSecond);
        int before = Sim.TotalTicks;

        Frame(framesPerSecond * 3, 1.0 / framesPerSecond);
        // Three seconds at 30 ticks make 90; one tick either way may fall across the edge of the
        // measured span.
        Assert.InRange(Sim.TotalTicks - before, 89, 91);
        // A tick is spread over more phases as frames get shorter: 15 frames a second give 1, 26
        // give 2, and 40, 60 and 144 give 3.
        Assert.Equal(framesPerSecond < 25 ? 1 : framesPerSecond < 38 ? 2 : 3, Sim.NumTickPhases);
    }

    [Fact]
    public void Pause_wins_over_hit_stop_which_wins_over_slow_motion()
    {
        // Each step changes one source and the clock must show the strongest still active. Pause
        // (0) covers hit stop (0.05), which covers the skill's 0.2, which covers the plain 0.9.
        // Taking them away in turn brings back 0.05, 0.2 and 0.9, so no source may overwrite
        // another's value. After Cleanup the scale is 1, and a late hit stop no longer changes it.
        EnterQuietly();
        (Action Change, float Scale)[] steps =
        [
            (() => Battle.SetTimeScale(0.9f), 0.9f),
            (Battle.SkillTimeScale, 0.2f),
            (() => Battle.SetOnHitTimeScale(0.05f), 0.05f),
            (Battle.PauseTimeScale, 0),
            (Battle.UnpauseTimeScale, 0.05f),
            (() => Battle.SetOnHitTimeScale(1), 0.2f),
            (Battle.EndSkillTimeScale, 0.9f),
            (() => Battle.Cleanup(changeMode: false), 1),
            (() => Battle.SetOnHitTimeScale(0.05f), 1),
        ];
        foreach (var (change, scale) in steps)
        {
            change();
            Assert.Equal(scale, Clock.Scale);
        }
    }

    [Fact]
    public void Slow_motion_ends_soon_after_the_last_room_even_if_its_ending_never_shows()
    {
        EnterQuietly();
        Battle.SkillTimeScale();
        // EndSkillTimeScale is left out on purpose: the finished dungeon alone must bring the
        // scale back within these 60 frames of 0.1 seconds.
        Post(SimEventTypes.COMPLETE_DUNGEON);
        Frame(60, 0.1);
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void A_pause_stops_figures_and_effects_until_it_ends()
    {
        EnterQuietly();
        var figure = Battle.ActorManager.LeaderActor!.AnimControl!.Animator!;
        // Created on the FXManager's object, so that the battle's pause reaches it along with the
        // leader's figure.
        var effect = new SceneObject("effect", FXManager.Instance.Object).Add<Particles>();
        Battle.PauseSim();
        Assert.Equal((false, 0), (figure.Enabled, effect.PlaybackSpeed));
        Battle.ResumeSim();
        Assert.Equal((true, 1), (figure.Enabled, effect.PlaybackSpeed));
    }

    [Fact]
    public void Closing_the_quit_dialog_does_not_end_another_pause()
    {
        EnterQuietly();
        int pausedAt = Sim.TotalTicks;
        // The event pauses for two seconds, given as 2000. After 19 frames of 0.1 seconds it still
        // holds, although the quit dialog was closed. Five frames later it has run out, and the
        // reopened dialog is the one reason left.
        Post(SimEventTypes.PAUSE_SIM, new SimEvent.SimEventArgInt { Value = 2000 });
        Battle.OnQuitOpened();
        Battle.OnQuitClosed();
        Frame(19, 0.1);
        Assert.Equal(pausedAt, Sim.TotalTicks);

        Battle.OnQuitOpened();
        Frame(5, 0.1);
        Assert.Equal((pausedAt, PauseReason.QuitDialog), (Sim.TotalTicks, Battle.PauseReasons));

        Battle.OnQuitClosed();
        Frame(5, 0.1);
        Assert.True(Sim.TotalTicks > pausedAt);
    }

    [Fact]
    public void The_auto_button_cycles_and_tells_the_simulation()
    {
        EnterQuietly();
        foreach (var expected in ((int, int, int)[])[(1, 1, 0), (1, 1, 1), (0, 0, 0)])
        {
            Battle.CycleAutoControl();
            // The new setting reaches the simulation as it ticks, so a few frames must pass before
            // its state is read.
            Frame(3, 1.0 / 30);
            var player = Sim.CurrentState.players[0];
            Assert.Equal(expected, (player.autoMove, player.autoAttack, player.autoSkill));
        }
    }

    [Fact]
    public void The_back_key_rests_only_while_the_room_changes()
    {
        Enter(Config("siege", strong: true));
        Play(() => Battle.DungeonManager.InTransition);
        Assert.False(WindowsManager.Instance!.BackButtonEnabled);

        Play(() => !Battle.DungeonManager.InTransition);
        Frame(2);
        Assert.True(WindowsManager.Instance.BackButtonEnabled);
        // One change of room makes two visits, so the room at the entrance counts too.
        Assert.Equal(2, CombatStatsManager.Instance!.CurrentStats[Client.Gamedata.GameStatsData.StatTypes.VISIT_X_ROOMS]);
    }

    [Fact]
    public void A_revive_offer_that_cannot_open_forfeits()
    {
        EnterQuietly();
        // Without its bundle the offer's window cannot be created. The battle must then end as a
        // loss, as it would otherwise wait for an answer that nobody can give.
        AssetManager.Instance!.UnloadBundle("ui_bundle", unloadAll: true);

        Post(SimEventTypes.ALL_ALLIES_DEAD);
        Play(() => Sim.MatchOver, maxSeconds: 1);
        Assert.Equal(ResultTypes.LOSS, Sim.MatchResult);
        Assert.NotEmpty(Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_failing_presentation_listener_keeps_no_event_from_the_others(bool onOwnBridge)
    {
        EnterQuietly();
        var bridge = onOwnBridge ? Sim.EventReceiver : Battle.EventReceiver;
        var (failing, healthy) = (new Listener(fails: true), new Listener(fails: false));
        // The failing listener is registered first, so an exception that broke off the delivery
        // would leave the healthy one with a lower count.
        bridge.RegisterForAllEvents(failing);
        bridge.RegisterForAllEvents(healthy);
        int before = Sim.TotalTicks;

        Play(() => Sim.TotalTicks >= before + 3);
        Assert.True(healthy.Heard >= 3);
        Assert.Equal(failing.Heard, healthy.Heard);
        Assert.Contains(Errors, error => error.Contains("Listener failed on"));
    }

    /// <summary>The party stands at the entrance, where nothing slows the battle down.</summary>
    private void EnterQuietly()
    {
        Enter(control: AutoControlStates.MANUAL);
        // Short frames make it possible to stop between two ticks, as one tick can stretch over
        // several frames.
        Play(() => Battle.TickPhaseState == CombatGameManager.TickPhaseStates.AUTO && !Sim.TickInProgress(), framesPerSecond: 144);
    }

    private sealed class Listener(bool fails) : ISimPresentationListener
    {
        public int Heard { get; private set; }

        public void OnSimEvent(SimEvent e)
        {
            // Counted before the throw, so that both listeners' counts can be compared.
            Heard++;
            if (fails)
                throw new InvalidOperationException("broken");
        }
    }
}
