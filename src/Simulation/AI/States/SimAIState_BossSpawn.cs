namespace Brask.Simulation;

public sealed class SimAIState_BossSpawn : SimAIState
{
    public SimAIState_BossSpawn(int waitTicks) => throw new NotImplementedException();
}
