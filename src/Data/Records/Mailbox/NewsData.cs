/*
 * Holds one news entry as read from JSON, for both NewsFeed and GetGiftsAndNewsResponse; texts
 * that the JSON omits stay empty.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A piece of news.</summary>
public sealed class NewsData
{
    [JsonProperty("_id")] public string _id { get; set; } = "";
    [JsonProperty("name")] public string Name { get; set; } = "";
    [JsonProperty("type")] public string NewsType { get; set; } = "";
    [JsonProperty("category")] public string Category { get; set; } = "";
    [JsonProperty("title")] public string Title { get; set; } = "";
    [JsonProperty("desc")] public string Description { get; set; } = "";
    [JsonProperty("msg")] public string Message { get; set; } = "";
    [JsonProperty("img")] public string Image { get; set; } = "";
    [JsonProperty("icon")] public string Icon { get; set; } = "";
    [JsonProperty("timestamp")] public long Timestamp { get; set; }
    [JsonProperty("widget_style")] public string WidgetStyle { get; set; } = "";
    [JsonProperty("label")] public string Label { get; set; } = "";
    /// <summary>
    /// The matching PinPriority is in the payload, so a pinned entry without a payload has none.
    /// </summary>
    [JsonProperty("is_pinned")] public bool IsPinned { get; set; }
    /// <summary>
    /// Null if the JSON has none; check it before reading buttons, layout or cooldown.
    /// </summary>
    [JsonProperty("payload")] public NewsDataPayload? Payload { get; set; }
}
