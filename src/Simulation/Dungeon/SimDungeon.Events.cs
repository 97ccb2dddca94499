/*
 * Passes battle events on to the active room. ListenToRoomEvents registers the dungeon for the
 * event types it needs, and OnSimEvent checks each event's agent and argument before it calls the
 * matching room method. A finished skill goes through OnFinishSkill, since it can count as a
 * boss's skill end, a dodge, or both.
 */
namespace Brask.Simulation.Dungeon;

// What happens in the battle reaches the active room.
public sealed partial class SimDungeon
{
    /// <summary>
    /// The types here mirror the cases in OnSimEvent; a new case needs its registration too.
    /// </summary>
    private void ListenToRoomEvents()
    {
        var bridge = Sim.EventReceiver;
        bridge.RegisterForEventType(this, SimEventTypes.DEATH);
        bridge.RegisterForEventType(this, SimEventTypes.FLEE);
        bridge.RegisterForEventType(this, SimEventTypes.PLAYER_READY);
        bridge.RegisterForEventType(this, SimEventTypes.USE_SKILL);
        bridge.RegisterForEventType(this, SimEventTypes.FINISH_SKILL);
        bridge.RegisterForEventType(this, SimEventTypes.BOSS_SKILL_TARGET);
        bridge.RegisterForEventType(this, SimEventTypes.DODGED_ATTACK);
    }

    public void OnSimEvent(SimEvent e)
    {
        // Events that come after completion or while no room is active are dropped, not kept for
        // later.
        if (Complete || ActiveRoom is not { } room)
            return;
        switch (e.EventType)
        {
            // Deaths and flights take the same path; one without an agent or a DeathInfo matches
            // no case and is ignored.
            case SimEventTypes.DEATH or SimEventTypes.FLEE when e is { Agent: { } fallen, Arg: SimEvent.DeathInfo info }:
                room.OnAgentDeath(fallen, info);
                break;
            case SimEventTypes.USE_SKILL when IsBoss(e.Agent):
                room.OnBossStartSkill(e.Agent!);
                break;
            case SimEventTypes.FINISH_SKILL when e.Agent is SimAgentMercenary agent:
                OnFinishSkill(room, agent);
                break;
            case SimEventTypes.DODGED_ATTACK:
                room.OnDodgedAttack(e.Agent);
                break;
            case SimEventTypes.PLAYER_READY:
                room.UpdateSchedule(SCHEDULE_PLAYER_READY, 0);
                break;
            case SimEventTypes.BOSS_SKILL_TARGET when IsBoss(e.Agent) && e.Arg is int targetId:
                room.OnBossPropertyEffect(e.Agent!.AgentID, targetId);
                break;
        }
    }

    /// <summary>
    /// Catapults count as bosses. A null agent gives false, so the cases guarded by this may use
    /// e.Agent! afterwards.
    /// </summary>
    private static bool IsBoss(SimAgent? agent) =>
        agent is SimAgentMercenary { MercRegisters.AIType: AITypes.BOSS or AITypes.CATAPULT };

    /// <summary>
    /// Both checks can apply: an enemy boss finishing while the leader's timer is 1 reports its
    /// skill end, then a dodge; at 0, or without a leader, only the skill end.
    /// </summary>
    private void OnFinishSkill(SimDungeonRoom room, SimAgentMercenary agent)
    {
        if (IsBoss(agent))
            room.OnBossEndSkill(agent);
        // An enemy's skill that ends while the leader is invulnerable was dodged.
        if (agent.Registers.Team != SimAgentController.PLAYER_TEAM
            && Sim.AgentController.GetLeaderAgentRegForTeam(SimAgentController.PLAYER_TEAM)
                is { DodgeController.DodgeInvulnerableTimer: >= 1 })
            room.OnDodgedAttack(agent);
    }
}
