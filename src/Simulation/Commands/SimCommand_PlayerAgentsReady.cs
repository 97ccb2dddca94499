/*
 * Announces through a PLAYER_READY event, without agent or argument, that the player's agents are
 * ready.
 */
namespace Brask.Simulation;

public sealed class SimCommand_PlayerAgentsReady : SimSystemCommand
{
    public SimCommand_PlayerAgentsReady()
    {
    }

    public SimCommand_PlayerAgentsReady(int tick) : base(tick)
    {
    }

    public override void Execute(SimSystem sim) => sim.EventManager.Post(new(null, SimEventTypes.PLAYER_READY, null));
}
