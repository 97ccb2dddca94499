/*
 * Bind subscribes to each listed event, and OnGameEvent turns each call into a record: it gets one
 * from the hub, fills in agents and extra parameters from the payload, and hands it back with the
 * event's hash. Until an EventInputter has been assigned, events are dropped. The list of names
 * also decides which battle events InputId.Parse accepts.
 */
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Sarvik;
using Brask.Simulation;
using static Brask.Events.GameEventsConstants;

namespace Brask.Pellam.FirstResponder;

/// <summary>Feeds the battle events of the event bus to the first responder.</summary>
public sealed class GameEventInputter : IInputtable
{
    private static readonly string[] availableEventNames =
    [
        ON_COMBAT_HIT, ON_COMBAT_AGENT_DIE, ON_COMBAT_DASH_START, ON_COMBAT_DASH_END,
        ON_COMBAT_DUNGEON_COMPLETE, ON_COMBAT_TIME_SLOW, ON_COMBAT_TIME_NORMAL, ON_SKILL_DRAG_START,
        ON_SKILL_DRAG_END, ON_COMBAT_AGENT_DEATH_COMPLETE, ON_COMBAT_HEAL, ON_COMBAT_TELEPORT_ENTER,
        ON_COMBAT_TELEPORT_EXIT, ON_COMBAT_INTERACTABLE_TRIGGER, ON_COMBAT_REVIVE, ON_COMBAT_REVIVE_LEADER,
    ];

    private EventListeners? listeners;

    public EventInputter? Inputter { get; set; }

    /// <summary>
    /// Hashes a fixed text instead of the type's current name, so uids survive a rename of the
    /// class.
    /// </summary>
    public int GetTypeHashCode() => SimUtils.GetStableHashCode("Brask.Pellam.FirstResponder.GameEventInputter");

    public int GetEventHashCode(string eventName) => SimUtils.GetStableHashCode(eventName);

    public IReadOnlyList<string> GetEventNames() => availableEventNames;

    public void Bind()
    {
        // Drops earlier listeners, so a second Bind does not deliver each event twice.
        Unbind();
        listeners = new();
        foreach (string name in availableEventNames)
            listeners.Listen(name, payload => OnGameEvent(name, payload));
    }

    public void Unbind() => listeners?.Dispose();

    public void OnGameEvent(string eventName, object? payload)
    {
        if (Inputter is not { } hub)
            return;
        var input = hub.Receive(this, eventName);
        // Has to come before Input, which derives parameters from the agents and may process,
        // clear and pool the record before it returns.
        DecorateEventParams(eventName, input, payload);
        hub.Input(input, this, GetEventHashCode(eventName));
    }

    private static void DecorateEventParams(string eventName, EventInput input, object? payload)
    {
        // A payload of another type matches no case; the event is still passed on, without agents.
        switch (eventName, payload)
        {
            case (ON_COMBAT_HIT or ON_COMBAT_HEAL, CombatHitPayload hit):
                input.SetTarget(hit.targetAgent);
                input.SetSource(hit.sourceAgent);
                input.parameters.AddValueString(CombatHitEventParams.SkillId, hit.skillID);
                input.parameters.AddValueString(CombatHitEventParams.EffectId, hit.effectID);
                break;
            case (ON_COMBAT_AGENT_DIE, CombatActor dying):
                (input.targetSimAgent, input.targetCombatActor) = (dying.Agent, dying);
                // The count of remaining agents is added only when the dying agent is on team 0.
                if (dying.Agent is { Registers.Team: 0 } hero)
                    input.parameters.AddValueInt(
                        AgentDieParams.ActiveAgentsOnPlayerTeam, hero.Sim.AgentController.GetRemainingPlayerControllableAgentCount());
                break;
            // The excluded events expect payload types of their own, so a bare agent sent with
            // them is not taken as the target.
            case (not (ON_COMBAT_HIT or ON_COMBAT_HEAL or ON_COMBAT_AGENT_DIE), SimAgent agent):
                input.SetTarget(agent);
                break;
        }
    }
}
