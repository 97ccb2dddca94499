/*
 * Pauses one team's agents for a duration; SimCommand_ResumeTeam passes 0 instead.
 */
namespace Brask.Simulation;

public sealed class SimCommand_PauseTeam(int tick, int team, int duration) : SimSystemCommand(tick, team)
{
    public override void Execute(SimSystem sim) => sim.AgentController.PauseAgentsByTeam(Team, duration);
}
