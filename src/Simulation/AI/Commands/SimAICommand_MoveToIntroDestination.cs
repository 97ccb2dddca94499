namespace Brask.Simulation;

public sealed class SimAICommand_MoveToIntroDestination : SimAICommand
{
    public SimAICommand_MoveToIntroDestination() => throw new NotImplementedException();
}
