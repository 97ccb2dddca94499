/*
 * Posts the soft pause event and hands the recorded level to the agent controller, where
 * SimCommand_SoftResumeSim later sets SOFT_PAUSE_OFF; the event itself carries no level.
 */
namespace Brask.Simulation;

/// <summary>Stops the agents but not the clock.</summary>
public sealed class SimCommand_SoftPauseSim : SimSystemCommand
{
    [JsonProperty("pause")] public int PauseLevel;

    public SimCommand_SoftPauseSim()
    {
    }

    public SimCommand_SoftPauseSim(int tick, int pauseLevel) : base(tick) => PauseLevel = pauseLevel;

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim)
    {
        sim.EventManager.Post(new(null, SimEventTypes.SOFT_PAUSE_SIM, null));
        sim.AgentController.SetSoftPause(PauseLevel);
    }
}
