/*
 * Runs battles that are not held, because the entrances come from the simulation itself. Each test
 * enters or loads its own level, waits for the BossIntro pause reason that marks an intro, and
 * then checks what is seen, heard or announced until it ends. Tests that must prepare something
 * before the boss appears use StartLoading, which returns before the first tick.
 */
using System.Numerics;
using Brask.Gameplay.Combat;
using Brask.Gameplay.Combat.NIS;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Tests.Battle;

/// <summary>The intros of bosses and of the support hero.</summary>
public sealed class EntranceTests : ActorTest
{
    private bool IsIntroPlaying => Battle.PauseReasons.HasFlag(PauseReason.BossIntro);

    [Fact]
    public void The_support_hero_waits_unseen_enters_beside_the_leader_and_is_gone_when_its_time_is_up()
    {
        // The fourth hero is the support hero, who is in the battle from the start but hidden
        // until the command activates him.
        Enter(Config("dg_ch1_4", strong: true, "runa_fire", "eskil_water", "maren_wind", "pelle_fire"));
        var support = Assert.Single(Actors.GetAllActors(), actor => actor.MercReg?.AIType == AITypes.ALLY_SUPPORT);
        Assert.False(IsInSight(support));

        Battle.AddSimSystemCommand(new SimCommand_ActivateSupportMerc(Sim.TotalTicks, SimAgentController.PLAYER_TEAM));
        Play(() => IsIntroPlaying, maxSeconds: 1);
        Frame(10);
        Assert.True(IsInSight(support));
        Assert.InRange(Vector3.Distance(support.Transform.WorldPosition, Leader.Transform.WorldPosition), 0.5f, 6);
        PressKey(Key.Escape);
        // Escape must open no alert and add no second pause reason while the intro plays.
        Assert.Equal((PauseReason.BossIntro, 0), (Battle.PauseReasons, Scenes.All<AlertController>().Count));
        Play(() => !IsIntroPlaying, maxSeconds: 5);
        Assert.True(Leader.isVisible);

        Play(() => !support.MercReg!.Active, maxSeconds: 40);
        Play(() => !IsInSight(support), maxSeconds: 4);
    }

    [Fact]
    public void A_special_intro_announces_its_end_and_does_not_wait_for_the_camera_for_ever()
    {
        StartLoading(Config("dg_ch1_5", strong: true));
        Play(() => Battle.ActorManager?.LeaderActor != null);
        // Set as soon as the leader exists, since it must be in place before the boss's intro is
        // chosen.
        Battle.DungeonManager.BossIntroOverridesData = new() { data = [new() { bossId = "troll", defaultIntro = BossIntroOverridesData.Intro.Special }] };
        Play(() => IsIntroPlaying);
        var boss = Assert.Single(Actors.GetAllActors(), actor => actor.MercReg?.AIType == AITypes.BOSS);
        var completions = Record("ON_COMBAT_ACTOR_SPAWN_COMPLETE_" + boss.MercReg!.DataID);
        // Its high priority keeps the camera from returning to the battle, so only a time limit
        // can end the intro.
        new SceneObject("camera that never yields").Add<VirtualCamera>().Priority = 100;

        // After 8 seconds at 30 frames each the end has been announced once, yet the intro still
        // holds the battle; it must let go within 5 more.
        Frame(8 * 30, 1.0 / 30);
        Assert.Single(completions);
        Assert.True(IsIntroPlaying);
        Play(() => !IsIntroPlaying, maxSeconds: 5);
    }

    [Theory]
    [InlineData("dg_ch1_5", "troll")]
    [InlineData("dg_ch2_3", "wyrm")]
    [InlineData("dg_ch2_5", "vargan")]
    public void A_boss_roars_when_he_enters(string dungeon, string boss)
    {
        // Added before loading, so that the intro finds it when it plays its sound.
        Boot.Add<AudioManager>();
        StartLoading(Config(dungeon, strong: true));
        Play(() => IsIntroPlaying);
        Play(() => Scenes.All<AudioEmitter>().Exists(emitter => emitter.m_AudioEvent?.Name == $"AudioEvent_{boss}_intro"), maxSeconds: 4);
    }

    /// <summary>
    /// An actor counts as unseen if any one of these fails, which includes standing at a height of
    /// 100 or more.
    /// </summary>
    private static bool IsInSight(CombatActor actor) =>
        actor.Live() is { isVisible: true, Object.ActiveInTree: true, Transform.WorldPosition.Y: < 100 } && actor.Get<Model>()!.Enabled;
}
