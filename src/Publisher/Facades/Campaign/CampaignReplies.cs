using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

// The reply records of the campaigns.

public sealed class ReplyPrefetchCampaigns : ReplyRecord
{
    [ReplyKey("placement_infos")] public List<PlacementInfo>? PlacementInfos { get; set; }

    /// <summary>The data may be the bare list.</summary>
    public override IHttpMessageBody LoadObjectFromJson(JToken json)
    {
        if (json is not JArray)
            return base.LoadObjectFromJson(json);
        PlacementInfos = PlacementInfo.LoadListFromJsonData(json);
        return this;
    }
}

public sealed class ReplyShowWebTypeCampaignOrGetNativeTypeCampaignData : ReplyRecord
{
    [ReplyKey("placement")] public string? Placement { get; set; }
    [ReplyKey("display")] public string? Display { get; set; }

    /// <summary>Null if there is none.</summary>
    public List<CampaignInfo>? Campaigns { get; set; }

    public override IHttpMessageBody LoadObjectFromJson(JToken json)
    {
        Campaigns = CampaignInfo.LoadListFromJsonData(json.AsObject()["campaigns"]) is { Count: > 0 } campaigns ? campaigns : null;
        return base.LoadObjectFromJson(json);
    }
}
