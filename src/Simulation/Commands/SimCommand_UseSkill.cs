/*
 * Queues a skill for a mercenary who is able to cast it at this moment; otherwise the command has
 * no effect. The recorded point is the aim, unless an immediate cast finds a single target, whose
 * position and id then go into the queue instead.
 */
namespace Brask.Simulation;

public sealed class SimCommand_UseSkill : SimSystemCommand
{
    [JsonProperty("agent_id")] public int AgentID;
    [JsonProperty("skill_idx")] public int SkillIndex;
    [JsonProperty("target_x")] public FInt TargetX;
    [JsonProperty("target_y")] public FInt TargetY;
    [JsonProperty("targetvec_x")] public FInt TargetVecX;
    [JsonProperty("targetvec_y")] public FInt TargetVecY;

    /// <summary>Cast at once instead of walking into range.</summary>
    [JsonProperty("qc")] public bool CastImmediate;

    public SimCommand_UseSkill()
    {
    }

    public SimCommand_UseSkill(int tick, FIntVector2 target, FIntVector2 targetVec, int agentId, int skillIndex,
        bool castImmediate) : base(tick)
    {
        AgentID = agentId;
        SkillIndex = skillIndex;
        TargetX = target.X;
        TargetY = target.Y;
        TargetVecX = targetVec.X;
        TargetVecY = targetVec.Y;
        CastImmediate = castImmediate;
    }

    public override bool IsUserCommand => true;

    public override void Execute(SimSystem sim)
    {
        if (FindActiveMercenary(sim, AgentID) is not { } hero || hero.PropEffects.CannotCast())
            return;
        // Mana equal to the cost is enough. It is only compared here, not deducted.
        if (hero.SkillLoadout.GetSkillData(SkillIndex) is not { } skill || skill.Data.ManaCost > hero.Mana)
            return;
        var aim = new FIntVector2(TargetX, TargetY);
        var target = CastImmediate ? FindSingleTarget(hero, skill, aim) : null;
        // With no target the skill keeps the recorded point and gets the agent id 0.
        hero.SkillLoadout.QueueSkill(
            SkillIndex, target?.GetPosition() ?? aim, new(TargetVecX, TargetVecY), target?.AgentID ?? 0, CastImmediate, true);
    }

    /// <summary>A dragged skill for one target takes the one in range nearest to the aim; without a target it would hit nobody.</summary>
    private static SimMercAgentRegisters? FindSingleTarget(SimMercAgentRegisters hero, SimSkillDataInstance skill, FIntVector2 aim)
    {
        var side = skill.Data.AutoTargetType;
        // A skill without pattern data also ends here, since null differs from SINGLE. Its aim
        // then stays as the player set it.
        if (skill.PatternData?.Pattern != SimSkillPatternData.PatternTypes.SINGLE || side == SimPropertyEffectData.TargetTypes.SELF)
            return null;
        var agents = hero.Sim.AgentController;
        // Any side other than ENEMY searches the hero's own team.
        var candidates = side == SimPropertyEffectData.TargetTypes.ENEMY
            ? agents.GetAllOpposingAgentRegs(hero.Team)
            : agents.GetAllRegistersByTeam(hero.Team);
        // The hero himself qualifies only for FRIENDLY. The target's radius goes into the range
        // check along with its position. Distances are compared by IntValue; on a tie the earlier
        // candidate wins, and with no candidate the result is null.
        return candidates.OfType<SimMercAgentRegisters>()
            .Where(other => other is { Active: true, Health: > 0 }
                && (other != hero || side == SimPropertyEffectData.TargetTypes.FRIENDLY)
                && hero.SkillLoadout.IsPositionInSkillRange(other.GetPosition(), skill.MaxRange, other.Radius))
            .MinBy(other => FIntVector2.Distance(other.GetPosition(), aim).IntValue);
    }
}
