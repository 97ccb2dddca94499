namespace Brask.Simulation;

public sealed class SimAIState_AllyIdle : SimAIState
{
    public SimAIState_AllyIdle() => throw new NotImplementedException();
}
