/*
 * Stores the chosen skill index in the ally's skill loadout when the command executes; using the
 * skill is left to other code.
 */
namespace Brask.Simulation;

/// <summary>Chooses the skill that an ally uses next.</summary>
public sealed class SimCommand_AllySelectSkill : SimSystemCommand
{
    [JsonProperty("agent_id")] public int AgentID;
    [JsonProperty("skill_idx")] public int SkillIndex;

    public SimCommand_AllySelectSkill()
    {
    }

    public SimCommand_AllySelectSkill(int tick, int agentId, int skillIndex) : base(tick)
    {
        AgentID = agentId;
        SkillIndex = skillIndex;
    }

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim)
    {
        // The pattern also rejects an unknown agent and one whose AI type is not ALLY, such as the
        // leader.
        if (sim.GetAgentRegFromID(AgentID) is SimMercAgentRegisters { AIType: AITypes.ALLY } ally)
            ally.SkillLoadout.AllySelectedSkillIndex = SkillIndex;
    }
}
