namespace Brask.Simulation.Dungeon;

/// <summary>Starts one wave after another, over and over, until it is stopped.</summary>
public sealed class SimWaveSequence(WaveSequenceConfig config)
{
    /// <summary>The sequence has ended and can't start again.</summary>
    public bool Spawned;

    public bool Active;

    public WaveSequenceConfig Config { get; } = config;

    public WaveSeqWorldState WorldState { get; } = new();

    public int GetSpawnWaveIndex() => Config.Waves[WorldState.CurrentSequenceIndex];

    public void AddSpawnIndex()
    {
        WorldState.CurrentSequenceIndex++;
        if (WorldState.CurrentSequenceIndex >= Config.Waves.Count)
            WorldState.CurrentSequenceIndex = 0;
    }

    public void SetEndWait(int ticks)
    {
        WorldState.EndTimer = 0;
        WorldState.EndWaitDuration = ticks;
    }

    public bool CanWaitForEnd() => WorldState.EndWait;

    /// <summary>Returns true when the next wave is due.</summary>
    public bool CountEnd()
    {
        WorldState.EndTimer++;
        if (WorldState.EndTimer < WorldState.EndWaitDuration)
            return false;
        WorldState.EndWait = false;
        return true;
    }

    public bool CheckWaveCleared(int value) => value == GetSpawnWaveIndex();

    public bool CheckComplete(int schedule, int value) =>
        schedule == Config.CompleteSchedule && value == Config.CompleteScheduleValue;
}
