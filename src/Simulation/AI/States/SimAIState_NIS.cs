namespace Brask.Simulation;

public sealed class SimAIState_NIS : SimAIState
{
    public SimAIState_NIS() => throw new NotImplementedException();
}
