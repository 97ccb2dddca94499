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
        if (hero.SkillLoadout.GetSkillData(SkillIndex) is not { } skill || skill.Data.ManaCost > hero.Mana)
            return;
        hero.SkillLoadout.QueueSkill(SkillIndex, new(TargetX, TargetY), new(TargetVecX, TargetVecY), 0, CastImmediate,
            true);
    }
}
