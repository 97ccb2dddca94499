namespace Brask.Simulation;

public sealed class SimAIState_Spawn : SimAIState
{
    public SimAIState_Spawn() => throw new NotImplementedException();
}
