/*
 * Finds a combat target for one agent per call. UpdateStandardTargetting drops a lost target, then
 * obeys a forced order, and searches the opposing team only without one. Consider filters an
 * opponent, scores it by squared distance and notes a winner in the Choice that the whole search
 * shares. The lowest score wins, and a lure ends the search at once. The current target starts as
 * the best with an improved score, which keeps agents from switching over small differences.
 */
namespace Brask.Simulation;

// The standard choice: the nearest opponent that the agent may fight, can reach and that others leave to it.
public sealed partial class SimAITargetController
{
    private const string GateTag = "gate";
    private const string DragonTag = "fte_dragon";

    /// <summary>Any candidate beats it.</summary>
    private static readonly FInt noScore = (FInt)(-1);

    /// <summary>
    /// The sight limits are squares because they are compared with DistanceSquared: 1000 units
    /// here, 1500 for enemies.
    /// </summary>
    private static readonly FInt allySight = (FInt)1000 * (FInt)1000;
    private static readonly FInt enemySight = (FInt)1500 * (FInt)1500;
    /// <summary>
    /// Taken off a squared score as it stands, but squared itself in the crowding penalty of
    /// AdjustScore.
    /// </summary>
    private static readonly FInt bonus = (FInt)100;

    /// <summary>True when the agent was lured: nothing overrides that.</summary>
    private bool UpdateStandardTargetting(SimMercAgentRegisters reg)
    {
        if (!reg.Active)
            return false;
        // Must come before CombatTargetID is read below, or a dead or hidden target would enter
        // the search as the current one.
        DropLostTarget(reg);
        if (FollowForcedTarget(reg))
            return false;

        var current = FindMerc(reg.CombatTargetID);
        var origin = reg.GetPosition();
        // An ally measures from its leader rather than from itself, so the party stays together.
        if (reg.AIType == AITypes.ALLY
            && simSystem.AgentController.GetLeaderAgentRegForTeam(reg.Team) is { } leader)
        {
            origin = leader.GetPosition();
            current = AssistLeader(leader, current, origin);
        }
        if (current?.IsConfirmedDead() == true)
            current = null;
        // An attack under way keeps its target; the search is put off until the skill is over.
        if (current is not null && reg.UsingAttackSkill)
            return false;

        var choice = new Choice { Current = current, Best = current, Score = GetScoreToBeat(reg, current) };
        foreach (var opponent in GetOpponents(reg))
        {
            if (opponent is SimMercAgentRegisters target && Consider(reg, target, origin, ref choice))
                break;
        }
        // Best is null when nobody qualified, which clears the target.
        reg.SetCombatTarget(choice.Best);
        if (reg.AIType == AITypes.LEADER)
            AssignLeaderTarget(reg, choice.Best, false);
        return choice.Lured;
    }

    private SimMercAgentRegisters? FindMerc(int agentId) => simSystem.AgentController.GetMercAgentRegFromID(agentId);

    private void DropLostTarget(SimMercAgentRegisters reg)
    {
        if (reg.CombatTargetID > 0
            && (FindMerc(reg.CombatTargetID) is not { } target || target.IsConfirmedDead() || IsHidden(target)))
            reg.SetCombatTarget(null);
    }

    private static bool IsHidden(SimMercAgentRegisters target) =>
        target.PropEffects.HasStatBuff(SimPropertyEffectData.STAT_TYPES_TRICK);

    private bool FollowForcedTarget(SimMercAgentRegisters reg)
    {
        // The player steers the leader away from the target of the last order.
        if (reg.AIType == AITypes.LEADER && IsManual() && reg.StaticMoveTimer > 0)
            reg.SetForceCombatTarget(null);
        if (reg.ForceCombatTargetID < 1)
            return false;
        // An order on a dead or unknown agent is cleared, and the normal search goes on in the
        // same call.
        if (FindMerc(reg.ForceCombatTargetID) is { } forced && !forced.IsConfirmedDead())
        {
            reg.SetCombatTarget(forced);
            return true;
        }
        reg.SetForceCombatTarget(null);
        return false;
    }

    private bool IsManual() => simSystem.CurrentState.players[0].autoMove == 0;

    /// <summary>
    /// Without a target, the ally joins the leader's fight once the leader is within its own range
    /// of it. With one, it keeps the leader's target at any distance and another only within 1000
    /// units of the leader: at 1200 units, 1,440,000 exceeds 1,000,000 and the target is dropped.
    /// </summary>
    private SimMercAgentRegisters? AssistLeader(SimMercAgentRegisters leader, SimMercAgentRegisters? current,
        FIntVector2 origin)
    {
        var leaderTarget = FindMerc(leader.CombatTargetID);
        if (current is null)
        {
            return leaderTarget is not null && leader.CombatTargetDistance <= leader.GetRangeFor(leaderTarget)
                ? leaderTarget
                : null;
        }
        bool tooFar = current != leaderTarget
            && FIntVector2.DistanceSquared(origin, current.GetPosition()) > allySight;
        return tooFar ? null : current;
    }

    /// <summary>
    /// For a target 400 away the squared distance is 160,000. A ranged agent gets 40,000, so a
    /// rival must be nearer than 200; others get 159,900, so almost any nearer rival wins.
    /// </summary>
    private static FInt GetScoreToBeat(SimMercAgentRegisters reg, SimMercAgentRegisters? current)
    {
        if (current is null)
            return noScore;
        var distance = reg.CombatTargetDistance * reg.CombatTargetDistance;
        return reg.RangeType == RangeTypes.RANGED ? distance / 4 : distance - bonus;
    }

    /// <summary>True when the candidate lures the agent, which ends the search.</summary>
    private bool Consider(SimMercAgentRegisters reg, SimMercAgentRegisters target, FIntVector2 origin,
        ref Choice choice)
    {
        if (!target.Active || target.IsConfirmedDead() || !target.CanDamage() || target.Tag is GateTag or DragonTag)
            return false;
        // Catapults fire at leaders and allies only. Other agents leave an escort alone when it
        // already has a targetter.
        if (reg.AIType == AITypes.CATAPULT)
        {
            if (target.AIType is not (AITypes.LEADER or AITypes.ALLY))
                return false;
        }
        else if (target.AIType == AITypes.ESCORT && target.NumTargetters(reg.AgentID) > 0)
        {
            return false;
        }
        if (IsHidden(target))
            return false;
        // Gates are turned down as candidates above, so a gate can only be the target the agent
        // came with. It gives way here, before the candidate has passed the remaining tests.
        if (choice.Best?.Tag == GateTag && target.AIType != AITypes.INTERACTABLE)
        {
            choice.Best = null;
            choice.Score = noScore;
        }

        var score = FIntVector2.DistanceSquared(origin, target.GetPosition());
        if (!IsEligible(reg, target, score, ref choice))
            return false;
        // A lure beats every score, but only for a candidate that has passed the eligibility test.
        if (target.PropEffects.CheckForLureBuff())
        {
            choice.Best = target;
            return choice.Lured = true;
        }
        score = AdjustScore(reg, target, score, choice.Current);
        // A negative score to beat lets any candidate through; otherwise a tie keeps the earlier
        // choice.
        if (choice.Score >= FInt.ZeroF && score >= choice.Score)
            return false;
        // The reach test comes last, so it runs only for candidates that would win. Leaders and
        // catapults skip it, and so does everyone who targets a leader.
        if (reg.AIType is AITypes.LEADER or AITypes.CATAPULT || target.AIType == AITypes.LEADER
            || reg.CanReach(target, SimCollisionFlags.IGNORE_ALLOW_SIGHT_COLLISIONS))
        {
            choice.Best = target;
            choice.Score = score;
        }
        return false;
    }

    /// <summary>
    /// Applies the rules for the agent's kind. The distance is squared, and for an ally with a
    /// leader it is measured from the leader.
    /// </summary>
    private bool IsEligible(SimMercAgentRegisters reg, SimMercAgentRegisters target, FInt distance, ref Choice choice)
    {
        switch (reg.AIType)
        {
            case AITypes.LEADER:
                // While the player steers or auto move is off, the manual rule replaces the
                // automatic one.
                if (reg.StaticMoveTimer > 0 || IsManual())
                    return target.CanBeManuallyTargetted(reg, distance);
                if (target.CanBeAutoTargetted(reg) || target.RecentlySpawned())
                    return true;
                // The present target may have become unfit for automatic choice, so it must not
                // survive as the best.
                if (choice.Best == target)
                    choice.Best = null;
                return false;
            case AITypes.CATAPULT:
                return PassesAutomaticTest(reg, target);
            case AITypes.ALLY or AITypes.ALLY_SUMMON or AITypes.ALLY_SUPPORT or AITypes.ALLY_REINFORCEMENTS:
                return distance <= allySight && PassesAutomaticTest(reg, target);
            default:
                // Enemies notice a leader at any distance, and others up to 1500 units.
                return (target.AIType == AITypes.LEADER || distance <= enemySight) && PassesAutomaticTest(reg, target);
        }
    }

    private static bool PassesAutomaticTest(SimMercAgentRegisters reg, SimMercAgentRegisters target) =>
        target.CanBeAutoTargetted(reg) && !target.RecentlySpawned();

    /// <summary>
    /// Spreads agents over their targets: two others on the same target add 200 * 200 = 40,000. The
    /// current target carries no such penalty, so an agent isn't driven off by its comrades.
    /// </summary>
    private static FInt AdjustScore(SimMercAgentRegisters reg, SimMercAgentRegisters target, FInt score,
        SimMercAgentRegisters? current)
    {
        int others = target == current ? 0 : target.NumTargetters(reg.AgentID);
        if (others >= 1)
            score += others * bonus * (others * bonus);
        return target.TargetingStyle == TargetingStyles.PRIORITIZE_ESCORT ? score - bonus : score;
    }

    /// <summary>
    /// Passed by ref throughout, since a copy of the struct would lose what Consider and IsEligible
    /// write.
    /// </summary>
    private struct Choice
    {
        public SimMercAgentRegisters? Current;
        public SimMercAgentRegisters? Best;
        public FInt Score;
        public bool Lured;
    }
}
