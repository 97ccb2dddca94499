namespace Brask.Simulation;

public sealed class SimAIState_LeaderIdle : SimAIState
{
    public SimAIState_LeaderIdle() => throw new NotImplementedException();
}
