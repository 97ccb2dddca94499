/*
 * Describes one coliseum: what entry and rerolls cost, how points scale, how many opponents and
 * mercenaries it has, and which texts and images present it. Who may enter and who earns extra is
 * kept in ColiseumRestriction and ColiseumBonus.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record ColiseumData
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("entry_cost")] public List<GamedataKeyValueStringInteger> EntryCost { get; init; } = [];
    [JsonProperty("min_p")] public int MinPoints { get; init; }
    /// <summary>
    /// A list of pairs, unlike the single float under the same key in ColiseumStreakModifier.
    /// </summary>
    [JsonProperty("pt_mult")] public List<GamedataKeyValueStringInteger> PointMultiplier { get; init; } = [];
    /// <summary>
    /// An absent key reads as 0 and not as a neutral 1; LowMightMultiplier behaves alike.
    /// </summary>
    [JsonProperty("high_mgt_mult")] public float HighMightMultiplier { get; init; }
    [JsonProperty("low_mgt_mult")] public float LowMightMultiplier { get; init; }
    [JsonProperty("loc_id")] public string LocName { get; init; } = "";
    [JsonProperty("loc_desc")] public string LocDescription { get; init; } = "";
    [JsonProperty("img_path")] public string ImagePath { get; init; } = "";
    [JsonProperty("stream_image")] public string StreamImagePath { get; init; } = "";
    [JsonProperty("n_opp")] public int OpponentNumber { get; init; }
    [JsonProperty("max_mercs")] public int MaxMercs { get; init; }
    [JsonProperty("reroll")] public List<GamedataKeyValueStringInteger> RerollCost { get; init; } = [];
    [JsonProperty("level_list")] public List<string> LevelList { get; init; } = [];
}
