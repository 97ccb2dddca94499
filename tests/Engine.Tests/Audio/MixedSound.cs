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
    private static long samples, silent, wanted;

    /// <summary>The highest since <see cref="Hear"/> began: beyond 1 it would crackle.</summary>
    public static float Peak => peak;

    // Silence before the first tone counts only if nothing else comes.
    private static bool IsDone => Volatile.Read(ref samples) >= wanted || (samples == 0 && Volatile.Read(ref silent) >= wanted);

    /// <summary>
    /// How loud so much sound is, from its first tone on and however long it takes to play: the root of the mean square of each side.
    /// </summary>
    public static (double Left, double Right) Hear(double seconds, Action eachFrame)
    {
        (left, right, peak, samples, silent, wanted) = (0, 0, 0, 0, 0, (long)(seconds * SAMPLES_PER_SECOND));
        Raylib.AttachAudioMixedProcessor(&Measure);
        for (var watch = Stopwatch.StartNew(); !IsDone && watch.Elapsed < patience; Thread.Sleep(5))
            eachFrame();
        Raylib.DetachAudioMixedProcessor(&Measure);
        return samples == 0 ? (0, 0) : (Math.Sqrt(left / samples), Math.Sqrt(right / samples));
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Measure(void* buffer, uint frames)
    {
        var mixed = new Span<float>(buffer, (int)frames * 2);
        var heard = mixed;
        if (samples == 0)
        {
            int start = mixed.IndexOfAnyExcept(0f);
            heard = start < 0 ? [] : mixed[(start & ~1)..];
            silent += (mixed.Length - heard.Length) / 2;
        }
        int measured = (int)Math.Min(heard.Length / 2, wanted - samples);
        for (int i = 0; i < measured * 2; i += 2)
        {
            left += heard[i] * heard[i];
            right += heard[i + 1] * heard[i + 1];
            peak = MathF.Max(peak, MathF.Max(MathF.Abs(heard[i]), MathF.Abs(heard[i + 1])));
        }
        samples += measured;
        mixed.Clear();
    }
}
