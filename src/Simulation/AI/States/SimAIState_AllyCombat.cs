namespace Brask.Simulation;

public sealed class SimAIState_AllyCombat : SimAIState
{
    public SimAIState_AllyCombat() => throw new NotImplementedException();
}
