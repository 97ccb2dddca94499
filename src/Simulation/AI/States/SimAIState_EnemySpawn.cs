namespace Brask.Simulation;

public sealed class SimAIState_EnemySpawn : SimAIState
{
    public SimAIState_EnemySpawn(int waitTicks) => throw new NotImplementedException();
}
