namespace Brask.Simulation;

public sealed class SimAIState_Escort : SimAIState
{
    public SimAIState_Escort() => throw new NotImplementedException();
}
