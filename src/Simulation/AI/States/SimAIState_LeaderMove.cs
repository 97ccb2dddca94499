namespace Brask.Simulation;

public sealed class SimAIState_LeaderMove : SimAIState
{
    public SimAIState_LeaderMove() => throw new NotImplementedException();
}
