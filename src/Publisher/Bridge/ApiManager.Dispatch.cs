using System.Runtime.ExceptionServices;
using System.Text.RegularExpressions;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZorvSDK.Core;

// The registry of pending requests. A request leaves it before its callback runs, so none is answered twice.
public sealed partial class ApiManager
{
    private static readonly Dictionary<string, RequestData> apiRequestDict = [];

    public static int PendingCount => apiRequestDict.Count;

    [GeneratedRegex("""  "_callbackId" \s* : \s* "([^"]+)"  """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex CallbackIdMember { get; }

    public static RequestData? GetRequestData(string? callbackId) => apiRequestDict.GetValueOrDefault(callbackId ?? "");

    public RequestData? GetRequestData() => GetRequestData(callbackId);

    /// <summary>Hands an answer of the device SDK to the request that it names. Other answers are ignored.</summary>
    public static void ExecuteCallback(string resultJson)
    {
        Utils.DebugLog($"ExecuteCallback ResultJson: \"{resultJson}\"");
        var answer = ParseAnswer(resultJson);
        // Broken JSON often still shows its id, and then the request needn't wait for ever.
        string id = answer is null ? CallbackIdMember.Match(resultJson).Groups[1].Value : $"{answer[CallbackIdKey]}";

        if (Remove(id) is { ReplyClass: { } converter } request)
            request.Answer(converter.ReadAnswer(answer, request.Domain));
    }

    /// <summary>Answers at once with a reply that was built on this side.</summary>
    public void ExecuteCallback(Reply reply)
    {
        if (!reply.IsSucceed)
            (reply.Error ??= new Error()).Domain = (int)errorDomain;

        var request = Remove(callbackId);
        if (request is { ExistCallback: false })
            Utils.DebugLog("Exception : Could not find callback");
        request?.Answer(reply);
    }

    /// <summary>Answers a pending request with a failure.</summary>
    /// <param name="isThrowException">Throws the error again, instead of logging it, when there is no callback.</param>
    public void ExcuteException(string callbackId, ErrorCode code, Exception error, bool isThrowException)
    {
        if (Remove(callbackId) is { ExistCallback: true } request)
            request.Answer(Reply.Build(Error.Build(errorDomain, code, error.Message)));
        else if (isThrowException)
            ExceptionDispatchInfo.Throw(error);
        else
            Utils.DebugLog(error.Message);
    }

    private static JObject? ParseAnswer(string resultJson)
    {
        try
        {
            return SdkJson.ParseObject(resultJson);
        }
        catch (JsonException error)
        {
            Log.Error($"Invalid Result JsonString: {error.Message}");
            return null;
        }
    }

    private static RequestData? Remove(string callbackId)
    {
        apiRequestDict.Remove(callbackId, out var request);
        request?.ReleaseIntPtr();
        return request;
    }

    public sealed class RequestData(ZorvCallback? callback, IHttpReply? replyClass, ErrorDomain domain)
        : Core.RequestData(callback, replyClass)
    {
        public ErrorDomain Domain { get; } = domain;

        public CallbackEvent? ActionBeforeInvokingCallback { get; set; }

        public bool ExistCallback => Callback != null;

        internal override void Answer(Reply reply)
        {
            if (ActionBeforeInvokingCallback is { } before)
                LogExceptions(before.Invoke);
            base.Answer(reply);
        }
    }
}
