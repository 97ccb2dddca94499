namespace Brask.Simulation;

/// <summary>Waits a moment after a teleport, though not at the start of a battle.</summary>
public sealed class SimAIState_PostTeleport : SimAIState
{
    public SimAIState_PostTeleport()
    {
        Name = "TELE";
        AddCommand(new SimAICommand_WaitInSeconds(1));
    }

    public override bool CanExecute(SimMercAgentRegisters reg) =>
        reg.Sim.TotalTicks > reg.Sim.SecondsToTicks(5) && reg.Sim.TotalTicks < reg.TeleportTime + reg.Sim.SecondsToTicks(1);

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg);
}
