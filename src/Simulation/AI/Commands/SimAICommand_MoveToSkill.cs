namespace Brask.Simulation;

public sealed class SimAICommand_MoveToSkill : SimAICommand
{
    public SimAICommand_MoveToSkill() => throw new NotImplementedException();
}
