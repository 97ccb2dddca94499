/*
 * Keeps two sides of one relation in step: the attacker holds its target's id in CombatTargetID,
 * and the target holds the attacker's id in CombatTargetters. Change targets through
 * SetCombatTarget or SetForceCombatTarget, as writing the id alone leaves the old target counting
 * an attacker it no longer has. GetTargets reads the same id to find the enemy that a reaction
 * reaches.
 */
using static Brask.Simulation.SimPropertyEffectData;

namespace Brask.Simulation;

// The combat target, and who has this agent as theirs.
public partial class SimMercAgentRegisters
{
    /// <summary>
    /// Comparable with a distance between centres: a Range of 100 and a target radius of 30 give
    /// 130.
    /// </summary>
    public FInt GetRangeFor(SimAgentRegisters target) => Range + target.Radius;

    /// <summary>
    /// Null clears the target as id 0. Naming the same target again sends no event, and adding to
    /// the set twice changes nothing.
    /// </summary>
    public void SetCombatTarget(SimAgentRegisters? target)
    {
        int before = CombatTargetID;
        int id = target?.AgentID ?? 0;
        if (before != id)
            Sim.AgentController.GetMercAgentRegFromID(before)?.RemoveTargetter(AgentID);
        CombatTargetID = id;
        (target as SimMercAgentRegisters)?.AddTargetter(AgentID);
        if (before != id)
            SendEvent(SimEventTypes.COMBAT_TARGET, id);
    }

    /// <summary>A forced target stays until it falls or another order comes.</summary>
    public void SetForceCombatTarget(SimAgentRegisters? target)
    {
        if (target == null)
        {
            // Only the force is lifted; the agent keeps its present combat target.
            ForceCombatTargetID = 0;
            return;
        }

        // The order is announced even when it names the target that the agent has already.
        Sim.AgentController.GetMercAgentRegFromID(CombatTargetID)?.RemoveTargetter(AgentID);
        // With the id at 0, SetCombatTarget sees a change and sends the event. It can then no
        // longer find the old target, which is why this agent was removed from that one's set
        // beforehand.
        CombatTargetID = 0;
        SetCombatTarget(target);
        ForceCombatTargetID = target.AgentID;
    }

    /// <summary>
    /// Counts the others: three attackers including the given agent give 2.
    /// </summary>
    public int NumTargetters(int agentId) => CombatTargetters.Count - (CombatTargetters.Contains(agentId) ? 1 : 0);

    public void AddTargetter(int agentId) => CombatTargetters.Add(agentId);

    public void RemoveTargetter(int agentId) => CombatTargetters.Remove(agentId);

    public void UpdateCombatTargetDistance() =>
        CombatTargetDistance = Sim.AgentController.GetMercAgentRegFromID(CombatTargetID) is { } target
            ? FIntVector2.Distance(target.GetPosition(), GetPosition())
            : FInt.ZeroF;

    /// <summary>The agents that a reaction of the source reaches.</summary>
    public static List<SimMercAgentRegisters> GetTargets(SimSystem sim, SimMercAgentRegisters source, TargetTypes type)
    {
        List<SimMercAgentRegisters> targets = [];
        switch (type)
        {
            case TargetTypes.SELF:
                targets.Add(source);
                break;
            case TargetTypes.ENEMY:
                // An agent without a combat target gets an empty list, not null.
                if (sim.AgentController.GetMercAgentRegFromID(source.CombatTargetID) is { } enemy)
                    targets.Add(enemy);
                break;
            case TargetTypes.FRIENDLY or TargetTypes.FRIENDLY_EXCLUDE_SELF:
                foreach (var agent in sim.AgentController.GetAllLivingTargetableAgentsByTeam(source.Team))
                {
                    if (agent.Registers is SimMercAgentRegisters friend
                        && (friend != source || type == TargetTypes.FRIENDLY))
                    {
                        targets.Add(friend);
                    }
                }

                break;
        }

        return targets;
    }
}
