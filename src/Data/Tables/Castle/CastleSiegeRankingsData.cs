/*
 * Holds a siege league's entry conditions and season rewards. GetLeagueForScores takes the last
 * row that fits, so the rows must run from the lowest league to the highest.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A league of the sieges.</summary>
public sealed record CastleSiegeRankingsData
{
    /// <summary>
    /// Filled from "rank"; the "id" of the JSON goes to LeagueId.
    /// </summary>
    [JsonProperty("rank")] public string ID { get; init; } = "";
    [JsonProperty("id")] public string LeagueId { get; init; } = "";
    [JsonProperty("name")] public string Name { get; init; } = "";
    [JsonProperty("icon")] public string Icon { get; init; } = "";
    /// <summary>
    /// Inclusive: an influence of 500 meets a requirement of 500.
    /// </summary>
    [JsonProperty("score_req")] public int InfluenceRequired { get; init; }

    /// <summary>The worst rank that still qualifies; 0 for any.</summary>
    [JsonProperty("limit")] public int RankLimit { get; init; }

    [JsonProperty("type")] public string RankType { get; init; } = "";
    [JsonProperty("season_r")] public List<GamedataKeyValueStringInteger> SeasonRewards { get; init; } = [];
}
