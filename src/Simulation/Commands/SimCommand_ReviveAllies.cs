/*
 * Looks up the potion, notes its use, revives the allies with the potion's share of health and
 * announces it by an event.
 */
using Brask.Pellam;

namespace Brask.Simulation;

public sealed class SimCommand_ReviveAllies : SimSystemCommand
{
    [JsonProperty("pid")] public string PotionId = "";

    public SimCommand_ReviveAllies()
    {
    }

    public SimCommand_ReviveAllies(int tick, string potionId) : base(tick) => PotionId = potionId;

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim)
    {
        // An unknown potion ends the command before anything has changed: nothing is noted,
        // revived or posted.
        if (sim.GameDataProvider.GetPotion(PotionId ?? "") is not { } potion)
        {
            LogManager.LogError($"[SimCommand_ReviveAllies] No RevivePotion Found! PotionId={PotionId}", LogChannel.GAMEPLAY);
            return;
        }
        sim.RevivedPotions.Add(potion.SimId);
        sim.AgentController.ReviveAllies(potion.HealthPercent);
        sim.EventManager.Post(new(null, SimEventTypes.ALL_ALLIES_REVIVE, null));
    }
}
