namespace Brask.Simulation;

public sealed class SimAICommand_Solo : SimAICommand
{
    public SimAICommand_Solo(int ticks) => throw new NotImplementedException();
}
