namespace Brask.Simulation;

public sealed class SimAICommand_UseAttackSkill : SimAICommand_UseSkill
{
    public SimAICommand_UseAttackSkill() => throw new NotImplementedException();
}
