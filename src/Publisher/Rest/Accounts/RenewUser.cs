using ZorvSDK.Base;

namespace ZorvSDK.Core;

/// <summary>The newer form of <see cref="User"/>, which answers with replies.</summary>
public sealed class RenewUser
{
    private readonly User user = new();

    /// <param name="handler">Gets the platform's answer as it came.</param>
    public void GetUsersInfo(AuthProviderCode providerCode, ZorvHttp.ResponseAction handler) => User.RequestUsersInfo(providerCode, handler);

    public void GetAssociatedAuthProviders(AuthProviderCode code, ZorvCallback? callback) =>
        user.GetAssociatedAuthProviders(code, ReplyTo<ReplyGetAssociatedAuthProviders>(callback));

    public void GetAssociatedAccountInfo(ZorvCallback? callback) =>
        user.GetAssociatedAccountInfo(ReplyTo<ReplyGetAssociatedAccountInfo>(callback));

    /// <summary>Answers the request of the bridge that waits under that callback id.</summary>
    /// <exception cref="InvalidParameterException">There is no "gameCode".</exception>
    /// <exception cref="InvalidLoginException">Nobody is signed in.</exception>
    public void GetAccountsByGameCode(string callbackId, Dictionary<string, object?> requestParams)
    {
        if ($"{requestParams.GetValueOrDefault("gameCode")}" is not { Length: > 0 } gameCode)
            throw new InvalidParameterException("gameCode is required.");
        if (Session.Instance.GameAccountId is null)
            throw new InvalidLoginException("invalid session");

        ZorvHttp.Instance.GET(
            $"users/v1.0/me/games/{Uri.EscapeDataString(gameCode)}/accounts", JWTHeader.Create(AccessTokenType.Unknown),
            ResultText.ForRequest(callbackId, accounts => new { accounts }), UriType.API);
    }

    // The older class writes its texts in the form of the device SDK's answers.
    private static Action<string> ReplyTo<T>(ZorvCallback? callback) where T : IHttpMessageBody, new() =>
        answer => callback?.Invoke(new HttpReply<T>().ReadAnswer(answer, default));
}
