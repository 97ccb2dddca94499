using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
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
            (isSuccess, answer) => ApiManager.ExecuteCallback(BuildAccountsResult(isSuccess, answer, callbackId)), UriType.API);
    }

    private static string BuildAccountsResult(bool isSuccess, string answer, string callbackId)
    {
        try
        {
            var result = SdkJson.ParseObject(Utils.BuildNativeResult(isSuccess, answer, callbackId));
            if (result["data"] is { } accounts)
                result["data"] = new JObject { ["accounts"] = accounts };
            return SdkJson.Write(result);
        }
        catch (JsonException)
        {
            // Without a result the bridge fails the request.
            return SdkJson.Write(new { _callbackId = callbackId });
        }
    }

    // The older class writes its texts in the form of the device SDK's answers.
    private static Action<string> ReplyTo<T>(ZorvCallback? callback) where T : IHttpMessageBody, new() =>
        answer => callback?.Invoke(new HttpReply<T>().ReadAnswer(answer, default));
}
