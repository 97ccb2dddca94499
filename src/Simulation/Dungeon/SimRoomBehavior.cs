namespace Brask.Simulation.Dungeon;

/// <summary>A running room behaviour and the ticks until it ends.</summary>
public sealed class SimRoomBehavior(RoomBehaviorConfig config, int tickDuration)
{
    public int TickDuration = tickDuration;

    public RoomBehaviorConfig Config { get; } = config;
}
