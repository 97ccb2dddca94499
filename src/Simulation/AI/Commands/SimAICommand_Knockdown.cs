namespace Brask.Simulation;

public sealed class SimAICommand_Knockdown : SimAICommand
{
    public SimAICommand_Knockdown() => throw new NotImplementedException();
}
