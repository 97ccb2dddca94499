/*
 * Tests how the visible actors follow the agents of the simulation: movement, attacks, hit
 * effects, pooling, death, input and walls. A test enters a battle, posts simulation events or
 * plays frames until a condition holds, and then compares actors, effects or recorded events with
 * what the simulation did. Many begin with EnterAndHold and post their own events, so that they
 * decide what happens and when.
 */
using System.Numerics;
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Tests.Battle;

public sealed class ActorManagerTests : ActorTest
{
    /// <summary>
    /// Measures a real fight at a low and a high frame rate. The worst values are gathered in every
    /// frame and judged only at the end, after 60 hits or the end of the match.
    /// </summary>
    [Theory]
    [InlineData(30)]
    [InlineData(120)]
    public void Actors_stay_with_their_agents_run_while_they_move_and_show_every_blow_in_time(int framesPerSecond)
    {
        Enter(Config(FIRST_LEVEL, strong: false, "runa_fire", "pelle_fire", "maren_wind"));
        var lastPositions = new Dictionary<SimAgent, Vector3>();
        var (worstLag, worstStep, movingFrames, slidingFrames) = (0f, 0f, 0, 0);
        var lateHits = new HashSet<SimEvent.AdjustHealthInfo>();
        var hits = Record(GameEventsConstants.ON_COMBAT_HIT);
        Play(() =>
        {
            // Inactive agents and room transitions are left out, so their positions don't enter
            // the measurements.
            foreach (var (agent, actor) in Actors.Actors.Where(pair => pair.Key.Registers.Active && !Sim.Dungeon.InTransition))
            {
                var position = actor.Transform.WorldPosition;
                // Distance per frame times the frame rate gives units per second: 0.1 at 30 frames
                // is 3. An actor seen for the first time is compared with itself and has speed 0.
                float speed = Vector3.Distance(lastPositions.GetValueOrDefault(agent, position), position) * framesPerSecond;
                lastPositions[agent] = position;
                worstLag = Math.Max(worstLag, Vector3.Distance(position, EngineSimMathUtils.ToVector3SimToWorld(agent.Registers.GetPosition())));
                worstStep = Math.Max(worstStep, speed);
                movingFrames += speed > 1.5f ? 1 : 0;
                // Sliding means moving fast while the idle animation plays and no other one is due
                // to follow.
                slidingFrames += speed > 1.5f && actor.AnimControl?.Animator is { Next: null } a && a.Current.Is("an_chr_idle_default") ? 1 : 0;
                // An attack's damage still pending 400 ms after its tick is late. The set keeps a
                // blow that stays pending over several frames from being counted in each.
                if (actor.GetPendingDamageEvent() is { activationType: SimSkillData.ActivationTypes.ATTACK } damage
                    && Sim.TotalTicks - damage.tick >= Sim.MsToTicks(400))
                    lateHits.Add(damage);
            }
            return hits.Count >= 60 || Sim.MatchOver;
        }, framesPerSecond);

        Assert.InRange(worstLag, 0, 2.5f);
        // The lower bound proves that somebody really ran; the upper one rules out jumps.
        Assert.InRange(worstStep, 3, 30);
        // Integer division allows one sliding frame for each full hundred of moving ones, so 250
        // allow 2.
        Assert.InRange(slidingFrames, 0, movingFrames / 100);
        Assert.InRange(lateHits.Count, 0, hits.Count / 10);
    }

    [Fact]
    public void Rivals_have_red_outlines_and_common_foes_strike_without_trails()
    {
        Enter(Config("coliseum"));
        // Without this wait, Assert.All would pass on an empty list of rivals.
        Play(() => Actors.GetAllActorsByTeam(1).Count > 0);
        Assert.All(Actors.GetAllActorsByTeam(0), hero => Assert.Null(Ink(hero)));
        Assert.All(Actors.GetAllActorsByTeam(1), rival => Assert.NotNull(Ink(rival)));

        Enter(Config(FIRST_LEVEL));
        Assert.False(PlayUntilStrike(team: 1).IsActive);
        Assert.True(PlayUntilStrike(team: 0).IsActive);

        // Null means that the model has no override for its outline colour.
        static Vector4? Ink(CombatActor actor) => actor.Get<Model>()!.Overrides().Find("inkColor");
    }

    /// <summary>
    /// The condition stores the track while it searches, so the one that ended the wait is the one
    /// returned. A move belongs to a team through the actor that is its targetEntity.
    /// </summary>
    private FXParticleTrack PlayUntilStrike(int team)
    {
        FXParticleTrack? trail = null;
        Play(() => (trail = Scenes.All<Move>()
            .Where(move => move.targetEntity?.Get<CombatActor>()?.MercReg?.Team == team)
            .SelectMany(move => move.fxTrackList.OfType<FXParticleTrack>())
            .FirstOrDefault(track => track.isTrail)) != null);
        return trail!;
    }

    /// <summary>
    /// Ends the third combo step in two ways: first by finishing the attack and starting a new one,
    /// which must send no command, then by letting the held attack run on, which must send exactly
    /// one.
    /// </summary>
    [Fact]
    public void A_held_combo_sends_one_loop_command_a_wrap_and_a_new_attack_sends_none()
    {
        Enter(Config(FIRST_LEVEL, strong: false, "runa_fire"), SimSystem.AutoControlStates.SIMPLE);
        Play(() => Actors.LeaderActor != null);
        var animator = Leader.AnimControl!;
        // Counts only the leader's commands in the serialized list, so those of other agents can't
        // disturb the result.
        int Loops() => Sim.GetSerializedCommands().OfType<SimCommand_LoopBasicAttack>().Count(loop => loop.AgentID == Leader.Agent!.AgentID);
        void Attack() => Post(Leader, SimEventTypes.ATTACK, new SimEvent.SkillInfo(0, "runa_axe", 0, default));

        Attack();
        Play(() => animator.combo3Active, 120, maxSeconds: 2);
        Post(Leader, SimEventTypes.FINISH_BASIC_ATTACK);
        Attack();
        // Waits until the new attack is back in the first clip, because a wrong command could come
        // as late as that change.
        Play(() => animator.combo2Active && !animator.combo3Active && animator.IsPlaying("an_chr_combo0"), 120, maxSeconds: 1);
        Assert.Equal(0, Loops());

        Play(() => animator.combo3Active, 120, maxSeconds: 2);
        Play(() => !animator.combo3Active, 120, maxSeconds: 2);
        // Gives a late command time to arrive and a surplus one time to show.
        Frame(6);
        Assert.Equal(1, Loops());
    }

    /// <summary>
    /// All cases start from the third combo step and differ only in what happens next. "misses" has
    /// no branch below: no damage event is posted, and the slash must still show.
    /// </summary>
    [Theory]
    [InlineData("lands", true, true)]
    [InlineData("misses", true, false)]
    [InlineData("is broken off", false, false)]
    [InlineData("is left on foot", false, false)]
    public void Only_a_blow_that_lands_stops_the_time_and_one_that_never_comes_shows_no_slash(string blow, bool slashes, bool stopsTime)
    {
        EnterAndHold();
        Post(Leader, SimEventTypes.ATTACK, new SimEvent.SkillInfo(0, "runa_axe", 0, default));
        Play(() => Leader.AnimControl!.combo3Active, 120, maxSeconds: 2);
        if (blow == "lands")
            Post(Leader, SimEventTypes.ADJUST_HEALTH, new SimEvent.AdjustHealthInfo(
                "runa_axe", null, Sim.TotalTicks, -1, 99, 100, false, SimMercenaryData.AffinityTypes.FIRE, 0, false,
                Leader.Agent!.AgentID, Enemy.Agent!.AgentID, false, 2, SimSkillData.ActivationTypes.ATTACK));
        else if (blow == "is broken off")
            Leader.AbortBasicAttack();
        else if (blow == "is left on foot")
            Leader.FinishBasicAttack();

        var slash = Scenes.All<Move>().Single(move => move.Name == "mov_axe_2").fxTrackList.OfType<FXParticleTrack>().Single();
        bool hasStopped = false, hasSlashed = false;
        for (int frame = 0; frame < 50; frame++)
        {
            // Set again in every frame, so that the leader counts as moving throughout in the case
            // on foot and as standing in the others.
            Leader.AnimControl!.SetMoving(blow == "is left on foot");
            Frame();
            // Both flags latch, since the time stop may be over before the last frame.
            hasStopped |= FXTimeScaleEventManager.Instance!.onHitTimescaleState != FXTimeScaleEventManager.OnHitTimescaleState.INACTIVE;
            hasSlashed |= slash.eventList.Exists(struck => struck.hasPlayedEvent);
        }

        Assert.Equal((slashes, stopsTime), (hasSlashed, hasStopped));
    }

    /// <summary>
    /// A listener left over from an earlier life would answer the attack as well and load the move
    /// again.
    /// </summary>
    [Fact]
    public void A_reused_character_plays_its_attack_once()
    {
        EnterAndHold();
        var agent = Enemy.Agent!;
        for (int life = 0; life < 3; life++)
        {
            Post(SimEventTypes.DESTROY, true, agent);
            Post(SimEventTypes.SPAWN, new SimEvent.SpawnInfo(agent.Registers.GetPosition(), agent.Registers.Facing), agent);
        }
        // Makes sure the same actor came back; with a new one the test would say nothing about
        // reuse.
        Assert.Same(Enemy, Actors.GetActor(agent));
        Frame(2);

        List<string> moves = [];
        // Hooked up only after the respawns, so the list holds moves loaded from here on.
        FXManager.Instance.OnMoveLoad = moves.Add;
        Post(Enemy, SimEventTypes.ATTACK, new SimEvent.SkillInfo(0, Enemy.MercenaryData!.BasicSkillIDs[0], 0, default));
        Frame(5);
        Assert.Single(moves, move => move == "mov_beast_0");
    }

    [Fact]
    public void The_pool_holds_the_largest_wave_of_each_enemy_and_no_hero()
    {
        EnterAndHold();
        var waves = Sim.Dungeon.DungeonRooms[0].WaveInstances;
        string id = Enemy.MercenaryData!.ID;
        var perWave = waves.Select(wave => wave.EnemyInfo.Count(enemy => enemy.WorldState.ID == id)).ToList();

        // The enemy has to appear in several waves, or sum and maximum would agree. Waves of 2 and
        // 3 need a pool of 3, not 5.
        Assert.True(perWave.Sum() > perWave.Max());
        Assert.Equal(perWave.Max(), Actors.Pool!.GetTotalCount(id));
        Assert.False(Actors.Pool.IsPooled("runa_fire"));
    }

    /// <summary>
    /// Dead allies are tracked until they respawn. After CleanUp a knockdown event must leave both
    /// the revived and the fallen ally unchanged.
    /// </summary>
    [Fact]
    public void A_fallen_hero_stops_listening_when_revived_or_when_the_battle_ends()
    {
        EnterAndHold();
        var allies = Actors.GetAllActorsByTeam(0, actor => actor.MercReg!.AIType == AITypes.ALLY);
        allies.ForEach(ally => Post(ally, SimEventTypes.DESTROY, false));
        Assert.Equal(allies, Actors.GetDeadAllies());

        Post(allies[0], SimEventTypes.SPAWN, new SimEvent.SpawnInfo(default, default));
        Assert.Equal([allies[1]], Actors.GetDeadAllies());
        Actors.CleanUp();
        foreach (var ally in allies)
        {
            Post(ally, SimEventTypes.KNOCKDOWN_START);
            Assert.False(ally.KnockedDown);
        }
    }

    [Fact]
    public void Who_is_pushed_away_while_he_stands_doesnt_crawl_after_his_place()
    {
        EnterAndHold();
        var place = Leader.Transform.WorldPosition + new Vector3(1, 0, 0);
        // The first call is made at running speed, so the standing calls below start from a lerp
        // already under way.
        Leader.CombatLerp.Lerp(agentSpeed: 1, place);
        for (int frame = 0; frame < 20; frame++)
            Leader.Transform.WorldPosition = Leader.CombatLerp.Lerp(agentSpeed: 0, place);
        // The push was along X alone, so X is enough to compare.
        Assert.Equal(place.X, Leader.Transform.WorldPosition.X, 0.1);
    }

    [Fact]
    public void A_second_spawn_keeps_the_actor()
    {
        EnterAndHold();
        Post(Enemy, SimEventTypes.SPAWN, new SimEvent.SpawnInfo(default, default));
        // Assert.Single also proves that the second spawn logged just this one error.
        Assert.Contains("try create: " + Enemy.Agent!.AgentID, Assert.Single(Errors));
        Assert.Same(Enemy, Actors.GetActor(Enemy.Agent));
    }

    [Fact]
    public void The_stick_moves_the_leader_and_a_tap_targets_an_enemy_but_no_ally()
    {
        EnterAndHold();
        Battle.SetAutoControls(SimSystem.AutoControlStates.SIMPLE);
        // Targeting and walking are read from the simulation, so it has to run again.
        Battle.ReleaseSim(PauseReason.Cinematic);
        var taps = Record(GameEventsConstants.ON_COMBAT_TARGET_SINGLE_TAP);
        // The leader is tapped first; the single recorded tap must therefore come from the enemy.
        Actors.OnActorSelect(Leader.Object);
        Actors.OnActorSelect(Enemy.Object);
        Play(() => Sim.AITargetController.TeamTarget == Enemy.Agent!.AgentID, maxSeconds: 1);
        Assert.Single(taps);

        float startX = Leader.Transform.WorldPosition.X;
        Play(() =>
        {
            // Input is sent in every frame, as from a stick that is held to the left.
            Actors.OnJoystickInput(new(-30, 0));
            // Simulation units are converted to world units before the comparison with the start,
            // which was read from the transform.
            return Leader.MercReg!.PosX.ToFloat() * EngineSimMathUtils.SIM_TO_WORLD < startX - 1;
        }, maxSeconds: 3);
    }

    [Fact]
    public void A_wall_shows_only_for_a_bump_close_to_it_and_fades_again()
    {
        EnterAndHold();
        var corner = Sim.Dungeon.ActiveRoom!.Playfield.FieldVerticies[0];
        var planes = new CombatVisualCollisionPlanes();
        // Only plane 0 is made visible, so asking for vertex 1 has to give null.
        planes.Setup(new PlayfieldConfig { VisibleCollisionPlanes = [0] });
        var wall = planes.GetPlaneForVertIndex(0, 0)!;
        Assert.Null(planes.GetPlaneForVertIndex(0, 1));

        // The distant bump comes first, while the wall has not been shown yet; otherwise it could
        // still be visible from the close one.
        foreach (var (distance, shown) in ((float, bool)[])[(2, false), (1.5f, true)])
        {
            // The distance is the height above the corner; the field's Y becomes the world's Z.
            planes.OnCollisionHit(new(corner.X, distance, corner.Y), 0, 0);
            Frame(30);
            Assert.Equal(shown, wall.Active);
        }
        Frame(60);
        Assert.False(wall.Active);
    }
}
