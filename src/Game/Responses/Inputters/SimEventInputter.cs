/*
 * Turns simulation events into inputs for the first responder. Bind registers this object with the
 * event bridge, and OnSimEvent then takes an input from the hub, fills in the target and the
 * parameters, and passes it back with the event type as its id. The parameter names come from the
 * classes marked with InputEvent for this source, so a new case here needs a declaration there.
 */
using Brask.Pellam.RuleTrees;
using Brask.Simulation;
using Brask.Simulation.Dungeon;

namespace Brask.Pellam.FirstResponder;

/// <summary>Feeds every event of the simulation to the first responder.</summary>
public sealed class SimEventInputter(SimEventBridge? eventBridge) : IInputtable, ISimEventListener
{
    /// <summary>For tools, which only ask for names and hash codes.</summary>
    public SimEventInputter() : this(null)
    {
    }

    public EventInputter? Inputter { get; set; }

    public int GetTypeHashCode() => SimUtils.GetStableHashCode("Brask.Pellam.FirstResponder.SimEventInputter");

    /// <summary>
    /// The number equals the id that OnSimEvent sends and that the InputEvent attributes name. An
    /// unknown name makes Enum.Parse throw an ArgumentException.
    /// </summary>
    public int GetEventHashCode(string eventName) => (int)Enum.Parse<SimEventTypes>(eventName);

    public IReadOnlyList<string> GetEventNames() => Enum.GetNames<SimEventTypes>();

    public void Bind() => eventBridge?.RegisterForAllEvents(this);

    public void Unbind() => eventBridge?.UnRegisterForAllEvents(this);

    public void OnSimEvent(SimEvent e)
    {
        // Without a hub the event is dropped, so Inputter has to be set before events arrive.
        if (Inputter is not { } hub)
            return;
        var input = hub.Receive(this, "");
        ParseEvent(e, input);
        hub.Input(input, this, (int)e.EventType);
    }

    private static void ParseEvent(SimEvent e, EventInput input)
    {
        input.SetTarget(e.Agent);
        DecorateEventParams(e, input.parameters);
    }

    private static void DecorateEventParams(SimEvent e, RuleParamValues values)
    {
        // Type and argument must both match. An event with another argument, or of a type not
        // listed, keeps only what SetTarget gave it.
        switch (e.EventType, e.Arg)
        {
            case (SimEventTypes.DEATH, SimEvent.DeathInfo death):
                values.AddValueString(DeathInfoParams.DeathBySkillId, death.DeathBySkillId);
                // The count is added only when the dead agent belonged to team 0. For other deaths
                // the parameter is not written here.
                if (e.Agent is { Registers.Team: 0 } fallen)
                    values.AddValueInt(DeathInfoParams.ActiveAgentsOnPlayerTeam, fallen.Sim.AgentController.CountLivingAgents(0));
                break;
            case (SimEventTypes.ADJUST_HEALTH, SimEvent.AdjustHealthInfo change):
                values.AddValueInt(AdjustHealthInfoParams.AdjustHealth, change.amount);
                break;
            case (SimEventTypes.FADE_ROOM, _):
                values.AddValueInt(FadeRoomParams.ExitDirection, -1);
                break;
            case (SimEventTypes.START_ROOM, SimDungeon.SimTransistionConfig transition):
                values.AddValueString(StartRoomParams.DungeonId, transition.SimDungeon.Data.DungeonID);
                break;
        }
    }
}
