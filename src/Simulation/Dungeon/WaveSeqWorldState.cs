namespace Brask.Simulation.Dungeon;

/// <summary>Where a wave sequence stands.</summary>
public sealed class WaveSeqWorldState
{
    public int CurrentSequenceIndex;

    /// <summary>The next wave waits for the end of the current one.</summary>
    public bool EndWait;

    public int EndTimer;
    public int EndWaitDuration;
}
