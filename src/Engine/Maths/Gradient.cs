/*
 * Looks up a colour by time among sorted keys. Parse splits text at spaces, ParseKey turns each
 * part into a key, and the constructor checks the order and keeps its own copy. At searches those
 * keys and blends the two around the time.
 */
using System.Globalization;

namespace Engine;

/// <summary>An immutable colour gradient, linear between keys and clamped at both ends.</summary>
public sealed class Gradient
{
    private readonly (float Time, Color Color)[] keys;

    /// <param name="keys">Sorted by time.</param>
    public Gradient(params ReadOnlySpan<(float Time, Color Color)> keys)
    {
        if (keys.IsEmpty)
            throw new ArgumentException("A gradient needs at least one key");
        for (int i = 1; i < keys.Length; i++)
            if (keys[i].Time < keys[i - 1].Time)
                throw new ArgumentException($"The key at {keys[i].Time} comes after the one at {keys[i - 1].Time}");
        this.keys = keys.ToArray();
    }

    public ReadOnlySpan<(float Time, Color Color)> Keys => keys;

    /// <summary>Reads "0:#FFFFFF 1:amber": colours as templates write them.</summary>
    public static Gradient Parse(string text)
    {
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        try
        {
            // Empty text yields no keys, so the constructor's ArgumentException becomes a
            // FormatException below.
            return new Gradient([.. parts.Select(part => ParseKey(part, text))]);
        }
        catch (ArgumentException e)
        {
            throw new FormatException($"'{text}' is not a valid gradient: {e.Message}");
        }
    }

    public Color At(float time)
    {
        int next = 0;
        // Counts the keys at or before the time, so of several keys at one time the last applies.
        while (next < keys.Length && keys[next].Time <= time)
            next++;
        if (next == 0)
            return keys[0].Color;
        if (next == keys.Length)
            return keys[^1].Color;
        var (from, to) = (keys[next - 1], keys[next]);
        // The later key lies strictly after the time, so the divisor is above zero. Between keys
        // at 0.5 and 1, time 0.75 gives 0.5.
        return Color.Lerp(from.Color, to.Color, (time - from.Time) / (to.Time - from.Time));
    }

    private static (float Time, Color Color) ParseKey(string part, string text)
    {
        int colon = part.IndexOf(':');
        if (colon > 0
            && float.TryParse(part.AsSpan(0, colon), NumberStyles.Float, CultureInfo.InvariantCulture, out float time))
            return (time, Palette.Read(part[(colon + 1)..]));
        throw new FormatException($"'{text}' is not a valid gradient: '{part}' isn't time:colour");
    }
}
