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
        hero.DodgeController.StartDodge();
    }
}
