using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Pellam.UI;
using ZorvSDK.Base;
using ZorvSDK.Core;
using ZorvSDK.Facebook;

// Links the guest's game account to a provider. Screens must not offer this to a player who signed in with one.
public sealed partial class AuthenticateZorvex
{
    public override void LinkAccount(string type, Action<string> callback)
    {
        switch (type)
        {
            case LoginMethodController.GOOGLEPLAY:
                LinkGoogleAccount(callback);
                break;
            case LoginMethodController.FACEBOOK:
                LinkFacebookAccount(callback);
                break;
            case LoginMethodController.GAMECENTER:
                Report(Link(AuthProviderCode.Apple), callback);
                break;
            default:
                LogManager.LogError($"Invalid link account type: {type}");
                callback(LINK_ERROR);
                break;
        }
    }

    public override void LinkGoogleAccount(Action<string> callback) => Report(Link(AuthProviderCode.Google), callback);

    public override void LinkFacebookAccount(Action<string> callback) => Report(Link(AuthProviderCode.Facebook), callback);

    /// <summary>Moves the signed-in game account to the target provider.</summary>
    public void TransferAccount(AuthProviderCode target, Action<bool> callback) => ZorvAuth.Instance.LoginForTransferAccount(target, login =>
    {
        if (Check(login, "LoginForTransferAccount"))
            ZorvAuth.Instance.TransferAccount(AccountIdOf(login), transfer => callback(Check(transfer, "TransferAccount")));
        else
            callback(false);
    });

    /// <param name="callback">Receives whether the account has a player at the game server; null if the check failed.</param>
    public void CheckGameAccount(string gameAccountId, Action<bool?> callback) => Report(HasPlayer(gameAccountId), callback);

    private async Task<string> Link(AuthProviderCode provider)
    {
        var login = await SignInWith(provider);
        if (!Check(login, provider == AuthProviderCode.Facebook ? "LoginViaFacebook" : "LoginViaAuthProviderCode"))
            return LINK_ERROR;
        bool? inUse = await HasPlayer(AccountIdOf(login));

        // Whatever the check said: on the provider's session, the guest would pay for the wrong account.
        if (!await ReturnToGuest() || inUse is null)
            return LINK_ERROR;
        if (inUse.Value)
            return ACCOUNT_ALREADY_LINKED;
        if (!await AnswerOf<bool>(done => TransferAccount(provider, done)))
            return LINK_ERROR;

        // The account belongs to the provider now, even if this last sign-in fails.
        await FinishSignIn(provider);
        return ACCOUNT_NOW_LINKED;
    }

    private Task FinishSignIn(AuthProviderCode provider) => provider switch
    {
        AuthProviderCode.Google => AnswerOf<string?>(LoginViaGoogle),
        AuthProviderCode.Facebook => AnswerOf<string?>(LoginViaFacebook),
        _ => SignInWith(provider),
    };

    private static Task<Reply> SignInWith(AuthProviderCode provider) => provider switch
    {
        AuthProviderCode.Guest => AnswerOf<Reply>(done => ZorvAuth.Instance.LoginViaGuest(done.Invoke)),
        AuthProviderCode.Facebook => AnswerOf<Reply>(done => ZorvFacebookAuth.Instance.LoginViaFacebook(done.Invoke)),
        _ => AnswerOf<Reply>(done => ZorvAuth.Instance.LoginViaAuthProviderCode(provider, done.Invoke)),
    };

    /// <summary>If the guest can't sign in, it leaves no session at all rather than the provider's.</summary>
    private async Task<bool> ReturnToGuest()
    {
        if (Check(await SignInWith(AuthProviderCode.Guest), "LoginViaGuest"))
            return true;
        await AnswerOf<bool>(Logout);
        return false;
    }

    private static async Task<bool?> HasPlayer(string gameAccountId)
    {
        try
        {
            return await ServiceLocator.Require<UserService>().AccountExists(gameAccountId);
        }
        catch (ServiceException error)
        {
            LogManager.LogError($"CheckGameAccount Error: {error.Message}");
            return null;
        }
    }

    private static string AccountIdOf(Reply reply) => (reply.Data as GameAccountReply)?.GameAccountId ?? "";

    private static Task<T> AnswerOf<T>(Action<Action<T>> start)
    {
        var answer = new TaskCompletionSource<T>();
        start(answer.SetResult);
        return answer.Task;
    }

    private static void Report<T>(Task<T> task, Action<T> callback)
    {
        Engine.App.Observe(CallBack());

        async Task CallBack() => callback(await task);
    }
}
