using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Tests.Audio;

/// <summary>Measures what the sound device is given, and keeps it from being heard.</summary>
internal static unsafe class MixedSound
{
    private const int SAMPLES_PER_SECOND = 44_100;

    private static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    private static double left, right;
    private static float peak;
    private static long samples, wanted;

    /// <summary>The highest since <see cref="Hear"/> began: beyond 1 it would crackle.</summary>
    public static float Peak => peak;

    /// <summary>How loud so much sound is, however long it takes to play: the root of the mean square of each side.</summary>
    public static (double Left, double Right) Hear(double seconds, Action eachFrame)
    {
        (left, right, peak, samples, wanted) = (0, 0, 0, 0, (long)(seconds * SAMPLES_PER_SECOND));
        Raylib.AttachAudioMixedProcessor(&Measure);
        for (var watch = Stopwatch.StartNew(); Volatile.Read(ref samples) < wanted && watch.Elapsed < patience; Thread.Sleep(5))
            eachFrame();
        Raylib.DetachAudioMixedProcessor(&Measure);
        return (Math.Sqrt(left / samples), Math.Sqrt(right / samples));
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Measure(void* buffer, uint frames)
    {
        var mixed = new Span<float>(buffer, (int)frames * 2);
        int measured = (int)Math.Min(frames, wanted - samples);
        for (int i = 0; i < measured * 2; i += 2)
        {
            left += mixed[i] * mixed[i];
            right += mixed[i + 1] * mixed[i + 1];
            peak = MathF.Max(peak, MathF.Max(MathF.Abs(mixed[i]), MathF.Abs(mixed[i + 1])));
        }
        samples += measured;
        mixed.Clear();
    }
}
