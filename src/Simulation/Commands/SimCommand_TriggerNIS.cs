/*
 * Clears the agent controller's property effect orders, then posts TRIGGER_NIS with the
 * cinematic's id and pause flag in a NisData.
 */
namespace Brask.Simulation;

/// <summary>Starts a cinematic. Effects under way are cancelled.</summary>
public sealed class SimCommand_TriggerNIS : SimSystemCommand
{
    [JsonProperty("nisid")] public string? NisId;
    [JsonProperty("pause")] public bool PauseSim;

    public SimCommand_TriggerNIS()
    {
    }

    public SimCommand_TriggerNIS(int tick, string? nisId, bool pauseSim) : base(tick)
    {
        NisId = nisId;
        PauseSim = pauseSim;
    }

    public override void Execute(SimSystem sim)
    {
        sim.AgentController.RemoveAllPropertyEffectOrders();
        // The flag only travels with the event: this command doesn't pause the battle itself, so a
        // handler must act on it.
        sim.EventManager.Post(new(null, SimEventTypes.TRIGGER_NIS, new NisData(NisId, PauseSim)));
    }

    public sealed class NisData(string? nisId, bool pauseSim)
    {
        public string? nisId = nisId;
        public bool pauseSim = pauseSim;
    }
}
