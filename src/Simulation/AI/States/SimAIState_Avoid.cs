namespace Brask.Simulation;

public sealed class SimAIState_Avoid : SimAIState
{
    public SimAIState_Avoid() => throw new NotImplementedException();
}
