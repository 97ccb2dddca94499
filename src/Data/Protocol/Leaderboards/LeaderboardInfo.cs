/*
 * Holds what ranking rows of players and clans share, and derives two flags from raw status
 * numbers. As a Response, a row prints itself as indented JSON.
 */
using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>A ranked player or clan.</summary>
public abstract class LeaderboardInfo : Response
{
    [JsonProperty("id")] public string Id { get; set; } = "";
    [JsonProperty("rank")] public int Position { get; set; }
    [JsonProperty("trophies")] public long Trophies { get; set; }
    [JsonProperty("level")] public int Level { get; set; }
    [JsonProperty("ref_id")] public string RefId { get; set; } = "";
    public int PositionChange { get; set; }
    [JsonProperty("online_status")] public int _onlineStatus { get; set; }
    [JsonProperty("match_status")] public int _matchStatus { get; set; }

    /// <summary>
    /// A status above 0 counts as online. The flag is left out of the JSON, so logs show only the
    /// raw number.
    /// </summary>
    [JsonIgnore] public bool IsOnline => _onlineStatus > 0;
    [JsonIgnore] public bool IsInMatch => _matchStatus > 0;
}
