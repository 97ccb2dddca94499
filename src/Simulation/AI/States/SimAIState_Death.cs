namespace Brask.Simulation;

public sealed class SimAIState_Death : SimAIState
{
    public SimAIState_Death() => throw new NotImplementedException();
}
