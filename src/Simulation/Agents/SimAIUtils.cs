/*
 * Resolves a skill condition's target kind into agents, from the viewpoint of the agent given.
 * GetTargets only appends, so the caller must pass an empty list if it wants these targets alone.
 */
namespace Brask.Simulation;

public static class SimAIUtils
{
    /// <summary>Whom a condition of a skill looks at.</summary>
    public enum AITarget
    {
        Self = 0,
        Enemy = 1,
        EnemyTeam = 2,
        FriendlyTeam = 3,
        FriendlyTeamExcludeSelf = 4,
    }

    /// <summary>Adds the agents that are meant to the list.</summary>
    public static void GetTargets(SimSystem sim, AITarget targetType, SimAgent agent, List<SimAgent> targets)
    {
        switch (targetType)
        {
            case AITarget.Self:
                // The agent itself is added without the living and targetable test that the team
                // cases apply.
                targets.Add(agent);
                break;
            case AITarget.Enemy:
                // Nothing is added for an agent that is no mercenary or whose combat target can't
                // be found.
                if (agent is SimAgentMercenary { MercRegisters: { } registers }
                    && sim.GetAgentFromID(registers.CombatTargetID) is { } enemy)
                    targets.Add(enemy);
                break;
            case AITarget.EnemyTeam:
                // Relies on teams being numbered 0 and 1: 1 - 0 gives 1, and 1 - 1 gives 0.
                AddTargetable(sim, 1 - agent.Registers.Team, null, targets);
                break;
            case AITarget.FriendlyTeam:
                AddTargetable(sim, agent.Registers.Team, null, targets);
                break;
            case AITarget.FriendlyTeamExcludeSelf:
                AddTargetable(sim, agent.Registers.Team, agent, targets);
                break;
        }
    }

    /// <summary>
    /// With null for except, nobody is left out.
    /// </summary>
    private static void AddTargetable(SimSystem sim, int team, SimAgent? except, List<SimAgent> targets)
    {
        foreach (var agent in sim.AgentController.GetAllLivingTargetableAgentsByTeam(team))
        {
            if (agent != except)
                targets.Add(agent);
        }
    }
}
