namespace Brask.Simulation;

public sealed class SimAIState_LeaderCombat : SimAIState
{
    public SimAIState_LeaderCombat() => throw new NotImplementedException();
}
