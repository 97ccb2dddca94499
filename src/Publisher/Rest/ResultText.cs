using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZorvSDK.Core;

/// <summary>Writes REST results in the form of the device SDK's answers: "result", then "data" or "error".</summary>
internal static class ResultText
{
    /// <returns>A handler that writes the text and passes it on.</returns>
    public static ZorvHttp.ResponseAction For(Action<string> handler, Func<JToken, object?>? convert = null) =>
        (isSuccess, answer) => handler(Of(isSuccess, answer, convert));

    /// <returns>A handler that answers the request of the bridge which waits under that callback id.</returns>
    /// <param name="convert">Makes the data from the platform's answer. Null takes it as it is.</param>
    public static ZorvHttp.ResponseAction ForRequest(string callbackId, Func<JToken, object?>? convert = null) => (isSuccess, answer) =>
    {
        string result;
        try
        {
            string data = isSuccess && convert != null ? SdkJson.Write(convert(SdkJson.Parse(answer))) : answer;
            result = Utils.BuildNativeResult(isSuccess, data, callbackId);
        }
        catch (JsonException)
        {
            // Without a result the bridge fails the request.
            result = SdkJson.Write(new { _callbackId = callbackId });
        }
        ApiManager.ExecuteCallback(result);
    };

    /// <param name="convert">As in <see cref="ForRequest"/>.</param>
    public static string Of(bool isSuccess, string answer, Func<JToken, object?>? convert = null)
    {
        try
        {
            var json = SdkJson.Parse(answer);
            return isSuccess ? Succeeded(convert is null ? json : convert(json)) : SdkJson.Write(new { result = false, error = json });
        }
        catch (JsonException)
        {
            return Failed(answer);
        }
    }

    public static string Succeeded(object? data) => SdkJson.Write(new { result = true, data });

    public static string Failed(string error) => SdkJson.Write(new { result = false, error });
}
