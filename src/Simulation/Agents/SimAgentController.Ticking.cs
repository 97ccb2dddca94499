/*
 * Runs a tick in phases, so that the agents' work is spread out. Phase 0 copies Agents into
 * agentBuffer, sorted by team, and later phases go on through that order from
 * lastTickedAgentIndex. Once the last agent has acted, overlapping agents are pushed apart, a
 * queued leader change is handled and UpdateTick returns true. Each tick has to begin with phase
 * 0, or buffer and index stay those of the tick before.
 */
namespace Brask.Simulation;

public sealed partial class SimAgentController
{
    /// <summary>
    /// Kept between the calls of one tick; -1 means that no agent has acted yet.
    /// </summary>
    private int lastTickedAgentIndex = -1;

    /// <summary>Lets the next part of the agents act. True when all have acted in this tick.</summary>
    public bool UpdateTick(int tickPhase)
    {
        if (tickPhase == 0)
        {
            RebuildAgentBuffer();
            BlendMoveToFollowValues();
        }
        if (agentBuffer.Count == 0)
            return true;
        if (!ExecuteAgentProgram(agentBuffer, tickPhase))
            return false;
        SeparateAgents(agentBuffer);
        ExecuteLeaderChange();
        return true;
    }

    private void RebuildAgentBuffer()
    {
        agentBuffer.Clear();
        foreach (var agent in Agents.Values)
            agentBuffer.Add(agent);
        // Walks the buffer and not Agents, because RemoveDestroyed takes entries out of that
        // table.
        foreach (var agent in agentBuffer)
        {
            if (agent.Registers.Destroy)
                RemoveDestroyed(agent);
        }
        SimSort.Sort(agentBuffer, new ByTeam());
        ClearTeamLists();
        foreach (var agent in agentBuffer)
            FindTeamList(agent.Registers.Team)?.Add(agent.Registers);
    }

    // The agent stays in the buffer for this tick and is skipped.
    private void RemoveDestroyed(SimAgent agent)
    {
        RecordDeadHero(agent);
        Agents.Remove(agent.AgentID);
    }

    private void RecordDeadHero(SimAgent agent)
    {
        if (agent is SimAgentMercenary { MercRegisters: { IsPartyHero: true } hero } && hero != SupportRegisters)
            WorldState.PlayerDeadAgents.TryAdd(agent.AgentID, agent);
    }

    private bool ExecuteAgentProgram(List<SimAgent> agents, int tickPhase)
    {
        // A freeze skips the agents' programs and the solo countdown, but UpdateTick still goes on
        // to separation and leader change.
        if (Frozen)
        {
            WorldState.FreezeTicks--;
            return true;
        }
        if (tickPhase == 0)
            lastTickedAgentIndex = -1;
        // Rounded up so that the phases suffice: 10 agents in 4 phases make 3 per phase, indices
        // 0-2, 3-5, 6-8 and 9. Rounded down to 2, the last two would not act.
        int perPhase = SimMath.Ceiling((FInt)agents.Count / (FInt)simSystem.NumTickPhases).IntValue;
        int end = Math.Min(lastTickedAgentIndex + perPhase, agents.Count - 1);
        while (lastTickedAgentIndex < end)
        {
            lastTickedAgentIndex++;
            ExecuteAgent(agents[lastTickedAgentIndex]);
        }
        if (lastTickedAgentIndex < agents.Count - 1)
            return false;
        CountSolo();
        return true;
    }

    private void ExecuteAgent(SimAgent agent)
    {
        var registers = agent.Registers;
        if (registers.Destroy || (WorldState.PlayerAgentsDead && registers.Team != PLAYER_TEAM))
            return;
        registers.ProgramSpeedController.Execute();
        // During a solo the others do only the basics while they have health; one without still
        // runs in full, since SimAgentTouch confirms its death in Execute.
        if (registers.Health >= 1 && WorldState.Solo != 0 && WorldState.Solo != registers.AgentID)
            agent.ExecuteBasic();
        else
            agent.Execute();
    }

    private void CountSolo()
    {
        if (WorldState.SoloTicks > 0 && --WorldState.SoloTicks < 1)
            WorldState.Solo = 0;
    }

    private readonly struct ByTeam : IComparer<SimAgent>
    {
        public int Compare(SimAgent? a, SimAgent? b)
        {
            int byTeam = a!.Registers.Team.CompareTo(b!.Registers.Team);
            return byTeam != 0 ? byTeam : a.Registers.TeamIndex.CompareTo(b.Registers.TeamIndex);
        }
    }
}
