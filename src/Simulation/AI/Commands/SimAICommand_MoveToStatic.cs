namespace Brask.Simulation;

public sealed class SimAICommand_MoveToStatic : SimAICommand
{
    public SimAICommand_MoveToStatic() => throw new NotImplementedException();
}
