/*
 * Replaces the live agents with those of a snapshot: the tables are emptied, then each agent is
 * added, restored and put into its team list, with one event before, one per agent and one at the
 * end for observers.
 */
namespace Brask.Simulation;

public sealed partial class SimAgentController
{
    /// <summary>Takes only the agents from the snapshot; pauses and queues stay as they are.</summary>
    public void RestoreFromSnapshot(AgentWorldState snapshot, SimSystem sim)
    {
        // Copied before Agents is cleared, so the agents survive even if the snapshot holds the
        // live table.
        List<SimAgent> agents = [.. snapshot.Agents.Values];
        Agents.Clear();
        ClearTeamLists();
        targetableAgentsCache.Clear();
        sim.EventManager.Post(sim.EventPool.GetEvent(null, SimEventTypes.RESTORE_AGENTS_START, null));
        foreach (var agent in agents)
        {
            RestoreAgent(agent, sim);
            sim.EventManager.Post(sim.EventPool.GetEvent(null, SimEventTypes.RESTORE_AGENT, agent));
        }
        sim.EventManager.Post(sim.EventPool.GetEvent(null, SimEventTypes.RESTORE_AGENTS_DONE, null));
    }

    public void RestoreAgent(SimAgent agent, SimSystem sim)
    {
        Agents.Add(agent.AgentID, agent);
        agent.RestoreAgent(sim);
        ref int counter = ref teamCounters[agent.Registers.Team];
        counter = Math.Max(counter, agent.Registers.TeamIndex);
        agent.RegisteredToSim();
        FindTeamList(agent.Registers.Team)?.Add(agent.Registers);
    }
}
