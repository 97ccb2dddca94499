/*
 * Answers a claimed tournament reward with the tournament and the drops, either of which is null
 * when absent.
 */
using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client.Service;

public sealed class TournamentClaimRewardResponse
{
    [JsonProperty("tournament")] public Tournament? Tournament { get; set; }
    [JsonProperty("drops")] public ProductDropWrapper? DropWrapper { get; set; }
}
