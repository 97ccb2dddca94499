using System.Runtime.CompilerServices;
using Engine;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>The platform's accounts: signing in and out, sessions, and the token that proves the account to a service.</summary>
public sealed partial class ZorvAuth : SdkSingleton<ZorvAuth>
{
    private static ZorvCallback? tokenLoginZorvCallback;

    public void LoginViaGuest(ZorvCallback? callback) =>
        Send(Request<ReplyLoginViaGuest>(ErrorDomain.LOGIN_VIA_GUEST, callback), "loginViaGuest");

    public void LoginViaAuthProviderCode(AuthProviderCode authProviderCode, ZorvCallback? callback)
    {
        var request = Request<ReplyLoginViaAuthProviderCode>(ErrorDomain.LOGIN_VIA_AUTH_PROVIDER, callback);
        AddProvider(request, authProviderCode);
        SendParams(request, "loginViaAuthProviderCode");
    }

    public void LoginViaPlayzorv(ZorvCallback? callback) =>
        Send(Request<ReplyLoginViaPlayzorv>(ErrorDomain.LOGIN_VIA_PLAYZORV, callback), "loginViaPlayzorv");

    public void LoginPlayzorv(ZorvCallback? callback) =>
        Send(Request<ReplyLoginPlayzorv>(ErrorDomain.LOGIN_PLAYZORV, callback), "loginPlayzorv");

    public void Login(string authnToken, AuthProviderCode authProviderCode, ZorvCallback? callback) =>
        SendProviderToken(Request<ReplyLogin>(ErrorDomain.LOGIN, callback), "login", authnToken, authProviderCode);

    public void ShowLogin(List<LoginType>? loginTypes, bool cancelable, ZorvCallback? callback)
    {
        var request = Request<ReplyShowLogin>(ErrorDomain.SHOW_LOGIN, callback);
        request.OptParam("loginTypes", loginTypes?
            .Where(type => type != LoginType.Apple)
            .Select(type => type == LoginType.GooglePlayGame ? "google_play_game" : type.WireName())
            .ToList());
        request.Param(cancelable);
        SendParams(request, "showLogin");
    }

    public void CreateSession(string authnToken, AuthProviderCode authProviderCode, ZorvCallback? callback) =>
        SendProviderToken(Request<ReplyCreateSession>(ErrorDomain.CREATE_SESSION, callback), "createSession", authnToken, authProviderCode);

    public void UpdateSession(string gameAccountId, ZorvCallback? callback)
    {
        var request = Request<ReplyUpdateSession>(ErrorDomain.UPDATE_SESSION, callback);
        request.Param(gameAccountId).NotEmptyString();
        SendParams(request, "updateSession");
    }

    public void VerifySession(ZorvCallback? callback) =>
        Send(Request<ReplyVerifySession>(ErrorDomain.VERIFY_SESSION, callback), "verifySession");

    /// <summary>Asks for a token that proves the signed-in account to the service with that app id.</summary>
    public void GetAuthnToken(string targetAppId, ZorvCallback? callback)
    {
        var request = Request<ReplyGetAuthnToken>(ErrorDomain.AUTHN_TOKEN, callback);
        request.Param(targetAppId).NotEmptyString();
        SendParams(request, "getAuthnToken");
    }

    public void Logout(ZorvCallback? callback) => Send(Request<ReplyLogout>(ErrorDomain.LOGOUT, callback), "logout");

    public void LogoutAll(ZorvCallback? callback) => Send(Request<ReplyLogoutAll>(ErrorDomain.LOGOUT_ALL, callback), "logoutAll");

    /// <returns>`Unknown` if nobody has signed in, `NotDefined` if the call failed.</returns>
    public AuthProviderCode GetLastLoggedInAuthProviderCode() =>
        Query<AuthProviderCode?>(Request(ErrorDomain.GET_LAST_LOGGED_IN_AUTH_PROVIDER_CODE), () =>
            CallJavaMethod<string>("getLastLoggedInAuthProviderCode") is { Length: > 0 } name
                ? Enum.Parse<AuthProviderCode>(name, ignoreCase: true)
                : AuthProviderCode.Unknown)
        ?? AuthProviderCode.NotDefined;

    public bool RemoveGuestToken() => QueryBool(Request(ErrorDomain.REMOVE_GUEST_TOKEN), () => CallJavaMethod<bool>("removeGuestToken"));

    /// <summary>
    /// Signs in without a request: nothing is checked, a failure of the call is thrown, and the next answer serves every
    /// caller that is waiting.
    /// </summary>
    public void TokenLogin(string authnToken, ZorvCallback? callback)
    {
        ArgumentNullException.ThrowIfNull(authnToken);
        tokenLoginZorvCallback += callback;
        CallJavaMethod("tokenLogin", SceneObjectName, nameof(onTokenLogin), authnToken);
    }

    [Handler]
    public void onTokenLogin(string resultJson)
    {
        var waiting = tokenLoginZorvCallback;
        tokenLoginZorvCallback = null;
        waiting?.Invoke(new HttpReply<ReplyTokenLogin>().ReadAnswer(resultJson, ErrorDomain.LOGIN));
    }

    private void SendProviderToken(ApiManager request, string method, string authnToken, AuthProviderCode authProviderCode)
    {
        request.Param(authnToken).NotEmptyString();
        AddProvider(request, authProviderCode);
        SendParams(request, method);
    }

    private static void AddProvider(ApiManager request, AuthProviderCode code, [CallerArgumentExpression(nameof(code))] string key = "")
    {
        request.CheckParam(code, key)
            .CanNotBe(AuthProviderCode.All)
            .CanNotBe(AuthProviderCode.NotDefined)
            .CanNotBe(AuthProviderCode.Partner)
            .CanNotBe(AuthProviderCode.Unknown);
        request.Param(key, code.WireName());
    }
}
