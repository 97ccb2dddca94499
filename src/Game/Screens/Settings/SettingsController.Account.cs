/*
 * Handles the provider rows of the settings. A click first saves the options, then SignInOrOut
 * links the provider, or logs out if it is the session's own. Publisher calls mostly go through
 * Ask, which turns their answers into the form that CallServer expects. OnLinkAnswer either adopts
 * the new provider and refreshes the rows, or offers to switch to the account that already holds
 * it.
 */
using Brask.Client;
using Engine;
using ZorvSDK.Base;
using ZorvSDK.Core;
using ZorvSDK.Facebook;
using static Brask.Pellam.UI.LoginMethodController;

namespace Brask.Sarvik.UI;

// Linking a provider, logging out, and switching to the account that a provider already holds.
public sealed partial class SettingsController
{
    // Each button's parent is the row that is shown or hidden.
    [Stored] private ButtonBaseController _GameCenterButton = null!;
    [Stored] private ButtonBaseController _GooglePlayButton = null!;
    [Stored] private ButtonBaseController _FacebookButton = null!;

    // Shown on the provider that the session is signed in with.
    [Stored] private SceneObject _GameCenterDisconnect = null!;
    [Stored] private SceneObject _GooglePlayDisconnect = null!;
    [Stored] private SceneObject _FacebookDisconnect = null!;

    /// <summary>
    /// The manager has to exist before a row is refreshed or clicked; a null Instance would throw
    /// at its first use.
    /// </summary>
    private static AuthenticationManager Authentication => AuthenticationManager.Instance!;

    [Handler] public void OnClickGameCenter() => OnClickAuth(GAMECENTER);

    [Handler] public void OnClickGooglePlay() => OnClickAuth(GOOGLEPLAY);

    [Handler] public void OnClickFacebook() => OnClickAuth(FACEBOOK);

    public void RefreshAuthState()
    {
        // These are the rows for a session without a confirmed provider. Game Center's row comes
        // back only when ShowSignedIn finds the session signed in with it.
        ShowRow(_GameCenterButton, false);
        ShowRow(_GooglePlayButton, true);
        // Only the session's own provider is asked. A type without a case, such as a guest's,
        // keeps the rows as set above.
        switch (Authentication.AuthType)
        {
            case FACEBOOK:
                Ask<Reply>(done => ZorvFacebookAuth.Instance.GetFacebookLoginState(done.Invoke), reply => ShowSignedIn(_FacebookButton, _FacebookDisconnect, IsLoggedIn(reply)));
                break;
            case GOOGLEPLAY:
                // This call bypasses Ask, so input isn't blocked and the answer may come when the
                // screen is gone; Live() is there to drop it then.
                Authentication.GetAuthnToken(token => this.Live()?.ShowSignedIn(_GooglePlayButton, _GooglePlayDisconnect, !string.IsNullOrEmpty(token)));
                break;
            case GAMECENTER:
                Ask<Reply>(done => ZorvAuth.Instance.GetAppleGameCenterLoginState(done.Invoke), reply => ShowSignedIn(_GameCenterButton, _GameCenterDisconnect, IsLoggedIn(reply)));
                break;
        }
    }

    // Signing in or out may end in a restart, which would cut off the options on their way to the server.
    public void OnClickAuth(string authType) =>
        Ask<bool>(done => SaveOptions(then: () => done(true)), _ => SignInOrOut(authType));

    private void SignInOrOut(string authType)
    {
        // In a Google Play session, a click on Facebook links it, while a click on Google Play
        // logs out.
        if (authType != Authentication.AuthType)
            Ask<string>(done => Authentication.LinkAccount(authType, done), answer => OnLinkAnswer(authType, answer));
        else if (authType == FACEBOOK)
            LogoutFacebook();
        else
            Logout();
    }

    public void SwitchAccountDialog(string authType, Action onConfirm) => Alert.Show(new()
    {
        Title = LocalizeText("ID_WARNING"),
        Message = LocalizeText(authType switch
        {
            GAMECENTER => "ID_SETTINGS_SWITCH_ACCOUNT_GAMECENTER",
            GOOGLEPLAY => "ID_SETTINGS_SWITCH_ACCOUNT_GOOGLE",
            FACEBOOK => "ID_SETTINGS_SWITCH_ACCOUNT_FACEBOOK",
            _ => "",
        }),
        UILayer = UILayer.POPUP,
        ButtonConfigs =
        [
            new() { PrefabName = Alert.GENERIC_RED_BUTTON_PREFAB, ButtonText = LocalizeText("ID_GLOBAL_YES"), Order = 0, ButtonAction = onConfirm },
            new() { ButtonText = LocalizeText("ID_GLOBAL_NO"), Order = 1, IsCloseButton = true },
        ],
    });

    /// <summary>
    /// The permissions are revoked first, and if that fails the player stays logged in.
    /// </summary>
    public void LogoutFacebook() => Ask<Reply>(done => ZorvFacebookAuth.Instance.RevokeFacebookAllPermissions(done.Invoke), reply =>
    {
        if (reply.IsSucceed)
            Logout();
    });

    public void Logout() => Ask<bool>(Authentication.Logout, isLoggedOut =>
    {
        if (isLoggedOut)
            AskAgain();
    });

    /// <summary>
    /// A reply without login data counts as signed out, so a failed query offers linking again.
    /// </summary>
    private static bool IsLoggedIn(Reply reply) => reply.Data is LoginStateReply { Result: LoginState.LoggedIn };

    /// <summary>
    /// The parent must exist. Hiding the button alone would leave the rest of its row on screen.
    /// </summary>
    private static void ShowRow(ButtonBaseController button, bool isShown) => button.Object.Parent!.Active = isShown;

    /// <summary>
    /// Saved at once, because a switch of accounts calls OnConfirmQuit straight afterwards.
    /// </summary>
    private static void StoreMethod(string authType)
    {
        Prefs.SetText(METHOD_KEY, authType);
        Prefs.Save();
    }

    /// <summary>A session that is signed in with a provider shows only that provider's row.</summary>
    private void ShowSignedIn(ButtonBaseController provider, SceneObject marker, bool isSignedIn)
    {
        // The marker and the text follow either answer, but the other rows are hidden only for a
        // confirmed sign-in, so that a signed-out player can still choose among them.
        marker.Active = isSignedIn;
        provider.SetText(LocalizeText(isSignedIn ? "ID_SETTINGS_SIGN_OUT" : "ID_SETTINGS_LINK"));
        if (!isSignedIn)
            return;

        foreach (var button in (ButtonBaseController[])[_GameCenterButton, _GooglePlayButton, _FacebookButton])
            ShowRow(button, button == provider);
    }

    private void OnLinkAnswer(string authType, string answer)
    {
        // Answers other than the two handled here change nothing.
        if (answer == AuthenticationManager.ACCOUNT_ALREADY_LINKED)
        {
            SwitchAccountDialog(authType, () =>
            {
                // AuthType is left alone, because the running session still belongs to the old
                // account.
                StoreMethod(authType);
                ClientErrorManager.OnConfirmQuit();
            });
        }
        else if (answer == AuthenticationManager.ACCOUNT_NOW_LINKED)
        {
            StoreMethod(authType);
            // Must be set before the refresh, which uses it to choose the provider to ask.
            Authentication.AuthType = authType;
            RefreshAuthState();
        }
    }

    /// <summary>Blocks input until the publisher has answered.</summary>
    private void Ask<T>(Action<Action<T>> call, Action<T> onAnswer) => CallServer<T>(done => call(answer => done(null, answer)), onAnswer);
}
