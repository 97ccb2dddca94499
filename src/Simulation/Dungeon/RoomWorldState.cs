namespace Brask.Simulation.Dungeon;

/// <summary>The room's part of a snapshot. Its lists hold the objects' live records, not copies.</summary>
public sealed class RoomWorldState
{
    public List<GateWorldState> Gates = [];
    public List<WaveWorldState> Waves = [];
    public List<WaveSeqWorldState> WaveSequences = [];
    public List<WaveWorldState> WaveInstances = [];
    public int RoomTimerTicks;
    public int WaveClearCount;

    /// <summary>The waves that may not start again.</summary>
    public List<int> SpawnedWaves = [];
}
