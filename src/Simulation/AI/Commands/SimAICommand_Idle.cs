namespace Brask.Simulation;

public sealed class SimAICommand_Idle : SimAICommand
{
    public SimAICommand_Idle() => throw new NotImplementedException();
}
