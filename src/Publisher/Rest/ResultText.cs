using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZorvSDK.Core;

/// <summary>The JSON texts with which the older REST classes answer: "result", then "data" or "error".</summary>
internal static class ResultText
{
    /// <returns>A handler that writes the text and passes it on.</returns>
    public static ZorvHttp.ResponseAction For(Action<string> handler, Func<JToken, object?>? convert = null) =>
        (isSuccess, answer) => handler(Of(isSuccess, answer, convert));

    /// <param name="convert">Makes the data from the platform's answer. Null takes it as it is.</param>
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
