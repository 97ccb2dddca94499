using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A tower of floors.</summary>
public sealed record PitOfDespairData
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("loc_name")] public string LocName { get; init; } = "";
    [JsonProperty("loc_desc")] public string LocDescription { get; init; } = "";
    [JsonProperty("s")] public string LevelsSheet { get; init; } = "";
    [JsonProperty("ch_ref")] public string Chapter { get; init; } = "";

    /// <summary>From one checkpoint to the next, in floors.</summary>
    [JsonProperty("cp")] public int Checkpoints { get; init; }

    /// <summary>The hours available from entering the first floor.</summary>
    [JsonProperty("r_d")] public int RunDuration { get; init; }

    [JsonProperty("e_c")] public List<GamedataKeyValueStringInteger> EntryCost { get; init; } = [];
}
