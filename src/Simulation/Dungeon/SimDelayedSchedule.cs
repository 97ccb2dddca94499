namespace Brask.Simulation.Dungeon;

/// <summary>A schedule rule whose output is still to come.</summary>
public sealed class SimDelayedSchedule(int tick, ScheduleIOConfig config)
{
    public int Tick = tick;
    public int Count;

    public ScheduleIOConfig IOConfig { get; } = config;
}
