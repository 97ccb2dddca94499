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
        var potion = sim.GameDataProvider.GetPotion(PotionId) ?? throw new KeyNotFoundException(
            $"[SimCommand_ReviveAllies] No RevivePotion Found! PotionId={PotionId}");
        sim.RevivedPotions.Add(potion.SimId);
        sim.AgentController.ReviveAllies(potion.HealthPercent);
        sim.EventManager.Post(new(null, SimEventTypes.ALL_ALLIES_REVIVE, null));
    }
}
