/*
 * Adds the campaign to the common start data; it is null when the answer lacks it.
 */
using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client.Service;

public sealed class StartCampaignResponsePayload : StartBattleResponsePayload
{
    [JsonProperty("campaign")] public Campaign? UpdatedCampaign;
}
