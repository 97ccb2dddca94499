namespace Brask.Simulation;

public sealed class SimAICommand_Destroy : SimAICommand
{
    public SimAICommand_Destroy() => throw new NotImplementedException();
}
