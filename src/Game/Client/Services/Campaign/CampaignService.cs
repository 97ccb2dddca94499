/*
 * Loads the campaigns by a POST whose body is an empty object, not null.
 */
namespace Brask.Client.Service;

public sealed class CampaignService : BaseService
{
    public Task<GetCampaignsResponse?> GetCampaignsAsync() => DefaultPostHelper<GetCampaignsResponse>("/campaign/getCampaigns", new { });
}
