using ZorvSDK.Base;

namespace ZorvSDK.Core;

/// <summary>An older REST sign-in, which answers with JSON texts. <see cref="RenewAuth"/> answers with replies.</summary>
public sealed class Auth
{
    public void GuestLogin(Action<string> handler) => FindGuestToken((isSuccess, result) =>
    {
        if (isSuccess)
            LoginByAccessToken(result, AuthProviderCode.Guest, handler);
        else
            handler(ResultText.Failed(result));
    });

    /// <param name="handler">Gets the bare token, or an empty text if there is none.</param>
    public void GetGuestAuthnToken(Action<string> handler) => FindGuestToken((isSuccess, result) => handler(isSuccess ? result : ""));

    public void LoginByAccessToken(string token, AuthProviderCode providerCode, Action<string> handler) =>
        SessionRequests.LogIn(token, providerCode.WireName(), (isSuccess, result) => handler(
            isSuccess ? ResultText.Succeeded(new { game_account_id = Session.Instance.GameAccountId }) : ResultText.Failed(result)));

    public void GetAuthnToken(string targetAppId, Action<string> handler) =>
        SessionRequests.GetAuthnToken(targetAppId, (isSuccess, result) => handler(
            isSuccess ? ResultText.Of(true, result) : ResultText.Failed(result)));

    /// <summary>Keeps the guest token.</summary>
    public void Logout(Action<string> handler)
    {
        Session.Instance.Clear();
        handler(SdkJson.Write(new { result = true }));
    }

    public void VerifySession(Action<string> handler)
    {
        if (Session.Instance.IsReady())
            SessionRequests.Verify((isSuccess, result) => handler(
                isSuccess ? SdkJson.Write(new { result = true }) : ResultText.Of(false, result)));
        else
            handler(SdkJson.Write(new { result = false }));
    }

    /// <summary>Gives the stored token, or gets a new one and stores it.</summary>
    private static void FindGuestToken(ZorvHttp.ResponseAction action)
    {
        if (Session.Instance.GuestAuthnToken is { } stored)
        {
            action(true, stored);
            return;
        }
        new RenewAuth().GetGuestAuthnToken(reply =>
        {
            if (reply.Data is ReplyGetGuestAuthnToken { AuthnToken: { } token })
            {
                Session.Instance.GuestAuthnToken = token;
                action(true, token);
            }
            else
                action(false, SdkJson.Write(reply.Error));
        });
    }
}
