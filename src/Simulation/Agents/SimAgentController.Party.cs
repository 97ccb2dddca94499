namespace Brask.Simulation;

// The player steers the leader; the others follow. A change of leader waits for the end of a tick.
public sealed partial class SimAgentController
{
    private const int SupportDistanceBehindLeader = -100;

    private SimAgentMercenary? calledSupport;

    private SimMercAgentRegisters? SupportRegisters => calledSupport?.MercRegisters;

    // Reads the registered agents, not the buffer: a leader who joined in this tick is found at once.
    public SimAgentMercenary? GetLeaderAgentForTeam(int team)
    {
        foreach (var agent in Agents.Values)
        {
            if (agent is SimAgentMercenary mercenary
                && mercenary.Registers is SimMercAgentRegisters { AIType: AITypes.LEADER } leader && leader.Team == team)
                return mercenary;
        }
        return null;
    }

    public SimMercAgentRegisters? GetLeaderAgentRegForTeam(int team) => GetLeaderAgentForTeam(team)?.MercRegisters;

    /// <summary>The support hero, whatever the team.</summary>
    public SimMercAgentRegisters? GetSupportAgentRegForTeam(int team) => SupportRegisters;

    public SimAgentMercenary? GetSupportAgentForTeam(int team) =>
        SupportRegisters is null ? null : GetAgentFromID(SupportRegisters.AgentID) as SimAgentMercenary;

    /// <summary>Queues a new leader; team index -1 means the next one who can lead.</summary>
    public void ChangeLeader(int team, int teamIndex)
    {
        if (WorldState.QueuedNewLeaderAgentId >= 0 || simSystem.GetPlayerByTeam(team) is not { } player)
            return;
        // A hero revived in this tick is registered but not yet in the buffer.
        var chosen = teamIndex < 0
            ? FindNextLeader(GetAllAgentsByTeam(team), player.leaderIndex, out teamIndex)
            : GetAgentFromID(SimAgent.GenerateId(team, teamIndex));
        if (chosen is null || !CanLead(chosen))
            return;
        player.leaderIndex = teamIndex;
        var next = (SimMercAgentRegisters)chosen.Registers;
        if ((GetLeaderAgentForTeam(next.Team) ?? FindFallenLeader())?.MercRegisters is not { } leader)
            return;
        if (leader.Health >= 1 && (next.UsingSpecialSkill || leader.UsingSpecialSkill))
            return;
        WorldState.QueuedPrevLeaderAgentId = leader.AgentID;
        WorldState.QueuedNewLeaderAgentId = next.AgentID;
    }

    private static SimAgent? FindNextLeader(List<SimAgent> heroes, int current, out int index)
    {
        index = current;
        for (int i = 0; i < heroes.Count; i++)
        {
            index = index + 1 >= heroes.Count ? 0 : index + 1;
            if (CanLead(heroes[index]))
                return heroes[index];
        }
        return null;
    }

    private static bool CanLead(SimAgent agent) =>
        agent is SimAgentMercenary { MercRegisters: { } registers } && registers.CanBePromotedToLeader();

    /// <summary>Waits until neither hero uses a special skill.</summary>
    public void ExecuteLeaderChange()
    {
        if (WorldState.QueuedNewLeaderAgentId < 0
            || FindHero(WorldState.QueuedPrevLeaderAgentId) is not { MercRegisters: { } leader } previous)
            return;
        if (FindHero(WorldState.QueuedNewLeaderAgentId) is not { } next || !CanLead(next))
        {
            // The chosen hero has fallen while the change waited.
            ForgetLeaderChange();
            if (leader.Health < 1)
                ChangeLeader(leader.Team, -1);
        }
        else if (!leader.UsingSpecialSkill && !next.MercRegisters!.UsingSpecialSkill)
        {
            ForgetLeaderChange();
            InitLeaderAIProgram(previous, next);
        }
    }

    /// <summary>A standing hero of the party leads at once, whoever is using a special skill: the battle is over.</summary>
    public void GiveLeadToParty()
    {
        if ((GetLeaderAgentForTeam(PLAYER_TEAM) ?? FindFallenLeader()) is not { MercRegisters: { } registers } leader
            || (registers.Health >= 1 && registers != SupportRegisters) || simSystem.GetPlayerByTeam(PLAYER_TEAM) is not { } player)
            return;
        ForgetLeaderChange();
        var party = GetAllAgentsByTeam(PLAYER_TEAM).FindAll(hero => hero.Registers != SupportRegisters);
        if (FindNextLeader(party, player.leaderIndex, out int index) is not SimAgentMercenary next)
            return;
        player.leaderIndex = index;
        InitLeaderAIProgram(leader, next);
    }

    private void ForgetLeaderChange() => WorldState.QueuedPrevLeaderAgentId = WorldState.QueuedNewLeaderAgentId = -1;

    // A fallen leader may have left the field before the next one could take over.
    private SimAgentMercenary? FindFallenLeader()
    {
        if (SupportRegisters is { AIType: AITypes.LEADER })
            return calledSupport;
        foreach (var agent in WorldState.PlayerDeadAgents.Values)
        {
            if (agent is SimAgentMercenary { MercRegisters.AIType: AITypes.LEADER } hero)
                return hero;
        }
        return null;
    }

    private SimAgentMercenary? FindHero(int id) =>
        (GetAgentFromID(id) ?? WorldState.PlayerDeadAgents.GetValueOrDefault(id) ?? (id == calledSupport?.AgentID ? calledSupport : null)) as SimAgentMercenary;

    public void InitLeaderAIProgram(SimAgentMercenary prevLeaderAgent, SimAgentMercenary newLeaderAgent)
    {
        bool wasSupport = prevLeaderAgent.MercRegisters == SupportRegisters;
        ChangeRole(prevLeaderAgent, wasSupport ? AITypes.ALLY_SUPPORT : AITypes.ALLY);
        ChangeRole(newLeaderAgent, AITypes.LEADER);
        newLeaderAgent.Registers.SendEvent(SimEventTypes.PROMOTE_LEADER, prevLeaderAgent);
    }

    private void ChangeRole(SimAgentMercenary agent, AITypes aiType)
    {
        var registers = agent.MercRegisters!;
        registers.AIType = aiType;
        registers.SkillLoadout.ToggleBasicAttack(false);
        agent.FinishAIProgram();
        agent.InitAIProgram(simSystem);
    }

    /// <summary>Brings the first support hero in, who acts alone for a second.</summary>
    public void ActivateSupportMerc(int team)
    {
        if (GetLeaderAgentRegForTeam(team) is not { } leader)
            return;
        foreach (var registers in GetAllRegistersByTeam(team))
        {
            if (registers is not SimMercAgentRegisters { AIType: AITypes.ALLY_SUPPORT, Health: > 0 } support)
                continue;
            var behindLeader = leader.GetPosition() + leader.Facing * SupportDistanceBehindLeader;
            var place = simSystem.AIWorld.SearchForUnoccupiedWorldPos(support, behindLeader);
            // The free place may lie behind a wall.
            place = support.Collision.ClampPositionToCollisionBounds(
                support, leader.GetPosition(), place, SimAgentRegisters.WallDistance, SimCollisionFlags.MOVEMENT_DEST);
            support.ForgetDeath();
            support.SetActive(true);
            support.SetPositionAndFacing(place, leader.Facing);
            SetSolo(support.AgentID, simSystem.SecondsToTicks(1));
            calledSupport = GetAgentFromID(support.AgentID) as SimAgentMercenary;
            return;
        }
    }

    /// <summary>While the party is down only its own side acts.</summary>
    public void SetPlayerAgentsDead(bool toggle)
    {
        WorldState.PlayerAgentsDead = toggle;
        if (!toggle)
            return;
        foreach (var agent in agentBuffer)
        {
            if (agent is not SimAgentMercenary { MercRegisters: { } registers } mercenary)
                continue;
            mercenary.AIProgram.CurrentState?.FinishExecution(registers);
            registers.SkillLoadout.ToggleBasicAttack(false);
        }
    }
}
