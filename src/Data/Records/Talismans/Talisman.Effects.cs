/*
 * Computes a talisman's battle effects by handing it to SimTalismanUtility together with a
 * provider over the current game data. A single talisman can be asked for its primary, secondary
 * or set effects, while the mercenary methods take one talisman or a whole list. Each call makes
 * its own provider from RecordContext.Current, so the results follow the game data that is loaded
 * at that moment.
 */
using Brask.Client.Gamedata;
using Brask.Simulation;

namespace Brask.Client.Model;

// What it does in battle, by the battle's own rules.
public sealed partial class Talisman
{
    public static List<SimTalismanUtility.TalismanPropertyEffectValue> GetTalismanPrimaryEffects(Talisman? talisman) =>
        SimTalismanUtility.GetPrimaryStatsEffects(CreateProvider(), talisman);

    public static List<SimTalismanUtility.TalismanPropertyEffectValue> GetTalismanSecondaryEffects(Talisman? talisman) =>
        SimTalismanUtility.GetSecondaryStatsEffects(CreateProvider(), talisman);

    public static List<SimTalismanUtility.TalismanPropertyEffectValue> GetTalismanSetEffects(Talisman? talisman) =>
        SimTalismanUtility.GetSetStatsEffects(CreateProvider(), talisman);

    /// <returns>The primary effects, then the secondary ones.</returns>
    public static List<SimTalismanUtility.TalismanPropertyEffectValue> GetTalismanEffects(Talisman? talisman) =>
        [.. GetTalismanPrimaryEffects(talisman), .. GetTalismanSecondaryEffects(talisman)];

    /// <summary>
    /// The spread builds a new collection of the type that the utility takes; the caller's list
    /// itself isn't passed on.
    /// </summary>
    public static List<SimPropertyEffectData> GetTalismanEffectsOnMercenary(List<Talisman> talismans) =>
        SimTalismanUtility.GetTalismanEffects(CreateProvider(), [.. talismans]);

    public static List<SimPropertyEffectData> GetTalismanEffectsOnMercenary(Talisman talisman) =>
        SimTalismanUtility.GetTalismanEffects(CreateProvider(), talisman);

    /// <summary>
    /// Gamedata may be null here; the provider then uses a new GamedataWrapper.
    /// </summary>
    private static SimSystemClientGameDataProvider CreateProvider() => new(RecordContext.Current.Gamedata);
}
