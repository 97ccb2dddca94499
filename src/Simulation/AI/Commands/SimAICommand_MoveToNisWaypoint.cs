namespace Brask.Simulation;

public sealed class SimAICommand_MoveToNisWaypoint : SimAICommand_MoveToWaypoint
{
    public SimAICommand_MoveToNisWaypoint() => throw new NotImplementedException();
}
