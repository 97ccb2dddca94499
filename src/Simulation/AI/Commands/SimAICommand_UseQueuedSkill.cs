namespace Brask.Simulation;

public sealed class SimAICommand_UseQueuedSkill : SimAICommand_UseSkill
{
    public SimAICommand_UseQueuedSkill() => throw new NotImplementedException();
}
