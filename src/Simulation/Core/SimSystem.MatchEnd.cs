/*
 * Reacts to the events that decide a battle and closes it with one result. OnSimEvent sends deaths
 * through OnDeath and OnDestroy, which track fallen party heroes in deathToDestroyBuffer, and
 * turns forfeit, completion and retreat into EndMatch. CompleteTick calls EndMatch too, when the
 * time runs out. The fall of the party does not end the battle here; it leads to ALL_ALLIES_DEAD.
 * GetSimResult gathers the outcome.
 */
namespace Brask.Simulation;

public sealed partial class SimSystem
{
    public void OnSimEvent(SimEvent e)
    {
        switch (e.EventType)
        {
            case SimEventTypes.DEATH:
                OnDeath(e.Agent);
                break;
            case SimEventTypes.DESTROY:
                OnDestroy(e.Agent);
                break;
            case SimEventTypes.FORFEIT_MATCH:
                EndMatch(ResultTypes.LOSS);
                break;
            case SimEventTypes.COMPLETE_DUNGEON:
                EndMatch(ResultTypes.WIN);
                break;
            case SimEventTypes.ALL_ALLIES_REVIVE:
                EventManager.Post(EventPool.GetEvent(null, SimEventTypes.TOGGLE_CAMERA_TARGET, true));
                EventManager.Post(EventPool.GetEvent(null, SimEventTypes.TOGGLE_HUD, true));
                break;
            // Outside a transition the event matches no case and is ignored.
            case SimEventTypes.RETREAT_DUNGEON when Dungeon.InTransition:
                EndMatch(ResultTypes.RETREAT);
                break;
            case SimEventTypes.PENDING_MATCH_END:
                // The battle is won and only waits for its ending to play.
                _matchTickTimeout = NoTimeout;
                break;
        }
    }

    private void OnDeath(SimAgent? agent)
    {
        if (agent?.Registers is not SimMercAgentRegisters registers)
            return;
        GameEventLog.AddEvent(new(TotalTicks, SimEventTypes.DEATH,
            new SimGameDeathEventData(registers.DataID, registers.Team)));
        if (agent is not SimAgentMercenary fallen || !registers.IsPartyHero)
            return;
        deathToDestroyBuffer.Add(fallen.AgentID);
        if (!AgentController.HasRemainingPlayerControllableAgents())
            OnPartyFallen(fallen);
    }

    /// <summary>
    /// Runs when no controllable hero is left. A support hero is killed too, even one who leads,
    /// and the camera target and HUD stay off until ALL_ALLIES_REVIVE.
    /// </summary>
    private void OnPartyFallen(SimAgentMercenary lastFallen)
    {
        if (AgentController.GetSupportAgentForTeam(SimAgentController.PLAYER_TEAM) is { } support)
        {
            support.MercRegisters!.ApplyKill(true);
            if (support.MercRegisters.AIType == AITypes.LEADER)
                AgentController.InitLeaderAIProgram(support, lastFallen);
        }
        AgentController.SetPlayerAgentsDead(true);
        EventManager.Post(EventPool.GetEvent(null, SimEventTypes.TOGGLE_CAMERA_TARGET, false));
        EventManager.Post(EventPool.GetEvent(null, SimEventTypes.TOGGLE_HUD, false));
        EventManager.Post(EventPool.GetEvent(null, SimEventTypes.RESET_ACTORS, null));
    }

    /// <summary>A hero who is revived while still falling will not be destroyed.</summary>
    internal void CancelPendingDestroy(SimAgent hero) => deathToDestroyBuffer.Remove(hero.AgentID);

    /// <summary>
    /// Remove returns false for an agent that is no fallen party hero or was revived meanwhile.
    /// With two heroes down, the first DESTROY leaves one id and posts nothing; the second empties
    /// the buffer and posts ALL_ALLIES_DEAD, unless a controllable hero remains.
    /// </summary>
    private void OnDestroy(SimAgent? agent)
    {
        if (agent is null || !deathToDestroyBuffer.Remove(agent.AgentID))
            return;
        if (deathToDestroyBuffer.Count == 0 && !AgentController.HasRemainingPlayerControllableAgents())
            EventManager.Post(EventPool.GetEvent(null, SimEventTypes.ALL_ALLIES_DEAD, false));
    }

    /// <summary>Ends the battle. Only the first result counts.</summary>
    public void EndMatch(ResultTypes result)
    {
        if (_matchEndCalled)
            return;
        DismissSupport();
        _matchEndCalled = true;
        ReadySimForVictory();
        MatchResult = result;
        EventManager.Post(new(null, SimEventTypes.END_MATCH, GenerateEndMatchInfo(result, GameEventLog)));
    }

    private void DismissSupport()
    {
        // The lead goes back first, since the support hero may hold it and is about to be killed.
        AgentController.GiveLeadToParty();
        AgentController.GetSupportAgentForTeam(SimAgentController.PLAYER_TEAM)?.MercRegisters!.ApplyKill(true);
    }

    /// <summary>
    /// Lifts pause, freeze and solo, and drops ShouldTick, which StartTick checks before it runs a
    /// tick.
    /// </summary>
    public void ReadySimForVictory()
    {
        _paused = false;
        AgentController.SetFreeze(0);
        AgentController.ResumeAllAgents();
        AgentController.SetSolo(0, 0);
        ShouldTick = false;
    }

    public SimEvent.EndMatchInfo GenerateEndMatchInfo(ResultTypes result, SimGameEventLog log)
    {
        Dictionary<string, int> playerHealth = [];
        foreach (var agent in AgentController.GetAllAgentsByTeam(SimAgentController.PLAYER_TEAM))
        {
            // For a repeated InstanceID the first entry stays. The division is done in fixed
            // point, as integers would cut the share to 0: 500 of 1000 gives 50.
            if (agent.Registers is SimMercAgentRegisters { AIType: not AITypes.ALLY_SUPPORT } hero
                && !string.IsNullOrEmpty(hero.InstanceID))
                playerHealth.TryAdd(hero.InstanceID, ((FInt)hero.Health / (FInt)hero.StatsData.Health * 100).IntValue);
        }
        return new(result, log, playerHealth);
    }

    /// <summary>
    /// Reads the values of the moment: MatchResult is 0 until the battle ends, and InputJson is
    /// null unless SerializeInput ran before.
    /// </summary>
    public SimResultState GetSimResult() => new()
    {
        MatchResult = (int)MatchResult,
        TotalTicks = TotalTicks,
        InputHash = InputHash,
        MatchEndHash = GetSimHash(),
        InputJson = inputJson,
        RevivePotions = RevivedPotions,
    };
}
