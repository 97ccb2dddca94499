namespace Brask.Simulation;

/// <summary>Waits until the agent can be hurt.</summary>
public sealed class SimAICommand_WaitStartInvincible : SimAICommand
{
    public SimAICommand_WaitStartInvincible() => Name = "START_INVIN";

    public override bool IsComplete(SimMercAgentRegisters reg) => reg.InvincibleTime == 0;
}
