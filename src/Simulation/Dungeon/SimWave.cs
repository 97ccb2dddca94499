namespace Brask.Simulation.Dungeon;

/// <summary>A wave of the room: waits, spawns its enemies, counts their defeats, waits again and is cleared.</summary>
public sealed class SimWave
{
    public SimWave(int index, WaveConfig config, int total, SimSystem sim) => throw new NotImplementedException();

    public WaveConfig Config { get; private set; }

    public WaveWorldState WorldState { get; } = new();

    public List<SimWaveEnemy> EnemyInfo { get; } = [];

    public void SetConfig(WaveConfig config) => throw new NotImplementedException();

    public void Reset() => throw new NotImplementedException();

    /// <summary>Returns true when the wave is complete.</summary>
    public bool AddWaveEnemyDefeated() => throw new NotImplementedException();

    /// <summary>Returns true once the start wait has run out.</summary>
    public bool CountStart(SimDungeonRoom room) => throw new NotImplementedException();

    public void CountRepeat(SimDungeonRoom room) => throw new NotImplementedException();

    /// <summary>Returns true once the end wait has run out.</summary>
    public bool CountEnd(SimDungeonRoom room) => throw new NotImplementedException();

    public WaveWorldState CreateSnapshotData() => throw new NotImplementedException();

    public static SimWave? ListContains(List<SimWave> waves, int index) => throw new NotImplementedException();
}
