namespace Brask.Simulation;

public sealed class SimAICommand_FaceCombatTarget : SimAICommand
{
    public SimAICommand_FaceCombatTarget() => throw new NotImplementedException();
}
