/*
 * Spawns an agent without any wait; the Spawned flag both admits the state and completes it.
 */
namespace Brask.Simulation;

public sealed class SimAIState_Spawn : SimAIState
{
    public SimAIState_Spawn()
    {
        Name = "SPAWN";
        AddCommand(new SimAICommand_Spawn());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) => !reg.Spawned;

    public override bool IsComplete(SimMercAgentRegisters reg) => reg.Spawned;
}
