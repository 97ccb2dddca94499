using System.Collections.Specialized;
using System.Net;

namespace ZorvSDK.Core;

/// <summary>
/// The client of the platform's REST interface. It starts one waiting request each frame. If the platform finds the session
/// expired, it renews it and sends the request again.
/// </summary>
public sealed partial class ZorvHttp : SdkSingleton<ZorvHttp>
{
    /// <summary>Receives the outcome of a request, exactly once.</summary>
    /// <param name="isSuccess">Whether the platform answered with status 200.</param>
    /// <param name="result">The platform's text; for a failure on this side, an <see cref="Error"/> as JSON.</param>
    public delegate void ResponseAction(bool isSuccess, string result);

    public Uri? BaseApiUri => ToUri(SdkData.Instance.Environment.ApiUrl);

    public Uri? BaseConfigurationUri => ToUri(SdkData.Instance.Environment.ConfigurationServerUrl);

    /// <summary>The path of the current session, which checks it with a GET and renews it with a POST.</summary>
    internal static string SessionPath => $"/sessions/v1.0/{Uri.EscapeDataString(Session.Instance.Id ?? "")}";

    /// <summary>The status of the answer whose handler is running; 0 after a failure on this side.</summary>
    internal HttpStatusCode AnswerStatus { get; private set; }

    public void GET(string path, JWTHeader jwtHeader, ResponseAction action, UriType uriType) =>
        SendHTTPRequest(HTTPMethodType.GET, path, jwtHeader, null, action, uriType);

    public void GET(string path, JWTHeader jwtHeader, IReadOnlyDictionary<string, object?> param, ResponseAction action, UriType uriType) =>
        SendHTTPRequest(HTTPMethodType.GET, path, jwtHeader, param, action, uriType);

    /// <summary>A key with several values is sent several times.</summary>
    public void GET(string path, JWTHeader jwtHeader, NameValueCollection? param, ResponseAction action, UriType uriType) =>
        SendHTTPRequest(HTTPMethodType.GET, path, jwtHeader, ToPairs(param), action, uriType);

    public void POST(string path, JWTHeader jwtHeader, ResponseAction action, UriType uriType) =>
        SendHTTPRequest(HTTPMethodType.POST, path, jwtHeader, null, action, uriType);

    public void POST(string path, JWTHeader jwtHeader, IReadOnlyDictionary<string, object?> param, ResponseAction action, UriType uriType) =>
        SendHTTPRequest(HTTPMethodType.POST, path, jwtHeader, param, action, uriType);

    public void POST(string path, JWTHeader jwtHeader, NameValueCollection? param, ResponseAction action, UriType uriType) =>
        SendHTTPRequest(HTTPMethodType.POST, path, jwtHeader, ToPairs(param), action, uriType);

    public void SendHTTPRequest(
        HTTPMethodType methodType, string path, JWTHeader jwtHeader, IEnumerable<KeyValuePair<string, object?>>? keyValuePairs,
        ResponseAction action, UriType uriType)
    {
        if (Tests.UnitTest.Enabled)
        {
            var response = Tests.UnitTest.GetResponseData(methodType, path);
            action(response.IsSucceed, response.Data);
        }
        else if (GetBaseUri(uriType) is null)
            action(false, FailureText(ErrorCode.ERR_NOT_SET_SERVER_URL, "server url is not set."));
        else
            AddRequestToPool(new RequestRawData(methodType, path, jwtHeader, keyValuePairs, uriType, action));
    }

    public Uri? GetBaseUri(UriType uriType) => uriType == UriType.CONFIGURATION ? BaseConfigurationUri : BaseApiUri;

    protected override void OnStart() => Run(LoopForRequest());

    /// <returns>A handler that converts the answer and passes it on.</returns>
    internal static ResponseAction ReplyTo<T>(ZorvCallback? callback) where T : IHttpMessageBody, new() =>
        (isSuccess, result) => callback?.Invoke(new HttpReply<T>().ReadResult(isSuccess, result));

    /// <summary>A failure on this side, in the form of the platform's answers: all in lower case.</summary>
    internal static string FailureText(ErrorCode code, string message) =>
        SdkJson.Write(Error.Build(default, code, message)).ToLowerInvariant();

    private static Uri? ToUri(string? address) => string.IsNullOrEmpty(address) ? null : new Uri(address);

    private static IEnumerable<KeyValuePair<string, object?>>? ToPairs(NameValueCollection? values) => values?.AllKeys
        .SelectMany(key => (values[key] ?? "").Split(','), (key, value) => KeyValuePair.Create(key ?? "", (object?)value));
}
