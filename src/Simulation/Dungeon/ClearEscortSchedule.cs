namespace Brask.Simulation.Dungeon;

/// <summary>The schedule that sends a spawned escort away.</summary>
public sealed record ClearEscortSchedule(int Schedule, int ScheduleValue, int EscortIndex);
