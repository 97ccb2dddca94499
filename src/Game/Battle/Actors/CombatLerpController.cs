using System.Numerics;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Smooths a scene object toward the position of an agent, which the simulation updates only once per tick.</summary>
public sealed class CombatLerpController : Component, ISimEventListener
{
    // In world units per second. Nobody runs faster than the first; the second is the slowest end of a throw.
    private const float MaxRunSpeed = 16;
    private const float MinThrowSpeed = 4;

    /// <summary>A throw covers this many times its remaining distance per second.</summary>
    private const float ThrowRate = 12;

    /// <summary>Three steps of a combo, and the metre by which an agent who was just running is ahead.</summary>
    private const float MaxStepLength = 2.2f;
    private const float StepSpeed = 7;

    /// <summary>Who is pushed away while he stands follows at least this fast. His last speed may have been next to nothing.</summary>
    private const float PushedSpeed = 4;

    public SimAgent? Agent { get; private set; }
    public FIntVector2 AgentPosition { get; private set; }
    public FIntVector2 AgentOrientation { get; private set; }
    public FIntVector2 AgentDestination { get; private set; }

    /// <summary>Simulation units per tick.</summary>
    public int AgentSpeed { get; private set; }

    /// <summary>World units per second.</summary>
    public float CurrentLerpSpeed { get; private set; }

    /// <summary>The simulation moves a knocked-back agent metres in one tick; the object eases after it instead of jumping.</summary>
    public bool IsThrown { get; private set; }

    public Vector3 LastTickPosition { get; private set; }
    public float TimeSinceLastTick { get; private set; }

    public void SetAgent(SimAgent agent) => (Agent, CurrentLerpSpeed, IsThrown) = (agent, 0, false);

    public void Restore(SimAgent agent)
    {
        Agent = agent;
        AgentPosition = agent.Registers.GetPosition();
        AgentOrientation = agent.Registers.Facing;
        AgentDestination = agent.Registers.Dest;
        OnMoveEvent(EngineSimMathUtils.ToVector3SimToWorld(AgentPosition), 0);
    }

    public void OnSimEvent(SimEvent e)
    {
        if (e.EventType != SimEventTypes.MOVE || e.Agent != Agent)
            return;
        if (e.Arg is SimEvent.MoveInfo move)
            SetMoveInfo(move.position, move.destination, move.currentSpeed);
        OnMoveEvent(Transform.WorldPosition, 0);
    }

    public void SetMoveInfo(FIntVector2 pos, FIntVector2 dest, int speed) => (AgentPosition, AgentDestination, AgentSpeed) = (pos, dest, speed);

    public void OnMoveEvent(Vector3 position, float sinceLastTick) => (LastTickPosition, TimeSinceLastTick) = (position, sinceLastTick);

    /// <summary>The object's position for this frame. At speed 0 it glides on at its last speed until it has arrived.</summary>
    public Vector3 Lerp(int agentSpeed, Vector3 agentPos, SimMercAgentRegisters? registers = null)
    {
        var position = Transform.WorldPosition;
        if (agentSpeed >= 1)
            CurrentLerpSpeed = agentSpeed * (Agent?.Registers.Sim.TicksPerSecond ?? 0) * EngineSimMathUtils.SIM_TO_WORLD;
        else if (position == agentPos)
            CurrentLerpSpeed = 0;

        float distance = Vector3.Distance(position, agentPos);
        IsThrown = (IsThrown || CurrentLerpSpeed > MaxRunSpeed) && distance * ThrowRate > MinThrowSpeed && registers?.PlayerWantsManualMove is not > 0;
        float speed = GetSpeed(distance, isAttacking: registers is { UsingAttackSkill: true }, stands: agentSpeed < 1);
        return Ease.MoveTowards(position, agentPos, speed * Clock.Delta);
    }

    private float GetSpeed(float distance, bool isAttacking, bool stands)
    {
        float throwSpeed = distance * ThrowRate;
        // The simulation makes the steps of a combo at once, and then stands still.
        if (isAttacking && distance < MaxStepLength)
            return Math.Min(throwSpeed, StepSpeed);
        if (IsThrown)
            return throwSpeed;
        return stands ? Math.Max(CurrentLerpSpeed, Math.Min(throwSpeed, PushedSpeed)) : CurrentLerpSpeed;
    }
}
