/*
 * Translates events of the simulation into calls on the HUD. Init registers the types in
 * handledEvents, and OnSimEvent passes an event through three switches in turn: one for the actor
 * it concerns, one for the battle and one for missions. The mission switch also keeps
 * ActiveMissions sorted and refreshes the objective shown. Hides and shows ordered by the
 * simulation go through isHiddenBySim, which keeps the counter behind SetHudVisibility from moving
 * twice for the same state. Without a HUD, events are dropped.
 */
using Brask.Events;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Brask.Simulation.Dungeon;
using static Brask.Events.GameEventsConstants;
using static Brask.Simulation.SimEventTypes;

namespace Brask.Gameplay.Combat;

// Turning the simulation's events into changes of the HUD.
public sealed partial class CombatHudManager
{
    /// <summary>
    /// Init registers this manager for exactly these types. A new case in one of the switches below
    /// gets no events until its type is listed here too.
    /// </summary>
    private static readonly SimEventTypes[] handledEvents =
    [
        TICK, END_MATCH, FLEE, SPAWN, USE_SKILL, ADJUST_HEALTH, PROPERTY_EFFECT, PROPERTY_EFFECT_EXPIRE, EVADE_SKILL, ACCURACY_MISS_SKILL,
        PROMOTE_LEADER, RESIST_PROC, FLEE_RETURN, FADE_ROOM, TRANSIT_ROOM, START_ROOM, ROOM_EVENT, PLAYER_READY, DEQUEUE_SKILL,
        ALLY_SUPPORT_EXIT, START_MISSION, COMPLETE_MISSION, CLEANSE_STATUS, REMOVE_MISSION, ALL_ALLIES_DEAD, REVIVE, QUEUE_SKILL,
        TOGGLE_HUD, MISSION_OBJECTIVE_COMPLETE, MISSION_OBJECTIVE_UPDATE, REMOVE_PORTRAIT, PENDING_MATCH_END,
    ];

    /// <summary>
    /// The state the simulation last asked for, kept apart from the shared counter because
    /// cinematics and other callers move that one too.
    /// </summary>
    private bool isHiddenBySim;

    /// <summary>Ordered by sort index, then by arrival.</summary>
    public List<SimMission> ActiveMissions { get; } = [];

    public void OnSimEvent(SimEvent e)
    {
        if (HudController is not { } hud)
            return;
        // An event whose agent has no actor skips only this switch; the other two work without one
        // and still see it.
        if (battle.ActorManager.GetActor(e.Agent) is { } actor)
            OnActorEvent(hud, actor, e);
        OnBattleEvent(hud, e);
        OnMissionEvent(hud, e);
    }

    /// <summary>Counts once: heroes who fall in the same tick each send a hide, and their revive sends only one show.</summary>
    private void SetHiddenBySim(bool hidden)
    {
        // Two hides in one tick: the first takes the counter from 1 to 0, the second is ignored,
        // and the single show brings it back to 1. Counted twice, it would stand at -1 and the
        // show would only reach 0, leaving the HUD hidden.
        if (hidden != isHiddenBySim)
            SetHudVisibility(!hidden, toggleIndicators: true, keepInteractive: false);
        isHiddenBySim = hidden;
    }

    private void OnActorEvent(CombatHudController hud, CombatActor actor, SimEvent e)
    {
        switch (e.EventType)
        {
            case SPAWN when e.Agent is SimAgentMercenary:
                DropCallouts(actor);
                hud.OnActorSpawned(actor);
                break;
            case REVIVE when e.Agent is SimAgentMercenary:
                hud.OnActorRevive(actor);
                break;
            case FLEE:
                hud.OnActorFlee(actor);
                break;
            case FLEE_RETURN:
                hud.OnActorFleeReturn(actor);
                break;
            case REMOVE_PORTRAIT:
                hud.ClearPortrait(actor);
                break;
            case USE_SKILL:
                hud.OnUseSkill(e);
                break;
            case QUEUE_SKILL:
                hud.OnQueueSkill(e);
                break;
            case DEQUEUE_SKILL:
                hud.OnDequeueSkill(e);
                break;
            case PROMOTE_LEADER:
                hud.OnLeaderPromote(e);
                break;
            case PROPERTY_EFFECT when e.Arg is SimEvent.PropertyEffectInfo effect:
                OnStatusAdded(actor, effect);
                break;
            case PROPERTY_EFFECT_EXPIRE when e.Arg is SimEvent.PropertyEffectInfo effect:
                OnStatusExpired(actor, effect);
                break;
            // An amount of -25 from an attack on the leader passes; a heal of 25, or harm of
            // another activation type, doesn't.
            case ADJUST_HEALTH when e.Arg is SimEvent.AdjustHealthInfo { amount: < 0, activationType: SimSkillData.ActivationTypes.ATTACK } && actor.IsLeader:
                TakeBackMiss(actor);
                break;
            // DODGED_ATTACK is no miss: what reaches a hero who rolls hurts all the same.
            case EVADE_SKILL:
                ShowMiss(actor, "ID_BATTLE_EVADE");
                break;
            // The leader's miss is shown only in a tick later than lastBlowTick: with 120 there, a
            // miss in tick 120 is dropped and one in tick 121 appears. Other actors show theirs
            // regardless.
            case ACCURACY_MISS_SKILL when !actor.IsLeader || CurrentBattle.Tick > lastBlowTick:
                ShowMiss(actor, "ID_BATTLE_MISS");
                break;
            case RESIST_PROC:
                ShowMiss(actor, "ID_BATTLE_RESIST");
                break;
            case CLEANSE_STATUS:
                ShowStatusCallout(actor, Texts.Localize("ID_BATTLE_CLEANSE"), CleanseCallout, healthStatus: false);
                break;
        }
    }

    private void OnBattleEvent(CombatHudController hud, SimEvent e)
    {
        switch (e.EventType)
        {
            case TICK:
                hud.OnSimTick(e.GetIntArgValue());
                break;
            case PLAYER_READY:
                hud.OnPlayerReady();
                break;
            case START_ROOM or TRANSIT_ROOM when e.Arg is SimDungeon.SimTransistionConfig transition:
                // If no castle section is found for the active room, the location shown stays as
                // it was.
                if (Gamedata.CastleSections.FindByPK(transition.SimDungeon.ActiveRoom?.SiegeRoomInput?.RoomID) is { } section)
                    hud.UpdateSiegeSectionLocation(section.Location);
                break;
            case FADE_ROOM:
                // Emptied so that FindCurrentMission can't pick a mission of the room that is
                // being left.
                ActiveMissions.Clear();
                hud.ClearEscortPortraits();
                break;
            case ROOM_EVENT when e.Arg is string eventId:
                GameEventsManager.Instance.BroadcastMessage(eventId);
                break;
            case ALLY_SUPPORT_EXIT:
                hud.OnSupportExit();
                break;
            case TOGGLE_HUD:
                // The argument says whether to show the HUD, so it is turned round for a method
                // that takes "hidden".
                SetHiddenBySim(!e.GetBoolArgValue());
                break;
            case PENDING_MATCH_END:
                hud.CloseChat();
                break;
            case ALL_ALLIES_DEAD:
                // Uses the same flag as TOGGLE_HUD, so one later show from the simulation is
                // enough to answer it.
                SetHiddenBySim(true);
                hud.OnAllAlliesDead();
                break;
            case END_MATCH:
                hud.CloseChat();
                hud.CleanUp();
                // The HUD itself was opened on this layer and goes too, which is why its own
                // closing calls come before.
                WindowsManager.CloseAllOnLayer(UILayer.SCREEN);
                HideHud();
                break;
        }
    }

    private void OnMissionEvent(CombatHudController hud, SimEvent e)
    {
        switch (e.EventType)
        {
            case START_MISSION when e.Arg is SimMission mission:
                // Goes in behind the last mission with an equal or smaller sort index. Into 1, 2,
                // 2, 5 a new 2 is put at position 3, before the 5; a new 0 finds nothing, and -1 +
                // 1 puts it at the front.
                AddMission(mission);
                break;
            case COMPLETE_MISSION when e.Arg is SimMission mission:
                CompleteMission(hud, mission);
                break;
            case REMOVE_MISSION when e.Arg is SimMission mission:
                ActiveMissions.Remove(mission);
                break;
            // The list stays as it is, but progress on an objective can change which mission is
            // current, so these go on to the refresh below.
            case MISSION_OBJECTIVE_COMPLETE or MISSION_OBJECTIVE_UPDATE:
                break;
            default:
                // Leaves before the refresh, or every tick would search the missions again.
                return;
        }

        // Null is passed on when no active mission qualifies.
        hud.UpdateCurrentMissionObjective(FindCurrentMission());
    }

    // A method of its own, or every event of every tick would allocate the lambda's closure.
    private void AddMission(SimMission mission) =>
        ActiveMissions.Insert(ActiveMissions.FindLastIndex(active => active.Config.SortIndex <= mission.Config.SortIndex) + 1, mission);

    private void CompleteMission(CombatHudController hud, SimMission mission)
    {
        // A mission without a title isn't announced on the HUD, but it is still broadcast and
        // taken off the list.
        if (!string.IsNullOrEmpty(mission.Config.LocTitle))
            hud.MissionObjectiveComplete(mission);
        GameEventsManager.Instance.BroadcastMessage(ON_OBJECTIVE_COMPLETE);
        // Matched by Config.Index, not by object, so another SimMission instance with the same
        // index still finds its entry. Without a match the list is left alone.
        if (ActiveMissions.Find(active => active.Config.Index == mission.Config.Index) is { } completed)
            ActiveMissions.Remove(completed);
    }

    /// <summary>The first open mission with a status text of its own, or else the last one with an open objective to show.</summary>
    private SimMission? FindCurrentMission() =>
        ActiveMissions.Find(static mission => !mission.IsComplete() && mission.CanShowOnPopUp())
        ?? ActiveMissions.FindLast(static mission => mission.Objectives.Exists(static objective => !objective.IsComplete() && objective.CanShowOnPopup()));
}
