namespace Brask.Simulation.Dungeon;

// Schedules: something happened in the room, and everything that waits for it acts.
public sealed partial class SimDungeonRoom
{
    public void UpdateSchedule(int schedule, int value) => throw new NotImplementedException();

    public void RunEvent(int roomEvent) => throw new NotImplementedException();
}
