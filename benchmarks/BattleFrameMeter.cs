/*
 * Collects frame times, full garbage collections and the bytes allocated in quiet frames of a
 * running battle. ListenTo hooks it to the battle, whose events clear the quiet mark during a
 * frame; EndFrame closes the frame, judges it and starts the next. ToString sums up and needs at
 * least one counted and one quiet frame. EndFrame must be called on the same thread each time, as
 * the bytes are counted per thread.
 */
using System.Diagnostics;
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;

namespace Brask.Benchmarks;

/// <summary>Times the frames of a battle, and counts what those without casts, hits and spawns allocate.</summary>
internal sealed class BattleFrameMeter : ISimEventListener
{
    /// <summary>
    /// Room for 20,000 frames from the start: a list that grew in EndFrame would add its own bytes
    /// to a quiet frame.
    /// </summary>
    private readonly List<double> milliseconds = new(20_000);
    private readonly List<long> quietBytes = new(20_000);
    private readonly TimeSpan cpuAtStart = Environment.CpuUsage.TotalTime;
    private long frameStart;
    private long bytesAtFrameStart;
    private int objectsAtFrameStart;
    private int collectionsAtFrameStart;
    private int collections;
    private bool isQuiet;
    private bool wasCounted;

    /// <summary>An attack on the screen follows the simulation's a moment later, and isn't quiet either.</summary>
    public void ListenTo(CombatGameManager battle)
    {
        battle.EventReceiver.RegisterForAllEvents(this);
        FXManager.Instance.OnMoveLoad += _ => isQuiet = false;
    }

    /// <summary>
    /// Once false, the mark stays false until EndFrame sets it again, whatever harmless events
    /// follow.
    /// </summary>
    public void OnSimEvent(SimEvent e) =>
        isQuiet &= e.EventType is SimEventTypes.TICK or SimEventTypes.MOVE or SimEventTypes.ORIENTATION or SimEventTypes.LEADER_MOVE;

    /// <param name="isCounted">False while the screen is black between two rooms.</param>
    public void EndFrame(bool isCounted)
    {
        // A projectile has left, or landed.
        isQuiet &= objectsAtFrameStart == Scenes.Active.Roots.Count;
        // A frame reaches from one EndFrame to the next, so both ends must count. This also leaves
        // out the first call, which has no start yet.
        if (isCounted && wasCounted)
        {
            milliseconds.Add(Stopwatch.GetElapsedTime(frameStart).TotalMilliseconds);
            collections += GC.CollectionCount(2) - collectionsAtFrameStart;
            if (isQuiet)
                quietBytes.Add(GC.GetAllocatedBytesForCurrentThread() - bytesAtFrameStart);
        }
        (wasCounted, isQuiet, collectionsAtFrameStart) = (isCounted, true, GC.CollectionCount(2));
        // The clock and the bytes are read after this, so that the meter's own work isn't charged
        // to the next frame.
        objectsAtFrameStart = Scenes.Active.Roots.Count;
        (frameStart, bytesAtFrameStart) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
    }

    public override string ToString() =>
        $"{milliseconds.Count} frames   mean {milliseconds.Average():F1} ms   p99 {Percentile(milliseconds, 0.99):F1} ms   max {milliseconds.Max():F1} ms   "
        + $"CPU of all threads {(Environment.CpuUsage.TotalTime - cpuAtStart).TotalMilliseconds / milliseconds.Count:F0} ms a frame   "
        + $"{collections} full collections   quiet frames: median {Percentile(quietBytes, 0.5)} bytes, {quietBytes.Count(bytes => bytes == 0)} of {quietBytes.Count} none";

    /// <summary>
    /// Of 200 values, a share of 0.99 gives index 198 in sorted order. The share must stay below 1.
    /// </summary>
    private static T Percentile<T>(List<T> values, double share) => values.Order().ElementAt((int)(values.Count * share));
}
