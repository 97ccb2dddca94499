namespace Brask.Simulation;

public sealed class SimAIState_TowerDeath : SimAIState
{
    public SimAIState_TowerDeath() => throw new NotImplementedException();
}
