/*
 * Fetches campaigns by placement, keeps them in memory and later answers from that store without a
 * request. PrefetchCampaigns must have been answered before
 * ShowWebTypeCampaignOrGetNativeTypeCampaignData can find a placement; until then it replies with
 * an error.
 */
using ZorvSDK.Base;

namespace ZorvSDK.Core;

/// <summary>Fetches campaigns ahead of time and shows what it fetched. Only the device SDK has web pages.</summary>
public sealed class RenewCampaign
{
    /// <summary>
    /// Keyed by the placement name in the answer. A later fetch replaces an entry, and nothing here
    /// removes one.
    /// </summary>
    private readonly Dictionary<string, PlacementInfo> prefetchedCampaigns = [];

    public void PrefetchCampaigns(List<string>? placements, ZorvCallback? callback)
    {
        var parameters = new OrderedDictionary<string, object?> { ["did"] = ZorvMobileSdk.Instance.GetDeviceId() };
        // With a null or empty list "place" is left out of the request; the names "a" and "b" go
        // out as "a,b".
        if (placements is { Count: > 0 })
            parameters["place"] = string.Join(',', placements);
        ZorvHttp.Instance.GET(
            $"/campaigns/v1.0/{SdkData.Instance.AppId}/placements", JWTHeader.Create(AccessTokenType.Unknown), parameters,
            ZorvHttp.ReplyTo<ReplyPrefetchCampaigns>(reply =>
            {
                // A reply without this data gives an empty loop, so the store keeps its older
                // entries and the caller still gets the reply.
                foreach (var info in (reply.Data as ReplyPrefetchCampaigns)?.PlacementInfos ?? [])
                {
                    // Sorted in the reply's own record, so the caller sees the same order as the
                    // store.
                    info.Campaigns = [.. info.Campaigns.OrderBy(campaign => campaign.Order)];
                    prefetchedCampaigns[info.Placement] = info;
                }
                // Called after the store is filled, so the callback can show a campaign right
                // away.
                callback?.Invoke(reply);
            }), UriType.API);
    }

    /// <summary>Gives the campaigns that were fetched for the placement.</summary>
    public void ShowWebTypeCampaignOrGetNativeTypeCampaignData(string placement, ZorvCallback? callback) =>
        callback?.Invoke(prefetchedCampaigns.TryGetValue(placement, out var info)
            ? Reply.Build(new ReplyShowWebTypeCampaignOrGetNativeTypeCampaignData
            {
                Placement = info.Placement,
                Display = info.Display,
                Campaigns = info.Campaigns,
            })
            : Reply.Build(Error.Build(ErrorDomain.SHOW_CAMPAIGNS, ErrorCode.ERR_INVALID_PARAMETER, $"No campaigns were fetched for '{placement}'")));

    public void ShowWebTypeCampaign(string placement, ZorvCallback? callback) => callback?.Invoke(Utils.GetErrorReplyForAndroidDevice());
}
