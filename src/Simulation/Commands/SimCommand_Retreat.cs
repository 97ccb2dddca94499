/*
 * Posts RETREAT_DUNGEON without agent or argument; what a retreat does is up to the event's
 * listeners.
 */
namespace Brask.Simulation;

public sealed class SimCommand_Retreat : SimSystemCommand
{
    public SimCommand_Retreat()
    {
    }

    public SimCommand_Retreat(int tick) : base(tick)
    {
    }

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim) => sim.EventManager.Post(new(null, SimEventTypes.RETREAT_DUNGEON, null));
}
