namespace Brask.Simulation;

public sealed class SimAICommand_MoveToCombatStation : SimAICommand
{
    public SimAICommand_MoveToCombatStation() => throw new NotImplementedException();
}
