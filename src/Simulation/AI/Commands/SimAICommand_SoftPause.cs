namespace Brask.Simulation;

public sealed class SimAICommand_SoftPause : SimAICommand
{
    public SimAICommand_SoftPause() => throw new NotImplementedException();
}
