/*
 * Wraps the season info sent as "pvp_info_result", null when missing.
 */
using Newtonsoft.Json;

namespace Brask.Client;

public sealed class GetPVPSeasonInfoResponse
{
    [JsonProperty("pvp_info_result")] public PVPSeasonInfo? SeasonInfo { get; set; }
}
