using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Client.SocketPush;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;

namespace Brask.Client;

/// <summary>Signs the player in to the game server, with the token that the publisher's sign-in gives.</summary>
public sealed partial class LoginManager
{
    /// <summary>The game server has answered the sign-in without an error.</summary>
    public bool LoginFlowComplete { get; private set; }

    public Action? OnLoggedIn { get; set; }

    public Action? OnLoggedOut { get; set; }

    private static UserService Service => ServiceLocator.Require<UserService>();

    public void Login()
    {
        LoginFlowComplete = false;
        ClientErrorManager.FatalErrorActive = false;
        ServiceLocator.Require<GuildManager>().Reset();
        ServiceLocator.Require<SocketPushManager>().Initialize();
        AuthenticationManager.Instance?.Authenticate(LoginWithZorvex);
    }

    public void LoginWithZorvex(string? token)
    {
        if (string.IsNullOrEmpty(token))
            return;
        Service.LoginWithZorvex(token, (error, user) =>
        {
            WindowsManager.HideLoading(LoadingViewType.SERVER);
            LoginCallback(error, user);
        });
    }

    /// <summary>The end of every way to sign in. An error has been shown by the answer middleware already.</summary>
    public void LoginCallback(ResponseError? error, User? user)
    {
        if (error != null)
            return;
        if (user != null)
            ServiceLocator.Require<MessagingManager>().AuthAndConnectToChatServer(null);
        else
            ClientErrorManager.HandleFatalError("ID_USER_NOT_FOUND");
        LoginFlowComplete = true;
    }

    /// <summary>Does nothing: logging out is the publisher's sign-out followed by a soft restart.</summary>
    public void LogOut()
    {
    }
}
