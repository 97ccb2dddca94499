using System.Globalization;

namespace Brask.Simulation;

public static class SimGameDataConstants
{
    /// <summary>A constant as an integer, or the fallback when it is missing or none.</summary>
    public static int GetConstant(this ISimGameDataProvider provider, string id, int fallback) =>
        int.TryParse(provider.GetConstant(id), NumberStyles.Integer, CultureInfo.InvariantCulture, out int value)
            ? value
            : fallback;
}
