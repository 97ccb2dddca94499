/*
 * Posts FORFEIT_MATCH without agent or argument and leaves the reaction to the listeners; it does
 * not call EndMatch itself.
 */
namespace Brask.Simulation;

public sealed class SimCommand_ForfeitMatch : SimSystemCommand
{
    public SimCommand_ForfeitMatch()
    {
    }

    public SimCommand_ForfeitMatch(int tick) : base(tick)
    {
    }

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim) => sim.EventManager.Post(new(null, SimEventTypes.FORFEIT_MATCH, null));
}
