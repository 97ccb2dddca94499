using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Tests.Audio;

/// <summary>Measures what the sound device is given, and keeps it from being heard.</summary>
internal static unsafe class MixedSound
{
    private static double left, right;
    private static float peak;
    private static long samples;

    /// <summary>The highest since <see cref="Hear"/> began: beyond 1 it would crackle.</summary>
    public static float Peak => peak;

    /// <summary>How loud it is while the time passes: the root of the mean square of each side.</summary>
    public static (double Left, double Right) Hear(double seconds, Action eachFrame)
    {
        (left, right, peak, samples) = (0, 0, 0, 0);
        Raylib.AttachAudioMixedProcessor(&Measure);
        for (var watch = Stopwatch.StartNew(); watch.Elapsed.TotalSeconds < seconds; Thread.Sleep(5))
            eachFrame();
        Raylib.DetachAudioMixedProcessor(&Measure);
        return (Math.Sqrt(left / samples), Math.Sqrt(right / samples));
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Measure(void* buffer, uint frames)
    {
        var mixed = new Span<float>(buffer, (int)frames * 2);
        for (int i = 0; i < mixed.Length; i += 2)
        {
            left += mixed[i] * mixed[i];
            right += mixed[i + 1] * mixed[i + 1];
            peak = MathF.Max(peak, MathF.Max(MathF.Abs(mixed[i]), MathF.Abs(mixed[i + 1])));
        }
        samples += frames;
        mixed.Clear();
    }
}
