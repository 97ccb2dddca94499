using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A peak limiter that prevents clipping. It runs on the audio thread for each mixed buffer, so it can look ahead within
/// that buffer.
/// </summary>
internal static unsafe class Limiter
{
    private const float CEILING = 0.95f;

    // The gain recovers within half a second.
    private const float RELEASE_PER_SAMPLE = 1 / 24000f;

    private static float gain = 1;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    public static void Apply(void* buffer, uint frames)
    {
        var stereo = new Span<float>(buffer, (int)frames * 2);
        float peak = 0;
        int start = stereo.Length;
        for (int i = 0; i < stereo.Length; i++)
        {
            float height = MathF.Abs(stereo[i]);
            peak = MathF.Max(peak, height);
            if (height > CEILING && i < start)
                start = i;
        }
        float target = peak > CEILING ? CEILING / peak : 1;
        if (gain == 1 && target == 1)
            return;
        // Reach the target gain by the first peak.
        float down = (gain - target) / (start / 2 + 1);
        for (int i = 0; i < stereo.Length; i += 2)
        {
            gain = gain > target ? MathF.Max(target, gain - down) : MathF.Min(target, gain + RELEASE_PER_SAMPLE);
            stereo[i] *= gain;
            stereo[i + 1] *= gain;
        }
    }
}
