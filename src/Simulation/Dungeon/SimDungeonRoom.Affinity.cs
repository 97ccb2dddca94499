/*
 * Tests for, strips and swaps the affinity in an enemy identifier, where it is written with a
 * leading underscore, and turns a bare affinity word into its enum value.
 */
namespace Brask.Simulation.Dungeon;

// Enemy records come in one kind for each affinity, told apart by the end of their identifier.
public sealed partial class SimDungeonRoom
{
    private static readonly string[] affinitySuffixes = ["_fire", "_water", "_wind", "_evil", "_holy"];

    public static bool HasAffinityString(string id) =>
        Array.Exists(affinitySuffixes, suffix => id.Contains(suffix, StringComparison.Ordinal));

    public static string RemoveAffinityFromID(string id)
    {
        foreach (string suffix in affinitySuffixes)
            id = id.Replace(suffix, "", StringComparison.Ordinal);
        return id;
    }

    /// <summary>
    /// The old affinity is removed first, so "wolf_fire" given the affinity named "water" becomes
    /// "wolf_water" and not "wolf_fire_water".
    /// </summary>
    public static string ReplaceAffinityWithNew(string id, int affinity) =>
        $"{RemoveAffinityFromID(id)}_{SimMercenaryData.AffinityNames[affinity]}";

    /// <summary>
    /// Expects the lower-case word without its underscore; "_fire" or "Fire" gives ALL.
    /// </summary>
    public static SimMercenaryData.AffinityTypes GetAffinityFromString(string text) => text switch
    {
        "fire" => SimMercenaryData.AffinityTypes.FIRE,
        "water" => SimMercenaryData.AffinityTypes.WATER,
        "wind" => SimMercenaryData.AffinityTypes.WIND,
        "evil" => SimMercenaryData.AffinityTypes.EVIL,
        "holy" => SimMercenaryData.AffinityTypes.HOLY,
        _ => SimMercenaryData.AffinityTypes.ALL,
    };
}
