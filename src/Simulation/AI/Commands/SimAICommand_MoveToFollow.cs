namespace Brask.Simulation;

public sealed class SimAICommand_MoveToFollow : SimAICommand
{
    public SimAICommand_MoveToFollow() => throw new NotImplementedException();
}
