/*
 * Obtains a Facebook access token from the publisher's SDK and uses it either to sign in or to
 * link the current account. Both ways go through GetFacebookCredentials, which turns the SDK's
 * reply into an error and a token, where a null error means success. A sign-in then ends in
 * LoginCallback, while a link reports straight to its caller.
 */
using Brask.Pellam;
using Brask.Sarvik.UI;
using ZorvSDK.Facebook;

namespace Brask.Client;

public sealed partial class LoginManager
{
    /// <summary>
    /// Searched for inside the SDK's error text, and also the exact text that the caller gets. A
    /// match skips the fatal error.
    /// </summary>
    private const string Canceled = "Cancel";

    /// <param name="callback">Gets "Cancel", an error text, or an empty text as soon as the game server has been asked.</param>
    public void LoginWithFacebook(Action<string>? callback)
    {
        WindowsManager.ShowLoading(LoadingViewType.SERVER, blockInput: false);
        GetFacebookCredentials((error, token) =>
        {
            WindowsManager.HideLoading(LoadingViewType.SERVER);
            if (error == null)
            {
                Service.LoginWithFacebook(token ?? "", LoginCallback);
                callback?.Invoke("");
            }
            else if (error.Contains(Canceled))
            {
                callback?.Invoke(Canceled);
            }
            else
            {
                callback?.Invoke(error);
                ClientErrorManager.HandleFatalError(error);
            }
        });
    }

    /// <param name="callback">Gets an error text or the access token.</param>
    public void GetFacebookCredentials(Action<string?, string?> callback) => ZorvFacebookAuth.Instance.LoginFacebook(reply =>
    {
        // A success whose data is of another type counts as a failure too, with the fixed error id
        // if the reply has no error.
        if (reply is { IsSucceed: true, Data: ReplyLoginFacebook login })
        {
            callback(null, login.FacebookAccessToken);
            return;
        }
        LogManager.LogError("Error logging in with facebook");
        callback(reply.Error?.ToString() ?? "ID_ERROR_VALIDATING_FACEBOOK", null);
    });

    public void ConnectFacebookAccount(Action<ResponseError?>? callback) => GetFacebookCredentials((error, token) =>
    {
        if (error == null)
        {
            Service.ConnectFacebookAccount(token ?? "", callback);
            return;
        }
        // A cancelled dialog ends here as well, and the SDK's own text is replaced by the fixed
        // id.
        ClientErrorManager.ShowErrorMessage("ID_ERROR_VALIDATING_FACEBOOK");
        callback?.Invoke(new ResponseError("ID_ERROR_VALIDATING_FACEBOOK"));
    });
}
