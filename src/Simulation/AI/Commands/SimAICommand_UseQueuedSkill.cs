/*
 * Takes one config off the skill queue and plays it in up to two phases. BeginExecution either
 * calls Cast at once or starts an announcement, during which SkillPaused counts telegraphWaitTimer
 * down and calls Cast when it reaches 0. After the cast the base class runs movement and the skill
 * timer. TelegraphSkill sends the markers for the places to be hit, and UpdateExecute warns
 * endangered agents in both phases. The command object is reused, so BeginExecution resets what an
 * interrupted pass left.
 */
namespace Brask.Simulation;

/// <summary>Casts the next queued skill; bosses and their like announce it first.</summary>
public sealed class SimAICommand_UseQueuedSkill : SimAICommand_UseSkill
{
    private const string DragonTag = "fte_dragon";
    private const int WarningMs = 1000;
    private const int RandomPlaceAttempts = 5;

    /// <summary>Ticks left before an announced skill is cast.</summary>
    private int telegraphWaitTimer;

    private SimSkillController.SkillConfig queuedConfig = new();

    public SimAICommand_UseQueuedSkill() => SkillName = "Q_";

    public override bool CanExecute(SimMercAgentRegisters reg) => reg.SkillLoadout.HasQueuedSkill();

    public override bool IsComplete(SimMercAgentRegisters reg) =>
        telegraphWaitTimer <= 0 && skillTimer <= 0 && !reg.UsingAttackSkill;

    public override void BeginExecution(SimMercAgentRegisters reg)
    {
        // ExecuteState asks CanExecute right before this, so the queue has an entry.
        queuedConfig = reg.SkillLoadout.GetNextQueuedSkill()!;
        reg.SkillLoadout.SetActiveQueuedSkill(queuedConfig);

        // An announcement that is interrupted finishes no skill, and nothing strikes the places that it marked.
        currentSkillConfig = null;
        reg.SkillLoadout.TelegraphedPositions.Clear();
        // A player's immediate skill keeps its config as it is here; ExecuteSkill adjusts its
        // position at the cast instead.
        if (queuedConfig is not { IsUserTriggered: true, CastImmediate: true })
        {
            reg.SkillLoadout.RefreshSkillConfig(queuedConfig);
            reg.SkillLoadout.AdjustSkillConfigPos(queuedConfig);
        }
        LogBegin(reg);
        // Leaves the queue before the announcement, so an interrupted entry isn't tried a second
        // time.
        reg.SkillLoadout.RemoveNextQueuedSkill();
        reg.FaceType = FacingTypes.FACE_STATIC;
        if (!reg.TelegraphSkills())
        {
            // A count left by an interrupted announcement would make SkillPaused hold this skill
            // and cast it a second time.
            telegraphWaitTimer = 0;
            Cast(reg);
            return;
        }
        reg.StaticFacing = queuedConfig.TargetVec;
        reg.TelegraphingSpecialSkill = true;
        // At least 1, since SkillPaused casts only on the step from 1 to 0. It already runs in the
        // tick of BeginExecution, so a wait of 10 casts in the tenth Execute and a wait of 1 in
        // the first.
        telegraphWaitTimer = Math.Max(reg.Sim.MsToTicks(FindSkill(reg)?.Data.TelegraphWaitTime ?? 0), 1);
        TelegraphSkill(reg, queuedConfig);
    }

    private SimSkillDataInstance? FindSkill(SimMercAgentRegisters reg) => reg.SkillLoadout.GetSkillDataInstance(queuedConfig.SkillID);

    private void Cast(SimMercAgentRegisters reg)
    {
        reg.UsedSpecialSkill();
        SetupSkillTimer(reg, queuedConfig.SkillID);
        if (reg.AIType == AITypes.LEADER && FindSkill(reg)?.Data is { Activation: SimSkillData.ActivationTypes.USE } data)
            reg.Sim.AgentController.SetSolo(reg.AgentID, reg.Sim.MsToTicks(data.SoloLeaderWaitTime));
        // Set before ExecuteSkill, whose finish on a missing skill clears it again through
        // ExecutionFinished.
        reg.UsingSpecialSkillID = queuedConfig.SkillID;
        ExecuteSkill(reg, queuedConfig);
        // Comes after ExecuteSkill, which may still adjust the target position that the move
        // reads.
        InitSkillMovement(reg, queuedConfig);
        reg.SkillLoadout.UseSkill(queuedConfig);
    }

    protected override bool SkillPaused(SimMercAgentRegisters reg)
    {
        if (telegraphWaitTimer < 1)
            return false;
        telegraphWaitTimer--;
        if (telegraphWaitTimer == 0)
            Cast(reg);
        // Also true in the tick of the cast, so movement and the skill timer start one tick later.
        return true;
    }

    // Agents in the target area of a boss-like enemy move out of the way.
    protected override void UpdateExecute(SimMercAgentRegisters reg)
    {
        // Execute calls this before SkillPaused, so the warning is repeated in each tick from the
        // announcement on.
        if (reg.AIType is not (AITypes.BOSS or AITypes.MINIBOSS or AITypes.CATAPULT) && reg.Tag != DragonTag)
            return;
        if (FindSkill(reg) is not { Data.AutoTargetType: SimPropertyEffectData.TargetTypes.ENEMY, PatternData: { } pattern } skill)
            return;
        foreach (var endangered in SimSkillController.GetSkillTargetsByPattern(
            reg, skill.Data, pattern, reg.GetPosition(), 0, queuedConfig.TargetPos))
        {
            if (endangered.Team != reg.Team)
                endangered.EnemySkillIncoming(queuedConfig.TargetPos, WarningMs);
        }
    }

    protected override void ExecutionFinished(SimMercAgentRegisters reg)
    {
        base.ExecutionFinished(reg);
        reg.UsingSpecialSkillID = null;
        reg.TelegraphingSpecialSkill = false;
    }

    private static void TelegraphSkill(SimMercAgentRegisters reg, SimSkillController.SkillConfig config)
    {
        // Without an indicator time no marker is sent, but the wait set in BeginExecution still
        // applies.
        if (reg.SkillLoadout.GetSkillData(config.SkillIndex) is not { Data.TelegraphIndicatorTime: >= 1 } skill)
            return;
        var data = skill.Data;
        if (data.CastType != SimSkillData.CastTypes.PERSIST)
        {
            SendTelegraph(reg, config, data, 0, config.TargetPos);
            return;
        }
        for (int i = 0; i < data.CastCount; i++)
        {
            var position = config.TargetPos;
            if (data.CastStyle == SimSkillData.CastStyles.RANDOM)
            {
                position = FindRandomPlace(reg, skill);
                // Queued in cast order, and only after the choice, because FindRandomPlace
                // compares each new place with this queue.
                reg.SkillLoadout.TelegraphedPositions.Enqueue(position);
            }
            // With an indicator time of 800, an interval of 300 and three casts, the times sent
            // are 800, 1100 and 1400.
            SendTelegraph(reg, config, data, i * data.RecastInterval, position);
        }
    }

    private static void SendTelegraph(
        SimMercAgentRegisters reg, SimSkillController.SkillConfig config, SimSkillData data, int delayMs, FIntVector2 position) =>
        reg.SendEvent(SimEventTypes.TELEGRAPH_SKILL, new SimEvent.SkillTelegraphInfo(
            data.ID, config.SkillIndex, data.TelegraphIndicatorTime + delayMs, position));

    // Near opponents first, apart from the places chosen before; the last attempt is taken as it is.
    private static FIntVector2 FindRandomPlace(SimMercAgentRegisters reg, SimSkillDataInstance skill)
    {
        var position = reg.GetPosition();
        int range = skill.MaxRange.IntValue;
        var opponents = reg.Sim.AgentController.GetAllOpposingAgentRegs(reg.Team);
        var place = position;
        for (int i = 0; i < RandomPlaceAttempts; i++)
        {
            place = reg.Sim.GetRandomPosInOuterRange(position, range);
            // Attempt i tries opponent i and stays with the random place if there is no such
            // opponent or it is out of range.
            if (i < opponents.Count && FIntVector2.Distance(position, opponents[i].GetPosition()).IntValue <= range)
                place = opponents[i].GetPosition();
            place = Clamp(reg, place);
            // A radius of 150 asks for more than 300 between two places; without a pattern only a
            // distance below 1 is refused.
            if (IsFree(reg, place, 2 * (skill.PatternData?.Radius ?? 0)))
                break;
        }
        return place;
    }

    private static bool IsFree(SimMercAgentRegisters reg, FIntVector2 place, int distance)
    {
        foreach (var telegraphed in reg.SkillLoadout.TelegraphedPositions)
        {
            if (FIntVector2.Distance(telegraphed, place).IntValue <= distance)
                return false;
        }
        return true;
    }

    private void LogBegin(SimMercAgentRegisters reg)
    {
        var log = reg.Sim.LogController;
        if (!log.IsEnabled)
            return;
        int waitTime = FindSkill(reg)?.Data.TelegraphWaitTime ?? 0;
        var message = log.BeginOrderedMessage().Append("SimAICommand_UseQueuedSkill BeginExecution AGENT ");
        reg.LogInfoToStringBuilder(message);
        queuedConfig.LogInfoToStringBuilder(message.Append(" SKILL CONFIG "));
        log.LogMessage(message
            .Append(' ').Append(queuedConfig.IsUserTriggered).Append(' ').Append(queuedConfig.CastImmediate)
            .Append(' ').Append(waitTime).Append(' ').Append(reg.Sim.MsToTicks(waitTime)));
    }
}
