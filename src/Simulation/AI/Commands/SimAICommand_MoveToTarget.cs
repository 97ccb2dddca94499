namespace Brask.Simulation;

public sealed class SimAICommand_MoveToTarget : SimAICommand
{
    public SimAICommand_MoveToTarget() => throw new NotImplementedException();
}
