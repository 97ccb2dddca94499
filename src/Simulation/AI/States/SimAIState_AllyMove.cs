namespace Brask.Simulation;

public sealed class SimAIState_AllyMove : SimAIState
{
    public SimAIState_AllyMove() => throw new NotImplementedException();
}
