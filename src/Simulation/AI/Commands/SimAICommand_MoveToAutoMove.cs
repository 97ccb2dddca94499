namespace Brask.Simulation;

public sealed class SimAICommand_MoveToAutoMove : SimAICommand_MoveToWaypoint
{
    public SimAICommand_MoveToAutoMove() => throw new NotImplementedException();
}
