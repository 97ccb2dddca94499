namespace Brask.Simulation;

public sealed class SimAICommand_AvoidEnemySkill : SimAICommand
{
    public SimAICommand_AvoidEnemySkill() => throw new NotImplementedException();
}
