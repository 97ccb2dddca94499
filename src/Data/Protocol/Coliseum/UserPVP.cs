/*
 * Maps abbreviated JSON keys to a player's records: "l_s" stands for the last season, "b_s" for
 * the best and "c_s_h" for the current season's highest. A value that the answer lacks reads 0,
 * just like a real 0.
 */
using Newtonsoft.Json;

namespace Brask.Client.Service;

/// <summary>A player's trophies and ranks in battles against other players.</summary>
public sealed class UserPVP
{
    [JsonProperty("h_trophies")] public int HighestTrophies { get; set; }
    [JsonProperty("t_wins")] public int TotalWins { get; set; }
    [JsonProperty("l_s_trophies")] public int LastSeasonTrophies { get; set; }
    [JsonProperty("l_s_rank")] public int LastSeasonRank { get; set; }
    [JsonProperty("b_s_trophies")] public int BestSeasonTrophies { get; set; }
    [JsonProperty("b_s_rank")] public int BestSeasonRank { get; set; }
    [JsonProperty("c_s_h_trophies")] public int CurrentSeasonHighestTrophies { get; set; }
}
