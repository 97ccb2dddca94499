/*
 * Wraps a list of news, empty if the JSON omits it.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

public sealed class NewsFeed
{
    [JsonProperty("news")] public List<NewsData> News { get; set; } = [];
}
