/*
 * Carries gifts, news and the season in one answer; absent lists stay empty, an absent season
 * null.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

public sealed class GetGiftsAndNewsResponse
{
    [JsonProperty("gifts")] public List<Gift> Gifts { get; set; } = [];
    [JsonProperty("news")] public List<NewsData> NewsData { get; set; } = [];
    [JsonProperty("pvp_info_result")] public PVPSeasonInfo? SeasonInfo { get; set; }
}
