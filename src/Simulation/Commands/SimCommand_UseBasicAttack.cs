/*
 * Switches on the basic attack of the mercenary with the recorded id; if FindActiveMercenary
 * yields none, the command does nothing.
 */
namespace Brask.Simulation;

public sealed class SimCommand_UseBasicAttack : SimSystemCommand
{
    [JsonProperty("agent_id")] public int AgentID;

    public SimCommand_UseBasicAttack()
    {
    }

    public SimCommand_UseBasicAttack(int tick, int agentId) : base(tick) => AgentID = agentId;

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim) => FindActiveMercenary(sim, AgentID)?.SkillLoadout.ToggleBasicAttack(true);
}
