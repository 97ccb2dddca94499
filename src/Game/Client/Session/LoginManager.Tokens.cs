/*
 * Signs in with a stored access token if there is one, otherwise with a guest token, creating a
 * guest account when neither exists. Both kinds of sign-in hand a successful answer to
 * LoginCallback. A guest token that the server doesn't know is deleted, and the sign-in starts
 * again through Login.
 */
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;

namespace Brask.Client;

// Signing in with the game server's own tokens, without the publisher.
public sealed partial class LoginManager
{
    private const int UnknownGuestStatusCode = 404;

    private static UserManager Users => ServiceLocator.Require<UserManager>();

    public void LoginWithTokens()
    {
        if (Users.GetAccessToken() is { } token)
            LoginWithAccessToken(token);
        else
            GuestAccount();
    }

    public void LoginWithAccessToken(string token)
    {
        WindowsManager.ShowLoading(LoadingViewType.SERVER, blockInput: false);
        Service.LoginWithAccessToken(token, (error, user) =>
        {
            WindowsManager.HideLoading(LoadingViewType.SERVER);
            if (error == null)
                LoginCallback(null, user);
            else if (ClientManager.Instance is { IsRestarting: false })
                ClientErrorManager.OnConfirmQuit();
        });
    }

    public void GuestAccount()
    {
        if (Users.GetUserGuestAccessToken() != null)
        {
            GuestAccountAccessTokenLogin();
            return;
        }
        WindowsManager.ShowLoading(LoadingViewType.SERVER, blockInput: false);
        Service.CreateGuestAccount((_, token) =>
        {
            WindowsManager.HideLoading(LoadingViewType.SERVER);
            if (token == null)
                return;
            // Must be stored before the next call, which reads the token from storage and not from
            // an argument.
            Users.SetUserGuestAccessToken(token);
            GuestAccountAccessTokenLogin();
        });
    }

    public void GuestAccountAccessTokenLogin() => Service.LoginWithGuestToken(Users.GetUserGuestAccessToken() ?? "", (error, user) =>
    {
        if (error == null)
        {
            LoginCallback(null, user);
        }
        else if (error.statusCode == UnknownGuestStatusCode)
        {
            // Deleted before the restart, or a later guest sign-in would load the same token and
            // meet the same 404.
            Users.DeleteUserGuestAccessToken();
            ServiceLocator.Require<LoginManager>().Login();
        }
        else
        {
            ClientErrorManager.HandleFatalError(error.message);
        }
    });
}
