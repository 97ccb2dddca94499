using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Colours as the game data, the server and rich texts write them.</summary>
public static class ColorUtil
{
    /// <returns>RRGGBB.</returns>
    public static string Color32ToHex(Color32 color) => $"{color.R:X2}{color.G:X2}{color.B:X2}";

    /// <returns>#RRGGBBAA.</returns>
    public static string ColorToHex(Color color)
    {
        Color32 bytes = color;
        return $"#{Color32ToHex(bytes)}{bytes.A:X2}";
    }

    /// <param name="color">Three decimal digits each for red, green and blue, such as 255128000.</param>
    public static Color RGBIntToColor(int color) =>
        new(color / 1_000_000 / 255f, color / 1000 % 1000 / 255f, color % 1000 / 255f);

    /// <param name="hex">#RGB, #RGBA, #RRGGBB, #RRGGBBAA or the name of a colour in rich texts.</param>
    public static Color HexToEngineColor(string? hex, Color defaultColor)
    {
        if (string.IsNullOrEmpty(hex))
            return defaultColor;
        if (RichText.Colors.TryGetValue(hex.ToLowerInvariant(), out var named))
            return named;
        if (hex.Length is 4 or 5)
            hex = string.Concat(hex.Select((letter, i) => new string(letter, i == 0 ? 1 : 2)));
        return Color.TryParse(hex, out var color) ? color : defaultColor;
    }

    public static List<Color>? HexListToEngineColors(List<string>? hexes) =>
        hexes?.ConvertAll(static hex => HexToEngineColor(hex, Color.White));
}
