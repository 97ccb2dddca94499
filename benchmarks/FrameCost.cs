using System.Diagnostics;

namespace Brask.Benchmarks;

/// <summary>Records the duration and the allocations of every frame after the warm-up, over one or more runs.</summary>
internal sealed class FrameCost(int warmUpFrames = 80)
{
    private readonly List<double> milliseconds = new(10_000);
    private long frameStart;
    private long bytesAtFrameStart;
    private long bytes;

    public double Mean => milliseconds.Average();

    /// <summary>Call at the start of each frame, counting from 0 in each run.</summary>
    public void Count(int frame)
    {
        if (frame > warmUpFrames)
        {
            bytes += GC.GetAllocatedBytesForCurrentThread() - bytesAtFrameStart;
            milliseconds.Add(Stopwatch.GetElapsedTime(frameStart).TotalMilliseconds);
        }
        (frameStart, bytesAtFrameStart) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
    }

    public override string ToString()
    {
        double p99 = milliseconds.Order().ElementAt((int)(milliseconds.Count * 0.99));
        return $"{Mean,6:F2} ms   p99 {p99,6:F2} ms   {bytes / milliseconds.Count} bytes";
    }
}
