namespace Brask.Simulation;

public sealed class SimAICommand_WaitInSeconds : SimAICommand
{
    public SimAICommand_WaitInSeconds(int seconds) => throw new NotImplementedException();
}
