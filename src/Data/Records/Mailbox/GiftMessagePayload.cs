using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>What a gift was given for.</summary>
public sealed class GiftMessagePayload
{
    [JsonProperty("user_rank")] public int UserRank { get; set; }
    [JsonProperty("guild_rank")] public int GuildRank { get; set; }
    [JsonProperty("season")] public string Season { get; set; } = "";
    [JsonProperty("product_id")] public string ProductId { get; set; } = "";

    /// <summary>The arguments for the message's placeholders. The server may send null for one.</summary>
    [JsonProperty("msg_args")] public List<string?> MsgArgs { get; set; } = [];

    [JsonProperty("milestone")] public int Milestone { get; set; }
    [JsonProperty("event_id")] public string EventId { get; set; } = "";
}
