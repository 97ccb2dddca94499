/*
 * Asks for a pause by posting PAUSE_SIM with the duration as its argument. The event is drawn from
 * the simulation's pool.
 */
namespace Brask.Simulation;

public sealed class SimCommand_PauseSim : SimSystemCommand
{
    [JsonProperty("duration")] public int Duration;

    public SimCommand_PauseSim()
    {
    }

    public SimCommand_PauseSim(int tick, int duration) : base(tick) => Duration = duration;

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim) => sim.EventManager.Post(sim.EventPool.GetEvent(null, SimEventTypes.PAUSE_SIM, Duration));
}
