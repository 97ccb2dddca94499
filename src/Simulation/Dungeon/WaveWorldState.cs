namespace Brask.Simulation.Dungeon;

/// <summary>The counters of a wave.</summary>
public sealed class WaveWorldState
{
    public int Index;
    public int Defeated;

    /// <summary>Defeats that complete the wave.</summary>
    public int Total;

    /// <summary>The wave has at least one enemy.</summary>
    public bool IsValid;

    /// <summary>Spawn ticks since the start wait ran out.</summary>
    public int Tick;

    public bool Complete;
    public bool Disabled;
    public int TotalStartWaitTicks;
    public int TotalEndWaitTicks;
    public int TotalRepeatTicks;
    public int StartWaitTicks = -1;
    public int EndWaitTicks = -1;
    public int RepeatTicks = -1;
    public List<WaveEnemyWorldState> Enemies = [];
}
