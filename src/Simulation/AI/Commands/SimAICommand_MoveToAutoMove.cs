namespace Brask.Simulation;

/// <summary>Follows the leader's navigation until its state ends.</summary>
public sealed class SimAICommand_MoveToAutoMove : SimAICommand_MoveToWaypoint
{
    public SimAICommand_MoveToAutoMove() => Name = "MV2AUTO";

    public override bool CanExecute(SimMercAgentRegisters reg) => true;

    protected override FIntVector2 GetNextWaypoint(SimMercAgentRegisters reg) => reg.WaypointNextPos;
}
