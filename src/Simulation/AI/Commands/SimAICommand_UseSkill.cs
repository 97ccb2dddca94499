namespace Brask.Simulation;

public abstract class SimAICommand_UseSkill : SimAICommand
{
    protected SimAICommand_UseSkill() => throw new NotImplementedException();
}
