using System.Globalization;

namespace Brask.Client.Gamedata;

/// <summary>Reads the numbers that the game data holds as text. "." is the decimal point on every device.</summary>
internal static class GamedataNumbers
{
    public static bool TryParse(string? text, out int value) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);

    public static bool TryParse(string? text, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);

    public static bool TryParse(string? text, out double value) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);

    /// <returns>0 for a text that is no integer.</returns>
    public static int ParseInt(string? text) => TryParse(text, out int value) ? value : 0;

    /// <returns>0 for a text that is no number.</returns>
    public static float ParseFloat(string? text) => TryParse(text, out float value) ? value : 0;
}
