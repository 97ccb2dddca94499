using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client.Service;

public sealed class CompleteCampaignResponsePayload
{
    [JsonProperty("campaigns")] public List<Campaign> UpdatedCampaigns = [];
    public bool FirstTimeComplete;
}
