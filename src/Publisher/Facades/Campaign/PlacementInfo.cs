/*
 * Groups a place's campaigns under its name, as one item of a reply; all three keys are marked
 * Required.
 */
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>The campaigns for one place in the game.</summary>
public sealed class PlacementInfo : ReplyItem<PlacementInfo>
{
    [ReplyKey("placement", Required = true)] public string Placement { get; set; } = "";
    [ReplyKey("display", Required = true)] public string Display { get; set; } = "";
    [ReplyKey("campaigns", Required = true)] public List<CampaignInfo> Campaigns { get; set; } = [];
}
