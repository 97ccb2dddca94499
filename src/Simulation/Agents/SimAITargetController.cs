/*
 * Decides by TargetingStyle how an agent gets its combat target, and turns the player's choices
 * into forced targets. UpdateTargetting handles one agent per call and leaves the general case to
 * UpdateStandardTargetting. Orders only set the forced target; the standard path makes it the
 * combat target on a later update.
 */
namespace Brask.Simulation;

/// <summary>Chooses whom each agent fights, and takes the player's orders.</summary>
public sealed partial class SimAITargetController(SimSystem simSystem)
{
    /// <summary>Whom the whole party was ordered to attack; 0 for nobody.</summary>
    public int TeamTarget;

    private List<SimAgentRegisters> GetOpponents(SimMercAgentRegisters reg) =>
        simSystem.AgentController.GetAllOpposingAgentRegs(reg.Team);

    public void UpdateTargetting(SimMercAgentRegisters reg)
    {
        switch (reg.TargetingStyle)
        {
            // The two exclusive styles bypass the standard path, so forced orders, lures and sight
            // limits don't count for them.
            case TargetingStyles.ONLY_BOSS:
                TakeFirst(reg, static target => target.AIType is AITypes.BOSS or AITypes.MINIBOSS);
                break;
            case TargetingStyles.ONLY_GATE:
                TakeFirst(reg, static target => target.Tag == GateTag);
                break;
            default:
                bool lured = UpdateStandardTargetting(reg);
                // A living escort replaces whatever the standard path chose, except a lure.
                if (!lured && reg.TargetingStyle == TargetingStyles.PRIORITIZE_ESCORT)
                    TakeFirst(reg, static target => target.AIType == AITypes.ESCORT);
                break;
        }
    }

    // Without a match the agent keeps its target.
    private void TakeFirst(SimMercAgentRegisters reg, Func<SimMercAgentRegisters, bool> isWanted)
    {
        foreach (var opponent in GetOpponents(reg))
        {
            // The order of the opponents decides, not their distance: the first living match is
            // taken.
            if (opponent is not SimMercAgentRegisters target || target.IsConfirmedDead() || !isWanted(target))
                continue;
            reg.SetCombatTarget(target);
            return;
        }
    }

    /// <summary>
    /// An ID that belongs to no such agent gives null, and the order is then ignored.
    /// </summary>
    public void AssignLeaderTarget(SimMercAgentRegisters leaderReg, int targetId, bool force) =>
        AssignLeaderTarget(leaderReg, simSystem.AgentController.GetMercAgentRegFromID(targetId), force);

    /// <summary>A forced order on the leader's present target turns the whole party on it.</summary>
    public void AssignLeaderTarget(SimMercAgentRegisters leaderReg, SimMercAgentRegisters? targetReg, bool force)
    {
        if (targetReg is null)
            return;
        // An unforced choice sets the combat target directly, so a later search may replace it.
        if (!force)
        {
            leaderReg.SetCombatTarget(targetReg);
            return;
        }
        // OrderParty changes the members, so the ID test must stand first. A first order on agent
        // 7 forces the leader alone; once 7 is its combat target, a second order turns the party.
        bool partyOrdered = leaderReg.CombatTargetID == targetReg.AgentID && OrderParty(leaderReg.Team, targetReg);
        leaderReg.SetForceCombatTarget(targetReg);
        if (!partyOrdered)
            return;
        TeamTarget = targetReg.AgentID;
        leaderReg.SendEvent(SimEventTypes.TEAM_COMBAT_TARGET, TeamTarget);
    }

    /// <summary>
    /// Escorts are passed over and keep their own targets. The result is false when nobody took the
    /// order, and then TeamTarget and the event are left out.
    /// </summary>
    private bool OrderParty(int team, SimMercAgentRegisters target)
    {
        bool ordered = false;
        foreach (var registers in simSystem.AgentController.GetAllRegistersByTeam(team))
        {
            if (simSystem.AgentController.GetMercAgentRegFromID(registers.AgentID) is not { } member
                || member.AIType == AITypes.ESCORT)
                continue;
            member.SetForceCombatTarget(target);
            ordered = true;
        }
        return ordered;
    }

    /// <summary>
    /// Lifts the forced orders, those of escorts included; combat targets stay until the next
    /// update decides anew.
    /// </summary>
    public void ClearAllTargets(int team)
    {
        foreach (var registers in simSystem.AgentController.GetAllRegistersByTeam(team))
            (registers as SimMercAgentRegisters)?.SetForceCombatTarget(null);
        TeamTarget = 0;
    }
}
