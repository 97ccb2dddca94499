using System.Diagnostics;

namespace Brask.Benchmarks;

/// <summary>
/// Processor time and memory of frames, of all threads together. Counted in blocks, of which the best one holds: other
/// programs on the same machine only ever make a block dearer.
/// </summary>
internal sealed class FrameCost
{
    private const int BLOCK = 40;

    private TimeSpan time;
    private long start;
    private long bytes;

    public double Milliseconds { get; private set; } = double.PositiveInfinity;

    /// <summary>By the clock, with as many threads as the driver takes.</summary>
    public double ClockMilliseconds { get; private set; } = double.PositiveInfinity;

    public long Bytes { get; private set; }

    /// <summary>Before each frame. The first two blocks warm up.</summary>
    public void Count(int frame)
    {
        if (frame % BLOCK != 0)
            return;
        long bytesNow = GC.GetAllocatedBytesForCurrentThread();
        var now = Process.GetCurrentProcess().TotalProcessorTime;
        if (frame > 2 * BLOCK)
        {
            Milliseconds = Math.Min(Milliseconds, (now - time).TotalMilliseconds / BLOCK);
            ClockMilliseconds = Math.Min(ClockMilliseconds, Stopwatch.GetElapsedTime(start).TotalMilliseconds / BLOCK);
            Bytes = (bytesNow - bytes) / BLOCK;
        }
        (time, start, bytes) = (now, Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
    }
}
