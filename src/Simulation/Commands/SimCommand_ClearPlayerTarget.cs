/*
 * Clears the targets of the command's whole team through the AI target controller, not only those
 * of its leader.
 */
namespace Brask.Simulation;

public sealed class SimCommand_ClearPlayerTarget : SimSystemCommand
{
    public SimCommand_ClearPlayerTarget()
    {
    }

    public SimCommand_ClearPlayerTarget(int tick, int team) : base(tick, team)
    {
    }

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim) => sim.AITargetController.ClearAllTargets(Team);
}
