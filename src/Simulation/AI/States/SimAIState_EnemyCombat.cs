namespace Brask.Simulation;

public sealed class SimAIState_EnemyCombat : SimAIState
{
    public SimAIState_EnemyCombat() => throw new NotImplementedException();
}
