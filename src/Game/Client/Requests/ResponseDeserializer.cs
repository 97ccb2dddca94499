/*
 * Decodes HTTP bodies and socket argument lists into typed records and gives the callback either
 * an error or a record, with null for the other. Both entry points decode inside a try, so
 * malformed input becomes a logged parsing error. They share one set of serializer settings and
 * one detached record context, which Read puts in force for the time of each decoding.
 */
using System.Text.RegularExpressions;
using Brask.Client.Model;
using Brask.Pellam;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Client;

/// <summary>Decodes answers and server events. It runs on the transport's threads.</summary>
public static partial class ResponseDeserializer
{
    private const int MaxLoggedLength = 500;

    private static readonly JsonSerializerSettings settings = JsonConfig.ServerRecords();

    // The client's own record context reads the service locator, which belongs to the main thread.
    private static readonly RecordContext detached = new();

    public static void DeserializeHTTPResponse<T>(RequestBuilder? request, string text, Action<ResponseError?, T?> callback)
        where T : BaseResponseWrapper
    {
        T? envelope = null;
        ResponseError? error;
        try
        {
            // An empty body or a bare JSON null decodes to null; throwing here sends it down the
            // same path as malformed text.
            envelope = JsonDeserialize<T>(text) ?? throw new JsonSerializationException("The body is empty.");
            error = SilenceIfBackground(envelope.error, request);
        }
        catch (Exception failure)
        {
            LogManager.LogError("Error parsing response -> " + failure, LogChannel.SERVER);
            error = ResponseError.ParsingError();
        }
        // The callback runs outside the try, so an exception of its own is not taken for a parsing
        // error and can't cause a second call.
        callback(error, error == null ? envelope : null);
    }

    /// <param name="arguments">The error or null, then the result.</param>
    public static void DeserializeSocketResponse<T>(RequestBuilder? request, IReadOnlyList<JToken> arguments, Action<ResponseError?, T?> callback)
        where T : class
    {
        T? result = null;
        ResponseError? error = null;
        try
        {
            // A list that is too short throws at the index and so also ends as a parsing error.
            if (arguments[0].Type == JTokenType.Null)
                result = Read<T>(arguments[1].CreateReader()) ?? throw new JsonSerializationException("The answer is empty.");
            else
                error = SilenceIfBackground(ReadError(arguments[0]), request);
        }
        catch (Exception failure)
        {
            LogManager.LogError($"Error parsing response {ToLogText(arguments)} EX -> {failure} as {typeof(T).Name}", LogChannel.SERVER);
            error = ResponseError.ParsingError();
        }
        callback(error, result);
    }

    /// <summary>
    /// Text that looks like a date stays text; by default the reader would turn it into a date
    /// token.
    /// </summary>
    public static T? JsonDeserialize<T>(string json) => Read<T>(new JsonTextReader(new StringReader(json)) { DateParseHandling = DateParseHandling.None });

    private static T? Read<T>(JsonReader reader)
    {
        using (RecordContext.Use(detached))
        using (reader)
            return JsonSerializer.CreateDefault(settings).Deserialize<T>(reader);
    }

    /// <summary>
    /// An error arrives either as an object or as a string that itself holds JSON, which is parsed
    /// as a document of its own. A string that isn't JSON throws, and the caller reports a parsing
    /// error.
    /// </summary>
    private static ResponseError ReadError(JToken error) =>
        (error.Type == JTokenType.String ? JsonDeserialize<ResponseError>((string)error!) : Read<ResponseError>(error.CreateReader()))
        ?? throw new JsonSerializationException("The error is empty.");

    private static ResponseError? SilenceIfBackground(ResponseError? error, RequestBuilder? request)
    {
        if (request is { IsBackground: true })
            error?.silent = true;
        return error;
    }

    private static string ToLogText(IReadOnlyList<JToken> arguments)
    {
        // Masking comes before cutting: a value cut at the limit would lose its closing quote, and
        // the pattern would no longer match it.
        string json = Secrets().Replace(JsonConvert.SerializeObject(arguments), "$1\"…\"");
        return json.Length <= MaxLoggedLength ? json : json[..MaxLoggedLength] + "…";
    }

    /// <summary>
    /// Matches a key that ends in one of the words, in any case, so "auth_token":"abc" is logged as
    /// "auth_token":"…". It relies on the serializer writing no space after the colon. The last
    /// plus only keeps the pattern from ending in a quote, which the raw string literal could not
    /// hold.
    /// </summary>
    [GeneratedRegex("""("\w*(?:token|password|access_code)":)"[^"]*"+""", RegexOptions.IgnoreCase)]
    private static partial Regex Secrets();
}
