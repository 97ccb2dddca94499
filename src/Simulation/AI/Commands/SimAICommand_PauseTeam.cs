/*
 * Pauses the given team for ms whenever Execute is called.
 */
namespace Brask.Simulation;

public sealed class SimAICommand_PauseTeam(int team, int ms) : SimAICommand
{
    public override void Execute(SimMercAgentRegisters reg) => reg.Sim.AgentController.PauseAgentsByTeam(team, ms);
}
