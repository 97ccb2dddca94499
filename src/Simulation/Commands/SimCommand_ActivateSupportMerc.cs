/*
 * Leaves the activation to the agent controller and supplies only the team. SimCommandTable needs
 * the parameterless constructor to create the command by name.
 */
namespace Brask.Simulation;

/// <summary>Brings the support hero into the battle.</summary>
public sealed class SimCommand_ActivateSupportMerc : SimSystemCommand
{
    public SimCommand_ActivateSupportMerc()
    {
    }

    public SimCommand_ActivateSupportMerc(int tick, int team) : base(tick, team)
    {
    }

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim) => sim.AgentController.ActivateSupportMerc(Team);
}
