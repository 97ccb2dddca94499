/*
 * Tells web campaigns (1) from native ones (2); 0 has no name.
 */
namespace ZorvSDK.Base;

public enum CampaignViewType
{
    WebView = 1,
    Native,
}
