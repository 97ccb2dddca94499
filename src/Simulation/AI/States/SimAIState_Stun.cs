namespace Brask.Simulation;

public sealed class SimAIState_Stun : SimAIState
{
    public SimAIState_Stun() => throw new NotImplementedException();
}
