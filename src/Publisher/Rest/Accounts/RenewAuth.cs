using ZorvSDK.Base;

namespace ZorvSDK.Core;

/// <summary>Signs in at the platform without the device SDK.</summary>
public sealed class RenewAuth
{
    public void LoginViaGuest(ZorvCallback? callback) => GetGuestAuthnToken(reply =>
    {
        if (reply.Data is not ReplyGetGuestAuthnToken { AuthnToken: { } token })
        {
            callback?.Invoke(reply);
            return;
        }
        Session.Instance.GuestAuthnToken = token;
        DoAccessTokenLogin<ReplyLoginViaGuest>(token, AuthProviderCode.Guest, callback);
    });

    /// <summary>Gives the stored token, or a new one that is not stored yet.</summary>
    public void GetGuestAuthnToken(ZorvCallback? callback)
    {
        if (Session.Instance.GuestAuthnToken is { } stored)
            callback?.Invoke(Reply.Build(new ReplyGetGuestAuthnToken { AuthnToken = stored }));
        else
            SessionRequests.GetGuestToken(ZorvHttp.ReplyTo<ReplyGetGuestAuthnToken>(callback));
    }

    public void Login(string authnToken, AuthProviderCode authProviderCode, ZorvCallback? callback) =>
        DoAccessTokenLogin<ReplyLogin>(authnToken, authProviderCode, callback);

    public void DoAccessTokenLogin<T>(string token, AuthProviderCode providerCode, ZorvCallback? callback) where T : IHttpMessageBody, new() =>
        SessionRequests.LogIn(token, NameOf(providerCode), (isSuccess, result) =>
        {
            if (isSuccess)
                SdkData.Instance.LastLoggedInAuthProviderCode = providerCode;
            ZorvHttp.ReplyTo<T>(callback)(isSuccess, result);
        });

    public void GetAuthnToken(string targetAppId, ZorvCallback? callback) =>
        SessionRequests.GetAuthnToken(targetAppId, ZorvHttp.ReplyTo<ReplyGetAuthnToken>(callback));

    /// <summary>Keeps the guest token.</summary>
    public void Logout(ZorvCallback? callback)
    {
        Session.Instance.Clear();
        callback?.Invoke(Reply.Build(new ReplyLogout()));
    }

    public void VerifySession(ZorvCallback? callback)
    {
        if (Session.Instance.IsReady())
            SessionRequests.Verify(ZorvHttp.ReplyTo<ReplyVerifySession>(callback));
        else
            callback?.Invoke(Reply.Build(new Error { Message = "Session Id is null" }));
    }

    /// <summary>Leaves the current session as it is.</summary>
    public void CreateSession(string authnToken, AuthProviderCode authProviderCode, ZorvCallback? callback) =>
        SessionRequests.CreateSession(authnToken, NameOf(authProviderCode), ZorvHttp.ReplyTo<ReplyCreateSession>(callback));

    /// <returns>True if no guest token is stored any more.</returns>
    public bool RemoveGuestToken()
    {
        Session.Instance.GuestAuthnToken = null;
        return !Session.Instance.IsReadyGuestAuthnToken();
    }

    // The platform's own sign-in pages exist only in the device SDK.

    public void ShowLogin(List<LoginType>? loginTypes, bool cancelable, ZorvCallback? callback) => FailWithoutDevice(callback);

    public void LoginPlayzorv(ZorvCallback? callback) => FailWithoutDevice(callback);

    public void LoginViaPlayzorv(ZorvCallback? callback) => FailWithoutDevice(callback);

    private static void FailWithoutDevice(ZorvCallback? callback) => callback?.Invoke(Utils.GetErrorReplyForAndroidDevice());

    /// <returns>Null for a provider that the platform finds out by itself.</returns>
    private static string? NameOf(AuthProviderCode provider) =>
        provider is AuthProviderCode.Facebook or AuthProviderCode.Google or AuthProviderCode.Guest ? provider.WireName() : null;
}
