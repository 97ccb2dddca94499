namespace Brask.Simulation;

public sealed class SimAICommand_MoveToFindLeader : SimAICommand_MoveToWaypoint
{
    public SimAICommand_MoveToFindLeader() => throw new NotImplementedException();
}
