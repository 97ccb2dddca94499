/*
 * Posts the resume event and sets the agent controller's soft pause to SOFT_PAUSE_OFF, which
 * undoes SimCommand_SoftPauseSim at whatever level it was given.
 */
namespace Brask.Simulation;

public sealed class SimCommand_SoftResumeSim : SimSystemCommand
{
    public SimCommand_SoftResumeSim()
    {
    }

    /// <summary>Ends every level of pause, whichever is named.</summary>
    public SimCommand_SoftResumeSim(int tick, int pauseLevel) : base(tick)
    {
    }

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim)
    {
        sim.EventManager.Post(new(null, SimEventTypes.SOFT_RESUME_SIM, null));
        sim.AgentController.SetSoftPause(SimAgentController.SOFT_PAUSE_OFF);
    }
}
