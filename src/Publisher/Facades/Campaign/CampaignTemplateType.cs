namespace ZorvSDK.Base;

/// <summary>The known campaign templates: a thousand times the view type, plus the template's number.</summary>
public enum CampaignTemplateType
{
    WebView10 = 1010,
    WebView11 = 1011,
    WebView20 = 1020,
    WebView21 = 1021,
    Native10 = 2010,
    Native11 = 2011,
}
