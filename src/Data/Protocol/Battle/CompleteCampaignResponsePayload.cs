/*
 * Adds campaigns and a first-completion flag to a battle's completion answer; absent keys leave an
 * empty list and false.
 */
using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client.Service;

public sealed class CompleteCampaignResponsePayload : CompleteBattleResponsePayload
{
    /// <summary>Those that the battle changed or opened.</summary>
    [JsonProperty("campaigns")] public List<Campaign> UpdatedCampaigns { get; set; } = [];

    [JsonProperty("firstTimeCompleted")] public bool FirstTimeComplete { get; set; }
}
