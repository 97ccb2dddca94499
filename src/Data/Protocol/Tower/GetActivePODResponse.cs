/*
 * Bundles the pit of despair, the player's own record of it and a stat, each null when missing.
 */
using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client.Service;

public sealed class GetActivePODResponse
{
    [JsonProperty("pod")] public PitOfDespair? PitOfDespair { get; set; }
    [JsonProperty("userPod")] public UserPitOfDespair? UserPitOfDespair { get; set; }
    public ActivePodStat? ActivePodStat { get; set; }
}
