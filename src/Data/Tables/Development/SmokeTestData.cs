/*
 * Describes a test battle as one flat row: a dungeon and four heroes spread over numbered columns.
 * The number ties a hero's columns together, so Merc2 goes with Evo2 and Level2.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A test battle of the developers' tools.</summary>
public sealed record SmokeTestData
{
    [JsonProperty("id")] public int ID { get; init; }
    [JsonProperty("dng")] public string DungeonName { get; init; } = "";
    /// <summary>
    /// When the JSON has no column for a hero, the name stays empty and the evolution and level
    /// stay 0.
    /// </summary>
    [JsonProperty("merc1")] public string Merc1 { get; init; } = "";
    [JsonProperty("merc2")] public string Merc2 { get; init; } = "";
    [JsonProperty("merc3")] public string Merc3 { get; init; } = "";
    [JsonProperty("merc4")] public string Merc4 { get; init; } = "";
    [JsonProperty("evo1")] public int Evo1 { get; init; }
    [JsonProperty("evo2")] public int Evo2 { get; init; }
    [JsonProperty("evo3")] public int Evo3 { get; init; }
    [JsonProperty("evo4")] public int Evo4 { get; init; }
    [JsonProperty("lvl1")] public int Level1 { get; init; }
    [JsonProperty("lvl2")] public int Level2 { get; init; }
    [JsonProperty("lvl3")] public int Level3 { get; init; }
    [JsonProperty("lvl4")] public int Level4 { get; init; }
    [JsonProperty("fte")] public bool FTE { get; init; }
}
