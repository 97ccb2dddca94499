/*
 * Keeps one wave's enemies and tick counters, and calls back into the room as each wait runs out.
 * EnemyInfo has to be filled before Reset, which derives the defeats still needed from it.
 * CountStart, AddWaveEnemyDefeated and CountEnd then carry the wave to IsCleared, while
 * CountRepeat runs on a counter of its own. The counters live in WorldState, which snapshots
 * share.
 */
using System.Diagnostics.CodeAnalysis;

namespace Brask.Simulation.Dungeon;

/// <summary>A wave of the room: waits, spawns its enemies, counts their defeats, waits again and is cleared.</summary>
public sealed class SimWave
{
    private const int NotStarted = -1;

    private readonly SimSystem sim;

    public SimWave(int index, WaveConfig config, int total, SimSystem sim)
    {
        // SetConfig converts times with this field, so it has to be set first.
        this.sim = sim;
        WorldState.Index = index;
        WorldState.Total = total;
        SetConfig(config);
    }

    public WaveConfig Config { get; private set; }

    public WaveWorldState WorldState { get; } = new();

    public List<SimWaveEnemy> EnemyInfo { get; } = [];

    [MemberNotNull(nameof(Config))]
    public void SetConfig(WaveConfig config)
    {
        Config = config;
        WorldState.TotalStartWaitTicks = sim.MsToTicks(config.StartWait);
        WorldState.TotalEndWaitTicks = sim.MsToTicks(config.EndWait);
        WorldState.TotalRepeatTicks = sim.MsToTicks(config.RepeatTimer);
    }

    public void Reset()
    {
        WorldState.Tick = 0;
        WorldState.Disabled = WorldState.Complete = false;
        // Nobody has to beat a slot that stayed empty.
        WorldState.Defeated = WorldState.Total - EnemyInfo.Count;
        // Counters start below zero so that even a wait of 0 ticks takes one count and raises its
        // expiry once; a wait of 3 expires on the fourth count.
        WorldState.StartWaitTicks = WorldState.EndWaitTicks = WorldState.RepeatTicks = NotStarted;
        foreach (var enemy in EnemyInfo)
            enemy.Reset();
    }

    /// <summary>Returns true when the wave is complete.</summary>
    public bool AddWaveEnemyDefeated()
    {
        WorldState.Defeated++;
        WorldState.Complete = WorldState.Defeated >= WorldState.Total;
        return WorldState.Complete;
    }

    public bool IsCleared() => WorldState.Complete && WorldState.EndWaitTicks >= WorldState.TotalEndWaitTicks;

    /// <summary>Returns true once the start wait has run out.</summary>
    public bool CountStart(SimDungeonRoom room)
    {
        if (WorldState.StartWaitTicks >= WorldState.TotalStartWaitTicks)
            return true;
        WorldState.StartWaitTicks++;
        if (WorldState.StartWaitTicks < WorldState.TotalStartWaitTicks)
            return false;
        room.StartWaitExpired(WorldState.Index);
        return true;
    }

    public void CountRepeat(SimDungeonRoom room)
    {
        if (WorldState.TotalRepeatTicks == 0)
            return;
        WorldState.RepeatTicks++;
        if (WorldState.RepeatTicks < WorldState.TotalRepeatTicks)
            return;
        room.RepeatWave(WorldState.Index);
        // Set after RepeatWave, so 0 stands whatever that call does to the counter. The first
        // repeat counts up from -1 and takes one call more than the later ones.
        WorldState.RepeatTicks = 0;
    }

    /// <summary>Returns true once the end wait has run out.</summary>
    public bool CountEnd(SimDungeonRoom room)
    {
        if (WorldState.EndWaitTicks >= WorldState.TotalEndWaitTicks)
            return true;
        WorldState.EndWaitTicks++;
        if (WorldState.EndWaitTicks < WorldState.TotalEndWaitTicks)
            return false;
        room.EndWaitExpired(WorldState.Index);
        return true;
    }

    public WaveWorldState CreateSnapshotData()
    {
        // Only the list is new; the returned state and its enemies are the live objects, so later
        // ticks change them too.
        WorldState.Enemies = EnemyInfo.ConvertAll(enemy => enemy.WorldState);
        return WorldState;
    }

    public static SimWave? ListContains(List<SimWave> waves, int index)
    {
        foreach (var wave in waves)
        {
            if (wave.WorldState.Index == index)
                return wave;
        }

        return null;
    }
}
