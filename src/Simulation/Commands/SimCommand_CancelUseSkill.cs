/*
 * Removes a skill from the queue of one mercenary's loadout, chosen by its index. The
 * null-conditional call lets the command pass without effect when FindActiveMercenary returns
 * null.
 */
namespace Brask.Simulation;

/// <summary>Takes a queued skill back.</summary>
public sealed class SimCommand_CancelUseSkill : SimSystemCommand
{
    [JsonProperty("agent_id")] public int AgentID;
    [JsonProperty("skill_idx")] public int SkillIndex;

    public SimCommand_CancelUseSkill()
    {
    }

    public SimCommand_CancelUseSkill(int tick, int agentId, int skillIndex) : base(tick)
    {
        AgentID = agentId;
        SkillIndex = skillIndex;
    }

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim) => FindActiveMercenary(sim, AgentID)?.SkillLoadout.DequeueSkill(SkillIndex);
}
