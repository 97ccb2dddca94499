namespace Brask.Simulation;

/// <summary>Leaves a crowded place for a free one around the target.</summary>
public sealed class SimAICommand_MoveToCombatStation : SimAICommand
{
    public SimAICommand_MoveToCombatStation() => Name = "MV2CS";

    public override bool CanExecute(SimMercAgentRegisters reg) => !reg.RestrictedMovement() && IsOccupied(reg, reg.GetPosition());

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg);

    public override void BeginExecution(SimMercAgentRegisters reg) => reg.DesiredSpeed = reg.MoveSpeed;

    public override void Execute(SimMercAgentRegisters reg)
    {
        if (FindTarget(reg) is { } target)
            reg.Dest = FindStation(reg, target);
    }

    public override void FinishExecution(SimMercAgentRegisters reg) => Halt(reg);

    /// <summary>The middle of a free cell from which the target is in range.</summary>
    public static FIntVector2 FindStation(SimMercAgentRegisters reg, SimMercAgentRegisters target) =>
        SimAIWorld.WorldPosToGridBasedWorldPos(Clamp(reg, reg.Sim.AIWorld.SearchForUnoccupiedAtRangeSimple(reg, target, 0)));
}
