using ZorvSDK.Core;

namespace ZorvSDK.Facebook;

/// <summary>The Facebook account on the device, and signing in to the platform through it.</summary>
public sealed class ZorvFacebookAuth : SdkSingleton<ZorvFacebookAuth>
{
    /// <summary>Signs in to Facebook only.</summary>
    public void LoginFacebook(ZorvCallback? callback) =>
        Send(Request<ReplyLoginFacebook>(ErrorDomain.LOGIN_FACEBOOK, callback), "loginFacebook");

    /// <summary>Signs in to the platform with the Facebook account.</summary>
    public void LoginViaFacebook(ZorvCallback? callback) =>
        Send(Request<ReplyLoginViaFacebook>(ErrorDomain.LOGIN_VIA_FACEBOOK, callback), "loginViaFacebook");

    public void LinkFacebook(ZorvCallback? callback) =>
        Send(Request<ReplyLinkFacebook>(ErrorDomain.LINK_FACEBOOK, callback), "linkFacebook");

    public void LogoutFacebook(ZorvCallback? callback) =>
        Send(Request<ReplyLogoutFacebook>(ErrorDomain.LOGOUT_FACEBOOK, callback), "logoutFacebook");

    public void GetFacebookLoginState(ZorvCallback? callback) =>
        Send(Request<ReplyGetFacebookLoginState>(ErrorDomain.GET_FACEBOOK_LOGIN_STATE, callback), "getFacebookLoginState");

    public void GetFacebookAccessToken(ZorvCallback? callback) =>
        Send(Request<ReplyGetFacebookAccessToken>(ErrorDomain.GET_FACEBOOK_ACCESS_TOKEN, callback), "getFacebookAccessToken");

    public void GetFacebookAuthnToken(ZorvCallback? callback) =>
        Send(Request<ReplyGetFacebookAuthnToken>(ErrorDomain.GET_FACEBOOK_AUTHNTOKEN, callback), "getFacebookAuthnToken");

    public void AddFacebookPublishPermissions(string[]? publishPermissions, ZorvCallback? callback)
    {
        var request = Request<ReplyAddFacebookPublishPermissions>(ErrorDomain.ADD_FACEBOOK_PUBLISH_PERMISSIONS, callback);
        request.OptParam(publishPermissions);
        SendParams(request, "addFacebookPublishPermissions");
    }

    public void RevokeFacebookAllPermissions(ZorvCallback? callback) => SendParams(
        Request<ReplyRevokeFacebookAllPermissions>(ErrorDomain.REVOKE_FACEBOOK_ALL_PERMISSIONS, callback), "revokeFacebookAllPermissions");
}
