namespace Brask.Simulation;

public sealed class SimAIState_NIS_Move : SimAIState
{
    public SimAIState_NIS_Move() => throw new NotImplementedException();
}
