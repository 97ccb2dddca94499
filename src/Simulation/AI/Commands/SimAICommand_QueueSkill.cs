namespace Brask.Simulation;

public sealed class SimAICommand_QueueSkill : SimAICommand
{
    public SimAICommand_QueueSkill(int skillIndex, bool castImmediate) => throw new NotImplementedException();
}
