/*
 * Creates a persistent skill agent at the recorded point through SimAgentFactory, timed for the
 * tick after the current one. Execute builds the configuration from the serialized fields, and
 * GetLevel derives the skill's level from the player's siege talents.
 */
namespace Brask.Simulation;

/// <summary>Drops a lasting skill on the field of a siege.</summary>
public sealed class SimCommand_UseSiegeSkill : SimSystemCommand
{
    [JsonProperty("agent_id")] public int AgentID;
    [JsonProperty("skill_id")] public string SkillID = "";
    [JsonProperty("skill_idx")] public int SkillIndex;
    [JsonProperty("origin_x")] public FInt OriginX;
    [JsonProperty("origin_y")] public FInt OriginY;

    public SimCommand_UseSiegeSkill()
    {
    }

    public SimCommand_UseSiegeSkill(int tick, int team, FIntVector2 origin, int agentId, string skillId, int skillIndex)
        : base(tick, team)
    {
        OriginX = origin.X;
        OriginY = origin.Y;
        AgentID = agentId;
        SkillID = skillId;
        SkillIndex = skillIndex;
    }

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim) => SimAgentFactory.CreateAgentAndCommand(
        new SimAgentFactory.ConfigPersistentSkill
        {
            AgentType = AgentTypes.PERSISTENT_SKILL,
            Tick = sim.TotalTicks + 1,
            Team = SimAgentController.PLAYER_TEAM,
            Origin = new(OriginX, OriginY),
            IsSiegeSkill = true,
            SkillID = SkillID,
            SkillIndex = SkillIndex,
            Level = GetLevel(sim),
            WaveIndex = SimAgentController.WAVE_INDEX_PERSISTENT_SKILL,
        }, sim, Team, false);

    // The level of the talent that the skill belongs to: effects count their levels from 0, talents from 1.
    private int GetLevel(SimSystem sim)
    {
        // Without siege data there is nothing to visit, and the fallback below applies.
        foreach (var talent in sim.OriginalInput.Siege?.PlayerTalents ?? [])
        {
            // The first talent that passes its level on and lists this skill decides: talent level
            // 3 gives 2, while 0 and 1 both give 0.
            if (sim.GameDataProvider.GetCastleTalentData(talent.ID) is { UseTalentLevel: true } data && data.DataIDs.Contains(SkillID))
                return Math.Max(talent.Level, 1) - 1;
        }
        // No talent sets the level of this skill.
        return 1;
    }
}
