/*
 * Holds a colour as four floats and converts it to and from hex text. Parse wraps TryParse and
 * throws where that returns false, while ToString goes through Color32 and so has only byte
 * precision. The constructor and the multiplication don't clamp, so channels can leave 0 to 1
 * until that conversion.
 */
using System.Globalization;

namespace Engine;

/// <summary>An RGBA colour with channels from 0 to 1. The engine does no gamma conversion.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    /// <summary>The perceived brightness, from 0 to 1.</summary>
    public float Brightness => R * 0.2126f + G * 0.7152f + B * 0.0722f;

    public Color WithAlpha(float alpha) => new(R, G, B, alpha);

    /// <summary>Interpolates linearly, clamping <paramref name="t"/> to 0..1.</summary>
    public static Color Lerp(Color from, Color to, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return new(
            from.R + (to.R - from.R) * t, from.G + (to.G - from.G) * t,
            from.B + (to.B - from.B) * t, from.A + (to.A - from.A) * t);
    }

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>Reads <c>#RRGGBB</c> or <c>#RRGGBBAA</c>.</summary>
    public static Color Parse(ReadOnlySpan<char> text) =>
        TryParse(text, out var color)
            ? color
            : throw new FormatException($"'{text}' is not a colour: write #RRGGBB or #RRGGBBAA");

    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        // The length check leaves six or eight digits, which always fit in 32 bits. On failure the
        // result stays white.
        if (text.Length is not (7 or 9) || text[0] != '#'
            || !uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint bits))
            return false;
        // Six digits get an opaque alpha as the lowest byte: #FF8000 becomes 0xFF8000FF, which
        // gives R 1, G 128/255, B 0 and A 1.
        if (text.Length == 7)
            bits = bits << 8 | 0xFF;
        color = new((bits >> 24) / 255f, (bits >> 16 & 0xFF) / 255f, (bits >> 8 & 0xFF) / 255f, (bits & 0xFF) / 255f);
        return true;
    }

    public override string ToString()
    {
        // The conversion clamps and rounds each channel, so 0.5 is written as 80.
        Color32 c = this;
        return c.A == 255 ? $"#{c.R:X2}{c.G:X2}{c.B:X2}" : $"#{c.R:X2}{c.G:X2}{c.B:X2}{c.A:X2}";
    }
}
