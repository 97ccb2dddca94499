namespace Brask.Simulation;

public sealed class SimAICommand_WaitInTicks : SimAICommand
{
    public SimAICommand_WaitInTicks(int ticks) => throw new NotImplementedException();
}
