namespace Brask.Simulation;

public abstract class SimAICommand_MoveToWaypoint : SimAICommand
{
    protected SimAICommand_MoveToWaypoint() => throw new NotImplementedException();
}
