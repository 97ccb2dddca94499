using ZorvSDK.Core;

namespace ZorvSDK.Facebook;

public sealed class ZorvFacebookShare : SdkSingleton<ZorvFacebookShare>
{
    public void ShowFacebookShareLink(string contentUrl, ShareDialogMode dialogMode, ZorvCallback? callback)
    {
        var request = Request<ReplyShowFacebookShareLink>(ErrorDomain.SHOW_FACEBOOK_SHARE_LINK, callback);
        request.Param(contentUrl);
        request.Param("dialogMode", dialogMode.ToString());
        SendParams(request, "showFacebookShareLink");
    }
}
