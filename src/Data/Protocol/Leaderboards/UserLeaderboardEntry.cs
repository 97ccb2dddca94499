/*
 * Holds one player's score, rank and names for the boards that list players, and picks a castle
 * name to show when the row has none.
 */
using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>A row of the coliseum, contest and siege leaderboards.</summary>
public sealed class UserLeaderboardEntry
{
    [JsonProperty("_id")] public string UserId { get; set; } = "";
    [JsonProperty("score")] public int Score { get; set; }
    [JsonProperty("rank")] public int Rank { get; set; }
    [JsonProperty("username")] public string UserName { get; set; } = "";
    [JsonProperty("guild_name")] public string GuildName { get; set; } = "";
    [JsonProperty("castleName")] public string CastleName { get; set; } = "";

    /// <summary>
    /// The row's own name wins; if it is null or empty, the default from the game data is used, and
    /// without game data the result is an empty text.
    /// </summary>
    public string GetCastleName() =>
        !string.IsNullOrEmpty(CastleName) ? CastleName : RecordContext.Current.Gamedata?.Constants.GetCastleNameDefault() ?? "";
}
