namespace Brask.Simulation;

public sealed class SimCommand_UseDodge : SimSystemCommand
{
    [JsonProperty("agent_id")] public int AgentID;

    public SimCommand_UseDodge()
    {
    }

    public SimCommand_UseDodge(int tick, int agentId) : base(tick) => AgentID = agentId;

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim)
    {
        if (FindActiveMercenary(sim, AgentID) is not { } hero || !hero.DodgeController.CanDodge())
            return;
        hero.StaticMoveTimer = 0;

        // A hero in the middle of a blow has not turned to the stick yet.
        if (hero.PlayerWantsManualMove > 0)
            hero.SetFacing(hero.PlayerManualMove, instant: true);
        hero.DodgeController.StartDodge();
    }
}
