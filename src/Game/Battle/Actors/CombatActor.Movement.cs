using System.Numerics;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Gameplay.Combat;

// Following the agent's position and facing, and steering the leader.
public partial class CombatActor
{
    /// <summary>World units per frame below which the actor counts as standing.</summary>
    private const float MinFrameDistance = 0.01f;

    private const float VelocityDecay = 0.33f;
    private const float TurnRate = 10;
    private const float AttackTurnRate = 20;

    private FIntVector2 agentPosition;
    private FIntVector2 agentOrientation;
    private FIntVector2 agentDestination;

    /// <summary>Simulation units per tick.</summary>
    private int agentSpeed;

    private Vector3 prevPosition;
    private bool _usingSkill;
    private bool isInNis;
    private bool didJustLeaveNisFlag;
    private int leaveNisTick;

    /// <summary>The displacement over the last frame, in world units.</summary>
    public Vector3 Velocity { get; private set; }

    /// <summary>The last joystick vector.</summary>
    public Vector3 ManualMoveVec { get; private set; }

    public FIntVector2 AgentPosition => agentPosition;

    public Vector3 AgentPosVector3 => EngineSimMathUtils.ToVector3SimToWorld(agentPosition);

    public bool IsOrientationValid => agentOrientation != FIntVector2.Zero;

    public static Quaternion GetRotationFromFacing(FIntVector2 facing) =>
        Angles.LookAlong(EngineSimMathUtils.ToVector3(facing)) ?? Quaternion.Identity;

    public Quaternion GetOrientationRotation() => GetRotationFromFacing(agentOrientation);

    public void SetSpawnInfo(SimEvent.SpawnInfo spawnInfo)
    {
        agentPosition = agentDestination = spawnInfo.position;
        agentOrientation = spawnInfo.orientation;
        if (DidJustLeaveNis())
            SetPosition(AgentPosVector3);
    }

    public void SetPosition(Vector3 v) => UpdateTransformPosition(v);

    /// <returns>Whether the actor has moved in this frame.</returns>
    public bool UpdateTransformPosition(Vector3 v)
    {
        Transform.WorldPosition = v;
        UpdateVelocity();
        return v != prevPosition;
    }

    /// <summary>Turns the actor to look along a direction.</summary>
    public void SetRotation(Vector3 v) => Transform.LookAt(Transform.WorldPosition + v);

    public void SetAgentOrientation(FIntVector2 orientation, bool instant)
    {
        agentOrientation = orientation;
        SetTransformRotation(instant ? 1 : 0.1f);
    }

    public virtual void UpdateTicks(float dt)
    {
        if (Agent?.Registers is not { } registers)
            return;
        if (registers.Active)
            UpdateActor(dt);
        else
            CheckForLateHitEvents();    // A unit can die between its blow and the blow's hit moment.
        if (registers.IsWaiting())
            return;
        SkillController?.UpdateTicks(dt);
        AnimControl?.UpdateTicks(dt);
    }

    /// <summary>Steers the leader along a normalised joystick direction; (0, 0) means that the stick was released.</summary>
    public void ManualMove(float dX, float dY)
    {
        ManualMoveVec = new(dX, 0, dY);
        if (ManualMoveVec == Vector3.Zero)
            return;
        Approach.ForgetChosen();
        MoveAlong(ManualMoveVec);
    }

    /// <summary>A joystick that is still held steers the next leader. When this one has the lead again, he must not go on where he was led before.</summary>
    public void ForgetOrders()
    {
        ManualMoveVec = Vector3.Zero;
        Approach.ForgetChosen();
    }

    public void MoveAlong(Vector3 way)
    {
        if (MercReg is not { Active: true } registers || CurrentBattle.Sim is not { MatchOver: false } sim || sim.Dungeon is { InTransition: true })
            return;

        var destination = FindManualDestination(sim, registers, way);
        var direction = EngineSimMathUtils.ToFIntVector2WorldToSim(way);
        int speed = SimMath.FIntPercent(registers.MoveSpeed, registers.ProgramSpeedController.MoveSpeed).IntValue;
        if (CanPredictMove(registers))
            (agentSpeed, agentPosition, agentOrientation) = (speed, destination, direction);
        CurrentBattle.Send(new SimCommand_PlayerMove(sim.TotalTicks, SimAgentController.PLAYER_TEAM, destination, direction, speed));
    }

    public void OnEnterNis() => isInNis = true;

    public void OnLeaveNis()
    {
        isInNis = false;
        didJustLeaveNisFlag = true;
        leaveNisTick = CurrentBattle.Tick;
    }

    /// <summary>True in the tick in which a cinematic released the actor, and in the next one.</summary>
    public bool DidJustLeaveNis() => didJustLeaveNisFlag &= CurrentBattle.Tick <= leaveNisTick + 1;

    private FIntVector2 FindManualDestination(SimSystem sim, SimMercAgentRegisters registers, Vector3 way)
    {
        var agents = sim.AgentController;
        var current = EngineSimMathUtils.ToFIntVector2WorldToSim(Transform.WorldPosition);
        var wanted = EngineSimMathUtils.ToFIntVector2WorldToSim(Transform.WorldPosition + way);
        agents.SeparateAgentFrom(registers, wanted, agents.AgentBuffer, onlySource: true);
        wanted = agents.ResolveSeparationVelocity(registers, wanted);
        return registers.Collision.ClampPositionToCollisionBounds(
            registers, current, wanted, SimAgentRegisters.WallDistance, SimCollisionFlags.COLLIDE_GATE);
    }

    private bool CanPredictMove(SimMercAgentRegisters registers) =>
        !isInNis && !registers.IsSoftPaused() && !registers.DodgeController.Dodging
        && !registers.UsingAttackSkill && !registers.UsingSpecialSkill;

    private void UpdateActor(float dt)
    {
        if (CurrentBattle.Sim is not { } sim)
            return;

        // A cinematic places the actor itself, and the party stays where it cheered until the next room has loaded.
        if (sim.Paused || sim.MatchOver || isInNis || (CurrentBattle.Manager!.PauseReasons & PauseReason.RoomTransit) != 0)
        {
            UpdateVelocity();
            prevPosition = Transform.WorldPosition;
            return;
        }

        prevPosition = Transform.WorldPosition;
        if (sim.Dungeon is { InTransition: true })
        {
            // Who was steered is a metre behind his agent. He runs on to it, and doesn't jump.
            ComeToRest();
            FollowAgent(sim);
            return;
        }

        FollowAgent(sim);
        if (Alive)
            UpdateFacing(dt);
        Approach.KeepUp(dt);
        if (Agent is not SimAgentTouch)
            CheckForLateHitEvents();
    }

    private void FollowAgent(SimSystem sim)
    {
        UpdateTransformPosition(CombatLerp.Lerp(agentSpeed, AgentPosVector3, MercReg));
        if (!(DidJustLeaveNis() && sim.IsAutoMove))
            AnimControl?.SetMoving(Velocity.Length() >= MinFrameDistance && !CombatLerp.IsThrown);
        AnimControl?.MatchStride(CombatLerp.CurrentLerpSpeed);
    }

    private void UpdateFacing(float dt)
    {
        bool isBusy = _usingSkill || AnimControl?.IsAttacking() == true;
        SetTransformRotation((isBusy ? AttackTurnRate : TurnRate) * dt);
        if (MercReg == null)
            return;
        if (MercReg.AIType == AITypes.LEADER)
            PlaceAttackTarget();
        UpdateWaypointMarkers(dt);
    }

    private void UpdateVelocity()
    {
        var moved = Transform.WorldPosition - prevPosition;
        Velocity = moved.Length() > MinFrameDistance ? moved : Velocity * VelocityDecay;
    }

    private void SnapToAgent()
    {
        SetPosition(AgentPosVector3);
        SetTransformRotation();
    }

    /// <param name="lerp">The part of the remaining turn to make; 1 snaps.</param>
    private void SetTransformRotation(float lerp = 1)
    {
        if (!IsOrientationValid)
            return;
        if (AnimControl?.RotatorOverride is not { } rotator)
        {
            Transform.WorldRotation = Ease.Slerp(Transform.WorldRotation, GetOrientationRotation(), lerp);
            return;
        }
        rotator.LocalEuler -= AnimControl.RotatorEulerOffset;
        rotator.WorldRotation = Ease.Slerp(rotator.WorldRotation, GetOrientationRotation(), lerp);
        rotator.LocalEuler += AnimControl.RotatorEulerOffset;
    }
}
