using System.Net;

namespace ZorvSDK.Core;

/// <summary>The requests behind both versions of the REST sign-in.</summary>
internal static class SessionRequests
{
    /// <summary>An answer without a token has failed.</summary>
    public static void GetGuestToken(ZorvHttp.ResponseAction action) =>
        Post("/sessions/v1.0/guest_token", new() { ["app_id"] = SdkData.Instance.AppId }, (isSuccess, result) =>
        {
            if (isSuccess && string.IsNullOrEmpty(SdkJson.FindObject(result)?["authn_token"].FindText()))
                (isSuccess, result) = (false, Unreadable("The guest token cannot be read"));
            action(isSuccess, result);
        });

    public static void GetAuthnToken(string targetAppId, ZorvHttp.ResponseAction action) =>
        Post("/sessions/v1.0/authn_token", new() { ["app_id"] = targetAppId }, action);

    public static void Verify(ZorvHttp.ResponseAction action) =>
        ZorvHttp.Instance.GET(ZorvHttp.SessionPath, JWTHeader.Create(AccessTokenType.Session), action, UriType.API);

    /// <param name="providerName">Null leaves the provider out.</param>
    public static void CreateSession(string authnToken, string? providerName, ZorvHttp.ResponseAction action)
    {
        var parameters = new Dictionary<string, object?>();
        if (providerName != null)
            parameters["auth_provider_code"] = providerName;
        parameters["authn_token"] = authnToken;
        parameters["persistent"] = 1;
        Post("/sessions/v1.0/sessions;token", parameters, action);
    }

    /// <summary>Creates a session and takes it over. If it cannot be read, the sign-in has failed.</summary>
    public static void LogIn(string authnToken, string? providerName, ZorvHttp.ResponseAction action) =>
        CreateSession(authnToken, providerName, (isSuccess, result) =>
        {
            if (isSuccess && !Session.Instance.Parse(result))
                (isSuccess, result) = (false, Unreadable("The session cannot be read"));
            if (ZorvHttp.Instance.AnswerStatus == HttpStatusCode.Unauthorized)
                ForgetGuestToken(authnToken);
            action(isSuccess, result);
        });

    /// <summary>The token is the guest's only way back, so only the platform's refusal of that very token removes it.</summary>
    private static void ForgetGuestToken(string refusedToken)
    {
        if (Session.Instance.GuestAuthnToken == refusedToken)
            Session.Instance.GuestAuthnToken = null;
    }

    private static string Unreadable(string message) => ZorvHttp.FailureText(ErrorCode.ERR_INVALID_RESPONSE_DATA, message);

    private static void Post(string path, Dictionary<string, object?> parameters, ZorvHttp.ResponseAction action) =>
        ZorvHttp.Instance.POST(path, new JWTHeader(AccessTokenType.Session) { RequestParameters = parameters }, action, UriType.API);
}
