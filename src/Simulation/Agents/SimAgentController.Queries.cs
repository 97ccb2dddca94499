/*
 * Answers who is in the battle, on which side, and how near. Lookups by id read the registered
 * Agents, while most searches by team walk agentBuffer, which an agent who was registered in this
 * tick may not have reached yet. Searches for opponents go through the register lists of the teams
 * instead. The range and distance searches build on these queries, so they refill the shared lists
 * too.
 */
namespace Brask.Simulation;

// GetAllLivingTargetableAgentsByTeam and GetAllOpposingAgentRegs each return one list that the next call refills.
public sealed partial class SimAgentController
{
    private readonly List<SimAgent> targetableAgentsCache = new(10);
    private readonly List<SimAgentRegisters> opposingRegistersCache = new(10);

    /// <summary>
    /// Ids below 1 stand for no agent, so callers may pass an unset target and get null.
    /// </summary>
    public SimAgent? GetAgentFromID(int id) => id < 1 ? null : Agents.GetValueOrDefault(id);

    public SimAgentRegisters? GetAgentRegFromID(int id) => GetAgentFromID(id)?.Registers;

    public SimMercAgentRegisters? GetMercAgentRegFromID(int id) => GetAgentFromID(id)?.Registers as SimMercAgentRegisters;

    /// <summary>
    /// A team without a list gives an empty one, so callers can loop without a null check.
    /// </summary>
    public List<SimAgentRegisters> GetAllRegistersByTeam(int team) => FindTeamList(team) ?? [];

    public List<SimAgentRegisters> GetAllRegisters() =>
    [
        .. playerRegisters, .. opponentRegisters, .. aAttacksBRegisters, .. bAttacksARegisters, .. attackAllRegisters,
        .. touchRegisters,
    ];

    /// <summary>
    /// Decides who fights whom. Fallen and inactive agents are not filtered out, and an unlisted
    /// team gets an empty list. Nothing called inside a loop over the result may ask again: the
    /// refill would change the list under the loop, which then throws.
    /// </summary>
    public List<SimAgentRegisters> GetAllOpposingAgentRegs(int team)
    {
        opposingRegistersCache.Clear();
        switch (team)
        {
            case PLAYER_TEAM:
                opposingRegistersCache.AddRange(opponentRegisters);
                opposingRegistersCache.AddRange(attackAllRegisters);
                break;
            case OPPONENT_TEAM:
                opposingRegistersCache.AddRange(playerRegisters);
                opposingRegistersCache.AddRange(attackAllRegisters);
                break;
            // The two factions oppose each other and not the player or the opponents; only the
            // attack-all team has all four as its enemies.
            case B_ATK_A_TEAM:
                opposingRegistersCache.AddRange(aAttacksBRegisters);
                break;
            case A_ATK_B_TEAM:
                opposingRegistersCache.AddRange(bAttacksARegisters);
                break;
            case ATK_ALL_TEAM:
                opposingRegistersCache.AddRange(playerRegisters);
                opposingRegistersCache.AddRange(opponentRegisters);
                opposingRegistersCache.AddRange(aAttacksBRegisters);
                opposingRegistersCache.AddRange(bAttacksARegisters);
                break;
        }
        return opposingRegistersCache;
    }

    /// <summary>
    /// Returns a new list with the fallen and inactive included. ChangeLeader stores a position in
    /// this list as the leader index, so a filter here would shift that index.
    /// </summary>
    public List<SimAgent> GetAllAgentsByTeam(int team) =>
        agentBuffer.FindAll(agent => agent.Registers.Team == team);

    public List<SimAgent> GetAllLivingAgentsByTeam(int team) =>
        agentBuffer.FindAll(agent => IsLivingMember(agent, team));

    /// <summary>
    /// Same test as GetAllLivingAgentsByTeam, but without building a list.
    /// </summary>
    public int CountLivingAgents(int team)
    {
        int count = 0;
        foreach (var agent in agentBuffer)
            if (IsLivingMember(agent, team))
                count++;
        return count;
    }

    /// <summary>
    /// Callers must finish with the result before the next call, and AgentsInRange is such a call.
    /// Copy the list to keep it.
    /// </summary>
    public List<SimAgent> GetAllLivingTargetableAgentsByTeam(int team)
    {
        targetableAgentsCache.Clear();
        foreach (var agent in agentBuffer)
        {
            if (IsLivingMember(agent, team) && agent.CanBeAutoTargetted())
                targetableAgentsCache.Add(agent);
        }
        return targetableAgentsCache;
    }

    private static bool IsLivingMember(SimAgent agent, int team) =>
        agent.Registers.Team == team && agent.Registers is { Active: true, Health: > 0 };

    public bool HasRemainingPlayerControllableAgents()
    {
        foreach (var agent in agentBuffer)
        {
            // The support hero is compared by its registers. With no support called,
            // SupportRegisters is null and nobody is left out.
            if (IsPlayerControllable(agent) && agent.Registers != SupportRegisters)
                return true;
        }
        return false;
    }

    /// <summary>Counts the support hero too while it leads.</summary>
    public int GetRemainingPlayerControllableAgentCount()
    {
        int count = 0;
        foreach (var agent in agentBuffer)
        {
            if (IsPlayerControllable(agent))
                count++;
        }
        return count;
    }

    /// <summary>
    /// Health is not read here: a party hero counts as long as its registers are active.
    /// </summary>
    private static bool IsPlayerControllable(SimAgent agent) =>
        agent.Registers is SimMercAgentRegisters { Active: true, IsPartyHero: true };

    public bool AreaClearOfAgents(int team)
    {
        foreach (var agent in agentBuffer)
        {
            // A targettable agent blocks the area until it also looks dead, so running out of
            // health is not the test here. Agents that keep the defaults of SimAgent never block
            // it.
            if (agent.Registers.Team == team && agent.CanBeAutoTargetted() && !agent.IsVisuallyDead())
                return false;
        }
        return true;
    }

    public bool AgentsInRange(SimMercAgentRegisters registers, FInt range, int team)
    {
        foreach (var agent in GetAllLivingTargetableAgentsByTeam(team))
        {
            // The asking agent is skipped, or it would find itself at distance 0 when its own team
            // is searched.
            if (agent.Registers != registers && IsInRange(registers, range, agent.Registers))
                return true;
        }
        return false;
    }

    public bool AgentInRange(SimMercAgentRegisters registers, FInt range, SimMercAgentRegisters other) =>
        IsInRange(registers, range, other);

    /// <summary>
    /// Compares squares, which spares a root, and counts the border as inside: 300 by 400 apart
    /// gives 250000, just within a range of 500.
    /// </summary>
    private static bool IsInRange(SimAgentRegisters registers, FInt range, SimAgentRegisters other) =>
        FIntVector2.DistanceSquared(registers.GetPosition(), other.GetPosition()) <= range * range;

    public SimMercAgentRegisters? FindEscort()
    {
        // Runs from the end, so the escort added last to the list wins when there are several.
        for (int i = playerRegisters.Count - 1; i >= 0; i--)
        {
            if (playerRegisters[i] is SimMercAgentRegisters { AIType: AITypes.ESCORT } escort)
                return escort;
        }
        return null;
    }

    /// <summary>The nearest interactable that can still be triggered; the last of equals.</summary>
    public SimAgentTouchRegisters? FindClosestAutoTarget(FIntVector2 pos)
    {
        SimAgentTouchRegisters? closest = null;
        var closestDistance = FInt.MaxF;
        for (int i = agentBuffer.Count - 1; i >= 0; i--)
        {
            // Only a trigger count of exactly 0 rules an interactable out; a negative count
            // passes.
            if (agentBuffer[i].Registers is not SimAgentTouchRegisters { Health: > 0, TriggerCount: not 0 } touch
                || !touch.CanBeAutoTargetted(null))
                continue;
            var distance = FIntVector2.DistanceSquared(touch.GetPosition(), pos);
            // The null test lets the first candidate in whatever its distance. Later ones must be
            // strictly nearer, and as the loop runs backward, squared distances of 9, 4 and 4
            // yield the third.
            if (closest is not null && distance >= closestDistance)
                continue;
            closest = touch;
            closestDistance = distance;
        }
        return closest;
    }

    /// <summary>The nearest living opponent; the first of equals.</summary>
    public SimMercAgentRegisters? FindClosestOpposingMercReg(FIntVector2 pos, int team)
    {
        SimMercAgentRegisters? closest = null;
        var closestDistance = FInt.MaxF;
        foreach (var registers in GetAllOpposingAgentRegs(team))
        {
            // The opposing list also holds fallen agents and may hold others than mercenaries, so
            // both are sorted out here.
            if (registers is not SimMercAgentRegisters { Active: true, Health: > 0 } opponent)
                continue;
            var distance = FIntVector2.DistanceSquared(opponent.GetPosition(), pos);
            if (closest is not null && distance >= closestDistance)
                continue;
            closest = opponent;
            closestDistance = distance;
        }
        return closest;
    }
}
