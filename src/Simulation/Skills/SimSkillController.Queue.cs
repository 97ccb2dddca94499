/*
 * Keeps requested casts in two lists: PendingSkills for those that wait for range and QueuedSkills
 * for those whose turn may come now. QueueSkill puts a request in one of them by asking
 * ShouldCastConfig; on each Execute the first pending entry is aimed again and moves over once the
 * same test passes. Both lists are filled at the end and served from the front, so requests keep
 * their order within a list. RefreshSkillConfig and AdjustSkillConfigPos change the given config
 * in place.
 */
namespace Brask.Simulation;

// Casts that were asked for and wait for their turn.
public sealed partial class SimSkillController
{
    /// <summary>A skill that waits already isn't queued again.</summary>
    public void QueueSkill(
        int index, FIntVector2 targetPos, FIntVector2 targetVec, int targetId, bool castImmediate, bool isUserTriggered)
    {
        // Both lists are checked, since a skill pending in one could otherwise be entered in the
        // other as well.
        if (GetSkillData(index) is not { } skill || HasQueuedSkillsById(skill.Data.ID) || HasPendingSkillsById(skill.Data.ID))
            return;
        var config = GetUseSkillConfig(Registers.GetPosition(), targetPos, targetVec, index, targetId);
        config.Tick = Sim.TotalTicks;
        config.CastImmediate = castImmediate;
        config.IsUserTriggered = isUserTriggered;
        // An immediate cast skips the range test and goes straight to the queue.
        if (!castImmediate && !ShouldCastConfig(config))
        {
            PendingSkills.Add(config);
            return;
        }
        QueuedSkills.Add(config);
        Registers.SendEvent(SimEventTypes.QUEUE_SKILL, config);
    }

    public void DequeueSkill(int index)
    {
        // Searches QueuedSkills only; a cast that is still pending stays where it is, and no event
        // goes out.
        if (GetSkillData(index) is not { } skill || QueuedSkills.Find(config => config.SkillID == skill.Data.ID) is not { } queued)
            return;
        QueuedSkills.Remove(queued);
        Registers.SendEvent(SimEventTypes.DEQUEUE_SKILL, queued);
    }

    public bool HasSkillsQueued() => QueuedSkills.Count > 0;

    public bool HasQueuedSkill() => QueuedSkills.Count > 0;

    public bool HasPendingSkill() => PendingSkills.Count > 0;

    public bool HasQueuedSkillsById(string id) => Contains(QueuedSkills, id);

    public bool HasPendingSkillsById(string id) => Contains(PendingSkills, id);

    /// <summary>
    /// Only looks: the entry stays in the list until RemoveNextQueuedSkill takes it out.
    /// </summary>
    public SkillConfig? GetNextQueuedSkill() => QueuedSkills.Count > 0 ? QueuedSkills[0] : null;

    public SkillConfig? GetNextPendingSkill() => PendingSkills.Count > 0 ? PendingSkills[0] : null;

    public void RemoveNextQueuedSkill()
    {
        if (QueuedSkills.Count > 0)
            QueuedSkills.RemoveAt(0);
    }

    /// <summary>
    /// The cast joins the end of the queue, behind those already there.
    /// </summary>
    public void MoveNextPendingToQueued()
    {
        if (PendingSkills.Count == 0)
            return;
        QueuedSkills.Add(PendingSkills[0]);
        PendingSkills.RemoveAt(0);
    }

    public void SetActiveQueuedSkill(SkillConfig? config) => ActiveSkill = config;

    /// <summary>Whether a cast starts now rather than when its target comes into range.</summary>
    public bool ShouldCastConfig(SkillConfig config)
    {
        if (GetSkillDataInstance(config.SkillID) is not { } skill)
            return true;
        // Any one of these ends the wait: steering by hand, a target that CanReach denies, a
        // user's cast beyond the queue threshold, a skill that needs no range, or a target in
        // range with its radius counted in. The order matters only for the work saved.
        return Registers.IsSteeredByHand
            || !Registers.CanReach(config.TargetPos, SimCollisionFlags.IGNORE_ALLOW_SIGHT_COLLISIONS)
            || (config.IsUserTriggered && IsPositionOutOfSkillQueueRange(skill, config.TargetPos, Registers.SkillQueueThreshold))
            || NeedsNoRange(skill.Data)
            || IsPositionInSkillRange(config.TargetPos, skill.MaxRange, GetRadius(config.TargetID));
    }

    /// <summary>
    /// A heal must also target SELF to pass here; a heal aimed at others waits for range like an
    /// attack skill.
    /// </summary>
    private static bool NeedsNoRange(SimSkillData data) =>
        data is { SkillType: SimSkillData.SkillTypes.HEAL, AutoTargetType: SimPropertyEffectData.TargetTypes.SELF }
        || data.SkillType == SimSkillData.SkillTypes.SUPPORT
        || data.CastStyle == SimSkillData.CastStyles.PERSISTENT_MOVEMENT;

    /// <summary>Aims a waiting cast again.</summary>
    public void RefreshSkillConfig(SkillConfig config)
    {
        if (GetSkillDataInstance(config.SkillID) is not { } skill)
            return;
        // Only the aim and the source position are replaced. Tick, RandomSeed and the flags keep
        // the values from the request.
        FindAutoTargetPos(skill, out var targetPos, out var targetVec, out int targetId);
        targetVec.Normalize();
        config.TargetID = targetId;
        config.TargetPos = targetPos;
        config.TargetVec = targetVec;
        config.SourcePos = Registers.GetPosition();
    }

    /// <summary>Brings the aim point to where the skill's pattern can lie.</summary>
    public void AdjustSkillConfigPos(SkillConfig config)
    {
        var provider = Sim.GameDataProvider;
        if (provider.GetSkillData(config.SkillID) is not { } data || provider.GetSkillPatternData(data.PatternID) is not { } pattern)
            return;
        var position = Registers.GetPosition();
        // For these shapes the aim point follows from direction and length alone, whatever
        // distance was aimed at: from (2, 0) along (1, 0) with length 5 it becomes (7, 0).
        if (pattern.Pattern is SimSkillPatternData.PatternTypes.LINEAR or SimSkillPatternData.PatternTypes.CONE)
        {
            config.TargetPos = position + config.TargetVec * pattern.Length;
            return;
        }
        var range = (FInt)pattern.Range;
        var toTarget = config.TargetPos - position;
        // Squares are compared to avoid a root. With range 4 and a target 10 away, 100 exceeds 16
        // and the point is pulled in to distance 4; a nearer point stays. A range of 0 or less
        // sets no limit.
        if (pattern.Range <= 0 || toTarget.SqrMagnitude <= range * range)
            return;
        toTarget.Normalize();
        config.TargetPos = position + toTarget * range;
    }

    private static bool Contains(List<SkillConfig> configs, string skillId)
    {
        foreach (var config in configs)
        {
            if (config.SkillID == skillId)
                return true;
        }
        return false;
    }

    /// <summary>
    /// An id that finds no agent counts as a bare point with radius zero.
    /// </summary>
    private FInt GetRadius(int agentId) => Sim.GetAgentRegFromID(agentId)?.Radius ?? FInt.ZeroF;
}
