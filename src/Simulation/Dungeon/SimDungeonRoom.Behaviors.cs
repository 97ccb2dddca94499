/*
 * Starts the room behaviours that match a schedule and ends them when their time is up.
 * RunRoomBehaviors fires the start event and keeps the timed ones in roomBehaviors;
 * UpdateRoomBehaviors counts those down, fires the end event and raises a schedule for it.
 */
namespace Brask.Simulation.Dungeon;

// Room events: pauses, and what the screen shows or hides.
public sealed partial class SimDungeonRoom
{
    private readonly List<SimRoomBehavior> roomBehaviors = [];

    public void RunEvent(int roomEvent)
    {
        switch (roomEvent)
        {
            case SimDungeon.EVENT_START_PAUSE:
                Sim.AgentController.SetSoftPause(SimAgentController.SOFT_PAUSE_ON);
                Post(SimEventTypes.SOFT_PAUSE_SIM, true);
                break;
            case SimDungeon.EVENT_END_PAUSE:
                Sim.AgentController.SetSoftPause(SimAgentController.SOFT_PAUSE_OFF);
                Post(SimEventTypes.SOFT_RESUME_SIM, true);
                break;
            // Code 0 and codes beyond the range have no effect, which also keeps the index inside
            // EVENT_NAMES.
            case > SimDungeon.EVENT_END_PAUSE and <= SimDungeon.EVENT_HIDE_DODGE_BUTTON:
                Post(SimEventTypes.ROOM_EVENT, SimDungeon.EVENT_NAMES[roomEvent]);
                break;
        }
    }

    private void RunRoomBehaviors(int schedule, int value)
    {
        foreach (var behavior in RoomData.RoomBehaviors)
        {
            if (!Matches(schedule, value, behavior.Schedule, behavior.ScheduleValue))
                continue;
            // Without a duration only the start event runs; the end event and its schedule never
            // follow.
            if (behavior.Duration > 0)
                roomBehaviors.Add(new(behavior, Sim.MsToTicks(behavior.Duration)));
            RunEvent(behavior.StartEvent);
        }
    }

    private void UpdateRoomBehaviors()
    {
        // A behaviour added during UpdateSchedule lands behind i, so RemoveAt still takes out the
        // finished one.
        for (int i = roomBehaviors.Count - 1; i >= 0; i--)
        {
            var behavior = roomBehaviors[i];
            behavior.TickDuration--;
            if (behavior.TickDuration > 0)
                continue;
            RunEvent(behavior.Config.EndEvent);
            UpdateSchedule(SimDungeon.SCHEDULE_END_ROOM_EVENT, behavior.Config.Index);
            roomBehaviors.RemoveAt(i);
        }
    }
}
