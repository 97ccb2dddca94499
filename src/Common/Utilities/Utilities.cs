/*
 * Converts volume, pitch and colour values between the scales of a user and those of the engine or
 * a file, clamping the input first so that out-of-range values end at the nearest limit. The other
 * helpers compare floats, shuffle in place, count seconds and build hex text and hashes.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace Brask.Pellam;

/// <summary>Unit conversions for sound and colour, and other small helpers.</summary>
public static partial class Utilities
{
    private static readonly DateTime secondsStart = new(2011, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>From -80 for silence to 0.</summary>
    public static float VolumeScalarToDecibels(float gain) => 20 * MathF.Log10(Math.Clamp(gain, 0.0001f, 1));

    public static float VolumeDecibelsToScalar(float decibels) => MathF.Pow(10, Math.Clamp(decibels, -80, 0) / 20);

    /// <summary>
    /// Since 0.30103 is log10(2), the quotient counts octaves of 12 semitones each: a factor of 2
    /// gives 12, and the clamp limits the result to about -48 to 48.
    /// </summary>
    public static float PitchScalarToSemitones(float factor) =>
        MathF.Log10(Math.Clamp(factor, 0.0625f, 16)) / 0.30103f * 12;

    public static float PitchSemitonesToScalar(float semitones) => MathF.Pow(2, Math.Clamp(semitones, -48, 48) / 12);

    public static float ColorRGBAToScalar(int value) => Math.Clamp(value, 0, 255) / 255f;

    /// <summary>
    /// The result isn't rounded: 0.5 gives 127.5.
    /// </summary>
    public static float ColorScalarToRGBA(float value) => Math.Clamp(value, 0, 1) * 255;

    /// <summary>Exact on purpose: a tolerance would stop faders and timers early.</summary>
    public static bool AreFloatsEqual(float a, float b) => MathF.Abs(a - b) <= float.Epsilon;

    /// <summary>
    /// Shuffles the list's own storage through a span, without a copy.
    /// </summary>
    public static void Shuffle<T>(List<T> list) => Random.Shared.Shuffle(CollectionsMarshal.AsSpan(list));

    public static void Shuffle<T>(T[] array) => Random.Shared.Shuffle(array);

    /// <summary>Seconds since the start of 2011, UTC.</summary>
    public static int GetSeconds() => (int)Math.Round((DateTime.UtcNow - secondsStart).TotalSeconds);

    public static string ByteToString(byte[] buff) => Convert.ToHexString(buff);

    /// <summary>
    /// Returns 32 uppercase hex digits.
    /// </summary>
    public static string HMACMD5(string key, string message) => ByteToString(
        System.Security.Cryptography.HMACMD5.HashData(Encoding.ASCII.GetBytes(key), Encoding.ASCII.GetBytes(message)));
}
