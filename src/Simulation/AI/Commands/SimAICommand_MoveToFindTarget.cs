namespace Brask.Simulation;

public sealed class SimAICommand_MoveToFindTarget : SimAICommand_MoveToWaypoint
{
    public SimAICommand_MoveToFindTarget() => throw new NotImplementedException();
}
