/*
 * Builds a background path for each affinity once, on first use, so that FIRE gives a name ending
 * in "card_background_fire".
 */
using static Brask.Simulation.SimMercenaryData;

namespace Brask.Sarvik.UI;

/// <summary>The grounds on which hero cards show their heroes.</summary>
public static class CardBackgrounds
{
    private static readonly Dictionary<AffinityTypes, string> paths = Enum.GetValues<AffinityTypes>()
        .ToDictionary(affinity => affinity, affinity => $"{Const.CARD_BACKGROUND_ICONS_DIR}card_background_{affinity.ToString().ToLowerInvariant()}");

    /// <summary>
    /// A value that the enum doesn't define gets the default background.
    /// </summary>
    public static string GetPath(AffinityTypes affinity) => paths.GetValueOrDefault(affinity, Const.CHARACTER_CARD_DEFAULT_BACKGROUND_ICON);
}
