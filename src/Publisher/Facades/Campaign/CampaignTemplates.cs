/*
 * Holds the values that one kind of campaign needs in order to be drawn: an address with its
 * titles, or an image. A text is parsed into a JToken first, so both load methods end in
 * ReplyReader.Fill, which writes into this very object by the ReplyKey names.
 */
using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

// One record for each CampaignTemplateType.

public abstract class CampaignTemplate : ICampaignTemplate
{
    public void LoadObjectFromJsonData(JToken json) => ReplyReader.Fill(this, json);

    public void LoadObjectFromJsonData(string json) => LoadObjectFromJsonData(SdkJson.Parse(json));
}

public class WebViewCampaignTemplate10 : CampaignTemplate
{
    [ReplyKey("url", Required = true)] public string Url { get; set; } = "";
    [ReplyKey("uDate", Required = true)] public int Date { get; set; }
    [ReplyKey("uTitle", Required = true)] public string Title { get; set; } = "";
}

/// <summary>
/// Adds no field, so its keys are those of the parent.
/// </summary>
public sealed class WebViewCampaignTemplate11 : WebViewCampaignTemplate10;

public class WebViewCampaignTemplate20 : CampaignTemplate
{
    [ReplyKey("url", Required = true)] public string Url { get; set; } = "";
    [ReplyKey("bTitle", Required = true)] public string Title { get; set; } = "";
}

public sealed class WebViewCampaignTemplate21 : WebViewCampaignTemplate20;

public class NativeCampaignTemplate10 : CampaignTemplate
{
    [ReplyKey("imgUrl", Required = true)] public string ImageUrl { get; set; } = "";
}

/// <summary>
/// Neither item code is marked Required, unlike the inherited image address.
/// </summary>
public sealed class NativeCampaignTemplate11 : NativeCampaignTemplate10
{
    [ReplyKey("itemCdApple")] public string? AppleItemCode { get; set; }
    [ReplyKey("itemCdGoogle")] public string? GoogleItemCode { get; set; }
}
