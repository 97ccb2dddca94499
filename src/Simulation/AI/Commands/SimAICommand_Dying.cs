namespace Brask.Simulation;

/// <summary>Waits until the body has finished dying.</summary>
public sealed class SimAICommand_Dying : SimAICommand
{
    public SimAICommand_Dying() => Name = "DYING";

    public override bool IsComplete(SimMercAgentRegisters reg) => reg.FinishedDeath;
}
