namespace Brask.Simulation;

public sealed class SimAICommand_MoveToEscortDest : SimAICommand_MoveToWaypoint
{
    public SimAICommand_MoveToEscortDest() => throw new NotImplementedException();
}
