/*
 * Converts between ticks, seconds and milliseconds by the tick rate and the whole milliseconds per
 * tick: at 50 ms a tick, 1500 ms make 30 ticks.
 */
namespace Brask.Simulation;

public sealed partial class SimSystem
{
    /// <summary>The number of completed ticks.</summary>
    public int TotalTicks => _totalFixedUpdateCount;

    public int TotalSeconds => TicksToSeconds(TotalTicks);
    public int TicksPerSecond => _ticksPerSecond;
    public int MsPerTick => _msPerTick;

    public int SecondsToTicks(int seconds) => seconds * _ticksPerSecond;

    public int TicksToSeconds(int ticks) => ticks * _msPerTick / 1000;

    public int MsToTicks(int ms) => ms == 0 ? 0 : ((FInt)ms / (FInt)_msPerTick).IntValue;
}
