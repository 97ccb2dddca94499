using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>A season of the arena. Its times are Unix timestamps in seconds.</summary>
public sealed record PVPSeasonInfo
{
    [JsonProperty("currentSeason")] public int CurrentSeason { get; init; }
    [JsonProperty("start_time")] public long StartTime { get; init; }
    [JsonProperty("end_time")] public long EndTime { get; init; }
    [JsonProperty("user_rank")] public int UserRank { get; init; }
    [JsonProperty("guild_rank")] public int GuildRank { get; init; }
}
