/*
 * The hue circle is cut into six sectors. HSVtoRGB uses the sector to decide which channel gets
 * which value, and RGBtoHSV finds the hue from the largest channel.
 */
namespace Brask;

/// <summary>Converts between RGB and HSV. All values lie between 0 and 1.</summary>
public static class ColorConversion
{
    public static void HSVtoRGB(float h, float s, float v, out float r, out float g, out float b)
    {
        // A hue of 0.5 gives sector 3 and f = 0; with s = v = 1 the result is (0, 1, 1).
        int sector = (int)MathF.Floor(h * 6);
        float f = h * 6 - sector;
        float p = v * (1 - s), q = v * (1 - s * f), t = v * (1 - s * (1 - f));
        (r, g, b) = sector switch
        {
            0 => (v, t, p),
            1 => (q, v, p),
            2 => (p, v, t),
            3 => (p, q, v),
            4 => (t, p, v),
            _ => (v, p, q),
        };
    }

    public static void RGBtoHSV(float r, float g, float b, out float h, out float s, out float v)
    {
        v = MathF.Max(r, MathF.Max(g, b));
        float range = v - MathF.Min(r, MathF.Min(g, b));
        (h, s) = (0, 0);
        // Greys and black leave here with hue and saturation 0, which also avoids dividing by zero
        // below.
        if (range == 0)
            return;
        s = range / v;
        h = (v == r ? (g - b) / range : v == g ? 2 + (b - r) / range : 4 + (r - g) / range) / 6;
        // Red with more blue than green comes out negative: (1, 0, 0.5) gives -0.083, which
        // becomes 0.917.
        if (h < 0)
            h += 1;
    }
}
