namespace Brask.Simulation;

/// <summary>One step of a state. It is created once with its program and begun again on every pass.</summary>
public abstract class SimAICommand
{
    public string Name { get; protected set; } = "NOOP";

    public override string ToString() => Name;

    /// <summary>Whether the command may begin; otherwise it is skipped.</summary>
    public virtual bool CanExecute(SimMercAgentRegisters reg) => true;

    /// <summary>First asked in the tick after the command began.</summary>
    public virtual bool IsComplete(SimMercAgentRegisters reg) => true;

    public virtual void BeginExecution(SimMercAgentRegisters reg)
    {
    }

    public virtual void FinishExecution(SimMercAgentRegisters reg)
    {
    }

    public virtual void Execute(SimMercAgentRegisters reg)
    {
    }

    protected static void Halt(SimMercAgentRegisters reg)
    {
        reg.DesiredSpeed = 0;
        reg.Dest = reg.GetPosition();
    }

    /// <summary>The combat target, if it fights.</summary>
    protected static SimMercAgentRegisters? FindTarget(SimMercAgentRegisters reg) =>
        reg.Sim.AgentController.GetMercAgentRegFromID(reg.CombatTargetID);

    /// <summary>Whether another agent that is no lighter holds the place.</summary>
    protected static bool IsOccupied(SimMercAgentRegisters reg, FIntVector2 position) =>
        reg.Sim.AIWorld.OccupiedWorldPos(position, reg);

    /// <summary>How far the agent gets on a straight way.</summary>
    protected static FIntVector2 Clamp(
        SimMercAgentRegisters reg, FIntVector2 destination, SimCollisionFlags flags = SimCollisionFlags.MOVEMENT_DEST) =>
        reg.Collision.ClampPositionToCollisionBounds(reg, reg.GetPosition(), destination, SimAgentRegisters.WallDistance, flags);

    // No agent joins the battle before its first room exists.
    protected static SimDungeonRoom GetRoom(SimMercAgentRegisters reg) => reg.Sim.Dungeon.ActiveRoom!;

    /// <summary>Whole units a tick for a speed a second.</summary>
    protected static int GetSpeedPerTick(SimMercAgentRegisters reg, int speed) => ((FInt)speed / (FInt)reg.Sim.TicksPerSecond).IntValue;
}
