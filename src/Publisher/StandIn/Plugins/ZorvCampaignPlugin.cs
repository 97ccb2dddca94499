namespace ZorvSDK.StandIn;

/// <summary>No campaign is running.</summary>
internal sealed class ZorvCampaignPlugin : StandInPlugin
{
    public ZorvCampaignPlugin()
    {
        Ignore("setOnWebViewEventListener");
        Answer("showWebTypeCampaignOrGetNativeTypeCampaignData", call => Describe(call.Param("placement")));
        Answer("prefetchCampaigns", call => new { placement_infos = call.Param("placements").Select(Describe) });
    }

    private static object Describe(object placement) => new { placement, display = "", campaigns = Array.Empty<object>() };
}
