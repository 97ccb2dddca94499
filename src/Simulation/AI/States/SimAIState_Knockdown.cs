namespace Brask.Simulation;

public sealed class SimAIState_Knockdown : SimAIState
{
    public SimAIState_Knockdown() => throw new NotImplementedException();
}
