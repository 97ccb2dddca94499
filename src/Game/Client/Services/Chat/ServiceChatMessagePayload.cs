/*
 * Carries the numbers and ids that travel with a chat message as one flat JSON object, which
 * Newtonsoft maps by the short keys in the attributes. A key absent from the JSON leaves an int at
 * 0 and a string at null, so a reader can't tell a missing count from a real zero.
 */
using Newtonsoft.Json;

namespace Brask.Client.Service;

public sealed class ServiceChatMessagePayload
{
    [JsonProperty("u_don")] public int UserDonations { get; set; }

    [JsonProperty("u_lvl")] public int UserLevel { get; set; }

    [JsonProperty("u_tro")] public int UserTrophies { get; set; }

    [JsonProperty("d_max")] public int DonationMax { get; set; }

    [JsonProperty("i_id")] public string? ItemId { get; set; }

    [JsonProperty("total_i")] public int TotalItemCount { get; set; }

    [JsonProperty("target_id")] public string? TargetId { get; set; }

    [JsonProperty("xp")] public int XP { get; set; }

    [JsonProperty("level")] public int Level { get; set; }

    [JsonProperty("replay_views")] public int ReplayViews { get; set; }

    [JsonProperty("approver_nickname")] public string? ApproverNickname { get; set; }

    [JsonProperty("level_id")] public string? LevelId { get; set; }

    [JsonProperty("friendly_accept_ts")] public long FriendlyAcceptTimestamp { get; set; }
}
