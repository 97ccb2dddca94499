namespace Brask.Simulation;

public sealed class SimAICommand_Spawn : SimAICommand
{
    public SimAICommand_Spawn() => throw new NotImplementedException();
}
