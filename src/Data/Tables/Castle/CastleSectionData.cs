using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A room of the castle.</summary>
public sealed record CastleSectionData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("phase")] public string Phase { get; init; } = "";

    /// <summary>The room's place within its phase.</summary>
    [JsonProperty("order")] public int Order { get; init; }

    [JsonProperty("previous_phase")] public string PreviousPhase { get; init; } = "";

    /// <summary>"previous", "random", or anything else for the first dungeon.</summary>
    [JsonProperty("dm")] public string DungeonLookupMethod { get; init; } = "";

    [JsonProperty("dn")] public List<string> DungeonIDs { get; init; } = [];
    [JsonProperty("cn")] public List<string> Connections { get; init; } = [];
    [JsonProperty("lr")] public int LevelRequirement { get; init; }
    [JsonProperty("mgt")] public int BaseMight { get; init; }

    /// <summary>"INDOOR" or "OUTDOOR".</summary>
    [JsonProperty("location")] public string Location { get; init; } = "";

    [JsonProperty("icon")] public string Icon { get; init; } = "";
    [JsonProperty("locname")] public string LocName { get; init; } = "";
    [JsonProperty("locdesc")] public string LocDescription { get; init; } = "";
    [JsonProperty("w_items")] public List<GamedataKeyValueStringInteger> ItemDrops { get; init; } = [];
    [JsonProperty("perks")] public List<string> BattlePerks { get; init; } = [];
    [JsonProperty("affinities")] public List<string> AvailableAffinities { get; init; } = [];
    [JsonProperty("default_affinity")] public string DefaultAffinity { get; init; } = "";

    /// <summary>The room that the besieger comes from, and the text for this room's objective.</summary>
    [JsonProperty("obj")] public List<GamedataKeyValueStringString> Objectives { get; init; } = [];

    /// <summary>For the developers' tools; a battle draws its dungeon from its own random numbers.</summary>
    public string GetDungeonID(int order) => DungeonLookupMethod switch
    {
        _ when DungeonIDs.Count == 0 => "",
        "previous" when order >= 0 && order < DungeonIDs.Count => DungeonIDs[order],
        "random" => DungeonIDs[Random.Shared.Next(DungeonIDs.Count)],
        _ => DungeonIDs[0],
    };

    /// <returns>The text id; empty when the room has no objective for besiegers from there.</returns>
    public string GetObjectiveForRoom(string previousRoom) =>
        Objectives.Find(objective => objective.Key == previousRoom)?.Value ?? "";
}
