using ZorvSDK.Core;

namespace ZorvSDK.Facebook;

public sealed class ZorvFacebookUser : SdkSingleton<ZorvFacebookUser>
{
    public void GetFacebookUserId(ZorvCallback? callback) =>
        Send(Request<ReplyGetFacebookUserId>(ErrorDomain.GET_FACEBOOK_USER_ID, callback), "getFacebookUserId");
}
