namespace Brask.Simulation;

public sealed class SimAIState_Tower : SimAIState
{
    public SimAIState_Tower() => throw new NotImplementedException();
}
