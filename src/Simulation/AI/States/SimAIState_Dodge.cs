namespace Brask.Simulation;

public sealed class SimAIState_Dodge : SimAIState
{
    public SimAIState_Dodge() => throw new NotImplementedException();
}
