namespace Brask.Simulation;

public sealed class SimAIState_Wait : SimAIState
{
    public SimAIState_Wait() => throw new NotImplementedException();
}
