/*
 * Takes agents off the field by room change, wave or team. Those left behind are killed and
 * destroyed, and RebuildAgentBuffer later drops the ones marked Destroy from Agents. Escorts that
 * persist go another way: ClearEscorts moves them from Agents to WorldState.SavedAgents, and
 * ResumeAgent puts them back under their old id.
 */
namespace Brask.Simulation;

// Clearing the field between rooms; escorts that stay with the party are parked meanwhile.
public sealed partial class SimAgentController
{
    /// <summary>
    /// Shared by the callers of CopyAgents, so a loop over it must end before the next copy is
    /// made.
    /// </summary>
    private readonly List<SimAgent> agentsToClear = [];

    /// <summary>Leaves the party, its summons and its escorts.</summary>
    public void ClearAgentsForTransition()
    {
        foreach (var agent in CopyAgents())
        {
            agent.ClearRoom = true;
            if (IsLeftBehind(agent.Registers))
                Remove(agent.Registers);
        }
    }

    private static bool IsLeftBehind(SimAgentRegisters registers) => registers is SimAgentTouchRegisters
        || (registers is SimMercAgentRegisters merc
            && (merc.Team != PLAYER_TEAM || merc.AIType is AITypes.LURE or AITypes.FRIENDLY_NPC));

    private static void Remove(SimAgentRegisters registers)
    {
        // The kill comes first, so that a touch object sends DEATH before DESTROY.
        registers.ApplyKill(true);
        registers.ApplyDestroy(true);
    }

    public void ClearEscorts()
    {
        // Runs backward, so that an entry removed at i does not shift those still to be visited.
        for (int i = playerRegisters.Count - 1; i >= 0; i--)
        {
            if (playerRegisters[i] is not SimMercAgentRegisters { AIType: AITypes.ESCORT } escort)
                continue;
            if (!escort.PersistThroughRoom)
            {
                Remove(escort);
                continue;
            }
            escort.SaveState();
            // Tags of parked escorts must differ: a second one with the same tag replaces the
            // first.
            if (Agents.Remove(escort.AgentID, out var agent))
                WorldState.SavedAgents[escort.Tag ?? ""] = agent;
        }
    }

    /// <summary>Brings a parked escort back. False when there is none with the tag.</summary>
    public bool ResumeAgent(string? tag, FIntVector2 position, FIntVector2 orientation)
    {
        if (string.IsNullOrEmpty(tag) || !WorldState.SavedAgents.Remove(tag, out var agent))
            return false;
        // The team list is left alone here; RebuildAgentBuffer adds the escort at the next phase
        // 0.
        Agents.Add(agent.AgentID, agent);
        ((SimMercAgentRegisters)agent.Registers).ResumeState(position, orientation);
        return true;
    }

    public void KillAllAgentsInWave(int waveIndex)
    {
        // Goes by the current buffer, so an agent registered since the last rebuild is not
        // reached.
        foreach (var agent in agentBuffer)
        {
            if (agent.Registers is not SimMercAgentRegisters registers || registers.WaveIndex != waveIndex)
                continue;
            registers.ApplyKill(false);
            registers.SendEvent(SimEventTypes.VISUAL_DEATH);
        }
    }

    public void KillAllAgentsInTeam(int team)
    {
        foreach (var agent in CopyAgents())
        {
            if (agent is SimAgentMercenary && agent.Registers.Team == team)
                agent.Registers.ApplyKill(true);
        }
    }

    // A death can change the table during iteration.
    private List<SimAgent> CopyAgents()
    {
        agentsToClear.Clear();
        agentsToClear.AddRange(Agents.Values);
        return agentsToClear;
    }
}
