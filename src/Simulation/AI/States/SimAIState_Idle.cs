namespace Brask.Simulation;

public sealed class SimAIState_Idle : SimAIState
{
    public SimAIState_Idle() => throw new NotImplementedException();
}
