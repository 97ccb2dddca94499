namespace Brask.Simulation;

public sealed class SimAICommand_MoveToTargetRange : SimAICommand
{
    public SimAICommand_MoveToTargetRange() => throw new NotImplementedException();
}
