using Brask.Pellam;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A message of the clan's feed.</summary>
public sealed class GuildFeedItem
{
    [JsonProperty("_id")] public string Id { get; set; } = "";

    [JsonProperty("_t"), JsonConverter(typeof(MillisecondEpochConverter))] public DateTime Timestamp { get; set; }

    /// <summary>A request is open until then.</summary>
    [JsonProperty("_exp"), JsonConverter(typeof(SecondEpochConverter))] public DateTime ExpiresAt { get; set; }

    /// <summary>The member who sent it.</summary>
    public string From { get; set; } = "";

    [JsonConverter(typeof(GuildMessagePayloadConverter))] public GuildFeedItemPayload? Payload { get; set; }

    public string MessageId { get; set; } = "";
}
