using Engine;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>Promotions for places in the game. The device shows those that are web pages; the game draws the native ones.</summary>
public sealed class ZorvCampaign : SdkSingleton<ZorvCampaign>
{
    /// <summary>Raised for each event of a campaign's web page.</summary>
    public static event ZorvWebViewEventHandler? OnWebViewEvent;

    public void ShowWebTypeCampaignOrGetNativeTypeCampaignData(string placement, ZorvCallback? callback)
    {
        var request = Request<ReplyShowWebTypeCampaignOrGetNativeTypeCampaignData>(ErrorDomain.SHOW_CAMPAIGNS, callback);
        request.Param(placement).NotEmptyString();
        Execute(request, () =>
        {
            CallJavaMethod("setOnWebViewEventListener", SceneObjectName, nameof(onWebViewEventByPlugin));
            CallAsynchronous(request, "showWebTypeCampaignOrGetNativeTypeCampaignData", request.ToAndroid());
        });
    }

    /// <param name="placements">Null asks for all.</param>
    public void PrefetchCampaigns(List<string>? placements, ZorvCallback? callback)
    {
        var request = Request<ReplyPrefetchCampaigns>(ErrorDomain.PREFETCH_CAMPAIGNS, callback);
        request.OptParam(placements);
        SendParams(request, "prefetchCampaigns");
    }

    [Handler]
    public void onWebViewEventByPlugin(string resultJson)
    {
        Utils.DebugLog(resultJson);
        WebViewEvent.Raise(OnWebViewEvent, resultJson);
    }
}
