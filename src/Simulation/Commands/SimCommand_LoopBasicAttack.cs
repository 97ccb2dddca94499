/*
 * Restarts the basic attack through the loadout of the mercenary that AgentID names; if
 * FindActiveMercenary returns null, nothing happens.
 */
namespace Brask.Simulation;

/// <summary>The combo of a held attack begins again.</summary>
public sealed class SimCommand_LoopBasicAttack : SimSystemCommand
{
    [JsonProperty("agent_id")] public int AgentID;

    public SimCommand_LoopBasicAttack()
    {
    }

    public SimCommand_LoopBasicAttack(int tick, int agentId) : base(tick) => AgentID = agentId;

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim) => FindActiveMercenary(sim, AgentID)?.SkillLoadout.LoopBasicAttack();
}
