namespace Brask.Simulation;

/// <summary>Lets only this agent act for a while. Agents with a tag appear without it.</summary>
public sealed class SimAICommand_Solo : SimAICommand
{
    private readonly int waitTicks;

    public SimAICommand_Solo(int ticks)
    {
        waitTicks = ticks;
        Name = $"SOLO - {ticks}";
    }

    public override bool CanExecute(SimMercAgentRegisters reg) => string.IsNullOrEmpty(reg.Tag);

    public override void BeginExecution(SimMercAgentRegisters reg) => reg.Sim.AgentController.SetSolo(reg.AgentID, waitTicks);
}
