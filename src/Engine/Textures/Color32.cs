/*
 * Converts float colours to bytes by clamping and rounding, and fades or blends them in that form.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A vertex colour of four bytes, not premultiplied.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Color32(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Color32 White = new(255, 255, 255);

    public static implicit operator Color32(Color color) =>
        new(ToByte(color.R), ToByte(color.G), ToByte(color.B), ToByte(color.A));

    public Color32 Fade(float opacity) => new(R, G, B, ToByte(A / 255f * opacity));

    public static Color32 Lerp(Color32 from, Color32 to, float t) => new(
        Mix(from.R, to.R, t), Mix(from.G, to.G, t), Mix(from.B, to.B, t), Mix(from.A, to.A, t));

    /// <summary>
    /// Adding 0.5 makes the truncating cast round: halfway from 0 to 255 gives 128. Unlike in
    /// Color.Lerp, t isn't clamped, so callers must keep it within 0 to 1.
    /// </summary>
    private static byte Mix(byte from, byte to, float t) => (byte)(from + (to - from) * t + 0.5f);

    private static byte ToByte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
