/*
 * Announces the agent with its position and orientation, then marks it as spawned; the inherited
 * IsComplete ends the command a tick later.
 */
namespace Brask.Simulation;

public sealed class SimAICommand_Spawn : SimAICommand
{
    public SimAICommand_Spawn() => Name = "SPAWN";

    public override void Execute(SimMercAgentRegisters reg)
    {
        reg.SendEvent(SimEventTypes.SPAWN, new SimEvent.SpawnInfo(reg.GetPosition(), reg.GetOrientation()));
        reg.Spawned = true;
    }
}
