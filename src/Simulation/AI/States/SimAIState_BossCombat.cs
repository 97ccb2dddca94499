namespace Brask.Simulation;

public sealed class SimAIState_BossCombat : SimAIState
{
    public SimAIState_BossCombat() => throw new NotImplementedException();
}
