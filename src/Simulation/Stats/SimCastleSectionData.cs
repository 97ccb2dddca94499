/*
 * Describes one section of a castle and picks the dungeon to play there by its lookup method.
 */
namespace Brask.Simulation;

public sealed record SimCastleSectionData
{
    [JsonProperty("dn")] public List<string> DungeonIDs { get; init; } = [];

    /// <summary>"previous", "random" or anything else for the first dungeon.</summary>
    [JsonProperty("dm")] public string DungeonLookupMethod { get; init; } = "";

    [JsonProperty("order")] public int Order { get; init; }
    [JsonProperty("perks")] public List<string> BattlePerks { get; init; } = [];

    /// <summary>
    /// With "previous", order 1 gives the second dungeon, and an order outside the list falls
    /// through to the first. DungeonIDs must not be empty, since that fallback reads its first
    /// entry.
    /// </summary>
    public string GetDungeonId(int order, IPseudoRandomable random) => DungeonLookupMethod switch
    {
        "previous" when order >= 0 && order < DungeonIDs.Count => DungeonIDs[order],
        "random" => DungeonIDs[random.Next(DungeonIDs.Count)],
        _ => DungeonIDs[0],
    };
}
