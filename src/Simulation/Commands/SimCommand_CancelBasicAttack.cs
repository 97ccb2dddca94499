/*
 * Switches the basic attack of one mercenary off through its skill loadout. If FindActiveMercenary
 * returns null, the command does nothing.
 */
namespace Brask.Simulation;

public sealed class SimCommand_CancelBasicAttack : SimSystemCommand
{
    [JsonProperty("agent_id")] public int AgentID;

    public SimCommand_CancelBasicAttack()
    {
    }

    public SimCommand_CancelBasicAttack(int tick, int agentId) : base(tick) => AgentID = agentId;

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim) => FindActiveMercenary(sim, AgentID)?.SkillLoadout.ToggleBasicAttack(false);
}
