namespace Brask.Simulation;

public sealed class SimAIState_AllySupport : SimAIState
{
    public SimAIState_AllySupport(int supportSkillIndex) => throw new NotImplementedException();
}
