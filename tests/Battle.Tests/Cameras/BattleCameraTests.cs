/*
 * Checks how the battle camera reacts to combat: which framing mode it takes, how bosses and
 * layouts change its angle, field of view and height, and when focus, teleports, shakes and slow
 * motion end. The constructor puts the enemies 40 units from the leader and lets five seconds
 * pass, so that tests start from settled framing. They then move enemies, send sim events straight
 * to the camera manager or call the target group, let frames pass and read the result. Waits and
 * distances mostly come from the camera's own data, so that tuning it doesn't break the tests.
 */
using System.Numerics;
using Brask.Gameplay.Combat;
using Brask.Sarvik.Cameras;
using Brask.Simulation;
using Brask.Simulation.Dungeon;
using Engine;

namespace Brask.Tests.Battle;

public sealed class BattleCameraTests : ActorTest
{
    public BattleCameraTests()
    {
        EnterAndHold();
        PlaceEnemies(distance: 40);
        Seconds(5);
    }

    private static SarvikCameraManager Cameras => SarvikCameraManager.Instance!;

    private static SarvikCameraTargetGroup Group => Cameras.Get<SarvikCameraTargetGroup>()!;

    private static SarvikCameraTargetGroupData Data => Cameras.targetGroupData;

    private static FramingBody Framing => Cameras.GameCamera!.Get<FramingBody>()!;

    /// <summary>
    /// Keeps just the opponents that the target group has as members. The list is built anew on
    /// each use, because membership changes during a test.
    /// </summary>
    private List<CombatActor> Enemies => Actors.GetAllActorsByTeam(SimAgentController.OPPONENT_TEAM).FindAll(Group.Members.Contains);

    [Fact]
    public void Combat_framing_starts_at_once_and_ends_a_while_after_the_last_attack()
    {
        PlaceEnemies(distance: 3);
        Frame();
        Assert.Same(Data.CombatRadius, Group.Mode);

        PlaceEnemies(distance: 40);
        float wait = Data.CombatRadius.afterWaitTime;
        // With a wait of 2 s, for example, 1.8 s pass, an attack comes, and 1.8 s pass again. The
        // mode can still be combat after 3.6 s only if the attack restarted the wait. The last 0.4
        // s bring the time since the attack to 2.2 s.
        Seconds(wait - 0.2f);
        Cameras.OnSimEvent(new(Leader.Agent, SimEventTypes.ATTACK, null));
        Seconds(wait - 0.2f);
        Assert.Same(Data.CombatRadius, Group.Mode);
        Seconds(0.4f);
        Assert.NotSame(Data.CombatRadius, Group.Mode);
    }

    [Fact]
    public void One_boss_leaving_keeps_the_boss_distance_for_the_other_and_only_the_first_changes_the_angle()
    {
        var bosses = Enemies.Take(2).ToList();
        // The index makes the angles 50 and 51, so the 50 expected below proves that the second
        // boss didn't replace the first one's angle.
        foreach (var (index, boss) in bosses.Index())
        {
            boss.MercReg!.AIType = SimMercAgentRegisters.AITypes.BOSS;
            var target = boss.Object.Add<BossCharacterCameraTarget>();
            (target.useGameCameraAngle, target.gameCameraAngle) = (true, 50 + index);
            Group.AddToTargetGroup(boss);
        }
        Assert.Equal(50, Cameras.GameCamera!.Transform.LocalEuler.X);

        Group.RemoveFromTargetGroup(bosses[0], agentsCountInTeam: 2);
        // One unit inside the boss distance must still count as combat, because the second boss
        // remains. The angle goes back to the start all the same.
        PlaceEnemies(distance: Data.combatBossDistance - 1);
        Frame();
        Assert.Same(Data.CombatRadius, Group.Mode);
        Assert.Equal(Cameras.gameCamStart, Cameras.GameCamera.Transform.LocalEuler);
    }

    [Fact]
    public void The_next_layout_undoes_a_bosss_field_of_view_and_height()
    {
        var before = (Cameras.GameCamera!.FieldOfView, Framing.ScreenPosition);
        var boss = Enemy.Object.Add<BossCharacterCameraTarget>();
        boss.useFOV = boss.useGameCameraHeight = true;
        // The test sets two flags and no values, so 40 and 0.53 must come from the code under
        // test.
        Cameras.ModifyCameraValues(Enemy.Agent!);
        Assert.Equal((40, 0.53f), (Cameras.GameCamera.FieldOfView, Framing.ScreenPosition.Y));

        Cameras.ModifyCameraValues(new SceneObject("layout").Add<LayoutCameraOverride>());
        Assert.Equal(before, (Cameras.GameCamera.FieldOfView, Framing.ScreenPosition));
    }

    /// <summary>
    /// The limit is inclusive: exactly twice the move speed still looks ahead, and 1 more turns it
    /// off.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void The_camera_looks_ahead_up_to_twice_the_move_speed(int excess, bool looksAhead)
    {
        Cameras.OnSimEvent(new(Leader.Agent, SimEventTypes.MOVE_END, null));
        Seconds(0.5f);
        Cameras.OnSimEvent(new(Leader.Agent, SimEventTypes.MOVE, new SimEvent.MoveInfo { currentSpeed = 2 * Leader.MercReg!.MoveSpeed + excess }));
        Seconds(2);
        Assert.Equal(looksAhead ? Data.lookAheadtime : 0, Framing.LookAheadTime);
    }

    [Fact]
    public void A_leader_change_during_an_allys_focus_waits_for_its_end()
    {
        // Leaving out the leader makes both indexes below mean other heroes, so the party needs at
        // least three.
        var allies = Actors.GetAllActorsByTeam(SimAgentController.PLAYER_TEAM, hero => hero != Leader);
        Group.FocusAlly(allies[0]);
        Group.SetLeader(allies[1]);
        Assert.Same(allies[0], Group.FocusActor);
        Seconds(Data.allySkillFocusTime + 0.1f);
        Assert.Same(allies[1], Group.FocusActor);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_view_comes_back_after_a_teleport_even_without_an_exit(bool hasExit)
    {
        var damping = Framing.Damping;
        Cameras.OnSimEvent(new(Leader.Agent, SimEventTypes.AGENT_TELEPORT_ENTER, new TeleportConfig()));
        Assert.False(Cameras.CinemaBrain!.Enabled);
        if (hasExit)
            Cameras.OnSimEvent(new(Leader.Agent, SimEventTypes.AGENT_TELEPORT_EXIT, null));
        else
            Battle.ReleaseSim(PauseReason.Cinematic);

        // With an exit event the view must be back within a second. Without one, the released sim
        // gets five.
        Seconds(hasExit ? 1 : 5);
        Assert.True(Cameras.CinemaBrain.Enabled);
        Assert.Equal(damping, Framing.Damping);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(3, true)]
    [InlineData(-2, false)]
    public void A_tree_fades_while_it_hides_the_leader(float metresBeforeLeader, bool fades)
    {
        Enter();
        var leader = Battle.ActorManager.LeaderActor!;
        // The tree is placed relative to the leader, so the intro must be over and he must stand
        // still. The hold then keeps him there while 90 frames let the camera settle.
        Play(() => Battle.NISManager?.IsPlayingNIS == false && leader.Velocity == Vector3.Zero, maxSeconds: 20);
        Battle.HoldSim(PauseReason.Cinematic);
        Frame(90);
        var toCamera = Vector3.Normalize((SarvikCameraManager.RenderCam!.Transform.WorldPosition - leader.Transform.WorldPosition) with { Y = 0 });
        var wood = new SceneObject("wood");
        wood.Transform.WorldPosition = leader.Transform.WorldPosition + toCamera * metresBeforeLeader;
        var tree = new SceneObject("tree", wood).Add<Model>();
        tree.Source = Assets.Load<Figure>("figures/props/fir");
        wood.Add<FadingScenery>();
        Frame(30);
        Assert.Equal(fades, tree.Get<EnvironmentAlphaController>()!.masterAlpha < 0.9f);
    }

    [Fact]
    public void A_shake_runs_in_real_time_and_leaves_the_camera_where_it_was()
    {
        Clock.Scale = 0;
        var camera = SarvikCameraManager.RenderCam!.Transform;
        var rest = camera.WorldPosition;
        Cameras.CinemaBrain!.Live!.GetOrAdd<SarvikCameraShake>().ApplyShake(totalShakes: 3, decay: 0.5f, shakeSpeed: 120, Vector3.One, Vector3.Zero);

        // This gives 5 frames, in the middle of the shake, and the next wait adds 18. Game time
        // stands still throughout, so a shake that ran on it would never move.
        Seconds(0.09f);
        Assert.InRange(Vector3.Distance(rest, camera.WorldPosition), 0.7f, 1.01f);
        Seconds(0.3f);
        Assert.InRange(Vector3.Distance(rest, camera.WorldPosition), 0, 0.001f);
    }

    [Fact]
    public void Slow_motion_that_is_cut_short_during_a_pause_is_over_after_it()
    {
        var fx = new SceneObject("slow").Add<FX>();
        fx.Object.Add<FXTimeTrack>();
        fx.SetTimeScale(0.3f);
        Battle.PauseTimeScale();
        fx.Object.DestroyNow();
        Assert.Equal(0, Clock.Scale);
        // The scale was 0.3 when the pause began. Restoring that value would leave the game slow
        // with no effect left to end it.
        Battle.UnpauseTimeScale();
        Assert.Equal(1, Clock.Scale);
    }

    /// <summary>
    /// Counts 60 frames to a second and drops the fraction: 0.09 s gives 5 frames.
    /// </summary>
    private void Seconds(float seconds) => Frame((int)(seconds * 60));

    private void PlaceEnemies(float distance) =>
        Enemies.ForEach(enemy => enemy.Transform.WorldPosition = Leader.Transform.WorldPosition + Vector3.UnitZ * distance);
}
