/*
 * Calls the same controller method as SimCommand_PauseTeam, but with a duration of 0.
 */
namespace Brask.Simulation;

public sealed class SimCommand_ResumeTeam : SimSystemCommand
{
    public SimCommand_ResumeTeam()
    {
    }

    public SimCommand_ResumeTeam(int tick, int team) : base(tick, team)
    {
    }

    public override void Execute(SimSystem sim) => sim.AgentController.PauseAgentsByTeam(Team, 0);
}
