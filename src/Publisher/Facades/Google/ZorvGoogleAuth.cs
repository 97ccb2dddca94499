using ZorvSDK.Core;

namespace ZorvSDK.Google;

/// <summary>The Google and Play Games accounts on the device. The "Via" operations also sign in to the platform.</summary>
public sealed class ZorvGoogleAuth : SdkSingleton<ZorvGoogleAuth>
{
    public void LoginViaGoogle(ZorvCallback? callback) =>
        Send(Request<ReplyLoginViaGoogle>(ErrorDomain.LOGIN_VIA_GOOGLE, callback), "loginViaGoogle");

    public void LoginGoogle(ZorvCallback? callback) =>
        Send(Request<ReplyLoginGoogle>(ErrorDomain.LOGIN_GOOGLE, callback), "loginGoogle");

    public void LogoutGoogle(ZorvCallback? callback) =>
        Send(Request<ReplyLogoutGoogle>(ErrorDomain.LOGOUT_GOOGLE, callback), "logoutGoogle");

    public void GetGoogleAuthnToken(ZorvCallback? callback) =>
        Send(Request<ReplyGetGoogleAuthnToken>(ErrorDomain.GET_GOOGLE_AUTHN_TOKEN, callback), "getGoogleAuthnToken");

    /// <summary>Fails at once: only iOS can tell.</summary>
    public void GetGoogleLoginState(ZorvCallback? callback) =>
        AnswerAtOnce(Request<ReplyGetGoogleLoginState>(ErrorDomain.GET_GOOGLE_LOGIN_STATE, callback), Utils.GetErrorReplyForIos());

    public void LoginViaGooglePlayGame(ZorvCallback? callback) =>
        Send(Request<ReplyLoginViaGooglePlayGame>(ErrorDomain.LOGIN_VIA_GOOGLE_PLAY_GAME, callback), "loginViaGooglePlayGame");

    public void LoginGooglePlayGame(ZorvCallback? callback) =>
        Send(Request<ReplyLoginGooglePlayGame>(ErrorDomain.LOGIN_GOOGLE_PLAY_GAME, callback), "loginGooglePlayGame");

    public void LogoutGooglePlayGame(ZorvCallback? callback) =>
        Send(Request<ReplyLogoutGooglePlayGame>(ErrorDomain.LOGOUT_GOOGLE_PLAY_GAME, callback), "logoutGooglePlayGame");

    public void GetGooglePlayGameAuthnToken(ZorvCallback? callback) =>
        Send(Request<ReplyGetGooglePlayGameAuthnToken>(ErrorDomain.GET_GOOGLE_PLAY_GAME_AUTHN_TOKEN, callback), "getGooglePlayGameAuthnToken");

    public void GetGooglePlayGameLoginState(ZorvCallback? callback) =>
        Send(Request<ReplyGetGooglePlayGameLoginState>(ErrorDomain.GET_GOOGLE_PLAY_GAME_LOGIN_STATE, callback), "getGooglePlayGameLoginState");
}
