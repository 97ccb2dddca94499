using Brask.Client;
using Brask.Pellam;
using Brask.Pellam.UI;
using ZorvSDK.Base;
using ZorvSDK.Core;
using ZorvSDK.Facebook;

// The login methods. Each callback receives the token for the game server, or null.
public sealed partial class AuthenticateZorvex
{
    private const string CannotConnectText = "ID_ERROR_CANNOT_CONNECT";

    private static readonly int[] BanCodes = [3719, 3720, 3746];

    public void LoginViaGuest(Action<string?> callback) => ZorvAuth.Instance.LoginViaGuest(reply => HandlePostLogin(reply, callback));

    public void LoginViaGoogle(Action<string?> callback) =>
        ZorvAuth.Instance.LoginViaAuthProviderCode(AuthProviderCode.Google, reply => HandlePostLogin(reply, callback));

    public void LoginViaAppleGameCenter(Action<string?> callback) =>
        ZorvAuth.Instance.LoginViaAppleGameCenter(reply => HandlePostLogin(reply, callback));

    public void LoginViaFacebook(Action<string?> callback) => ZorvFacebookAuth.Instance.GetFacebookLoginState(state =>
    {
        // A token is for whichever session is current, and that may be the guest's although Facebook is logged in.
        if (state.Data is ReplyGetFacebookLoginState { Result: LoginState.LoggedIn }
            && ZorvAuth.Instance.GetLastLoggedInAuthProviderCode() == AuthProviderCode.Facebook)
            ZorvAuth.Instance.GetAuthnToken(SERVER_APP_ID, UseTokenOrLogIn);
        else
            LogIn();

        void UseTokenOrLogIn(Reply reply)
        {
            if (reply.IsSucceed)
                callback(TokenOf(reply));
            else
                LogIn();
        }

        void LogIn() => ZorvFacebookAuth.Instance.LoginViaFacebook(reply => HandlePostLogin(reply, callback));
    });

    /// <summary>Goes on to the token after a successful login. A failure is fatal, unless the player canceled.</summary>
    public void HandlePostLogin(Reply reply, Action<string?> callback)
    {
        if (reply.IsSucceed)
        {
            GetAuthnToken(callback);
            return;
        }
        if (!IsCancel(reply.Error))
        {
            ClientErrorManager.HandleFatalError(Explain(reply.Error));
            LogManager.LogError($"Zorv Error: {reply.Error}");
        }
        callback(null);
    }

    private static string Explain(Error error)
    {
        if (BanCodes.Contains(error.Code))
            return "ID_ERROR_USER_BANNED";
        return error.Message == ResponseError.DISK_FULL ? error.Message : CannotConnectText;
    }

    private void LoginVia(string method, Action<string?> callback)
    {
        switch (method)
        {
            case LoginMethodController.GUEST:
                LoginViaGuest(callback);
                break;
            case LoginMethodController.GOOGLEPLAY:
                LoginViaGoogle(callback);
                break;
            case LoginMethodController.FACEBOOK:
                LoginViaFacebook(callback);
                break;
            default:
                LogManager.LogError(method == LoginMethodController.GAMECENTER
                    ? "Cannot login with Game Center when not on iOS platform."
                    : $"Invalid login method: {method}");
                callback(null);
                break;
        }
    }
}
