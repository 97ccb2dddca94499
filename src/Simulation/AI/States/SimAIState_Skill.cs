namespace Brask.Simulation;

public sealed class SimAIState_Skill : SimAIState
{
    public SimAIState_Skill() => throw new NotImplementedException();
}
