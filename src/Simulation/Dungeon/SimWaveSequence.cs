namespace Brask.Simulation.Dungeon;

/// <summary>Starts one wave after another, over and over, until it is stopped.</summary>
public sealed class SimWaveSequence(WaveSequenceConfig config)
{
    /// <summary>Stopped for good.</summary>
    public bool Spawned;

    public bool Active;

    public WaveSequenceConfig Config { get; } = config;

    public WaveSeqWorldState WorldState { get; } = new();

    public int GetSpawnWaveIndex() => throw new NotImplementedException();

    public void AddSpawnIndex() => throw new NotImplementedException();

    public void SetEndWait(int ticks) => throw new NotImplementedException();

    public bool CanWaitForEnd() => throw new NotImplementedException();

    public bool CountEnd() => throw new NotImplementedException();

    public bool CheckWaveCleared(int value) => throw new NotImplementedException();

    public bool CheckComplete(int schedule, int value) => throw new NotImplementedException();
}
