using Newtonsoft.Json;

namespace ZorvSDK.Core;

/// <summary>An older request helper with a registry of its own. The facades use <see cref="ApiManager"/>.</summary>
public sealed class SdkParams
{
    public const string CallbackName = "callback";
    public const string CallbackIdKey = ApiManager.CallbackIdKey;

    private readonly OrderedDictionary<string, object?> _params = [];
    private readonly OrderedDictionary<string, string> _invalidParams = [];
    private readonly ErrorDomain errorDomain;

    public SdkParams()
    {
    }

    public SdkParams(ZorvCallback? callback)
    {
        if (callback != null)
            CallbackDict.Add(CallbackId, callback);
    }

    public SdkParams(ZorvCallback? callback, IHttpMessageBody replyMaker, ErrorDomain domain)
        : this(callback, replyMaker.GetType(), domain)
    {
    }

    public SdkParams(ZorvCallback? callback, Type replyType, ErrorDomain currentDomain)
    {
        errorDomain = currentDomain;
        ApiRequestDict.Add(CallbackId, new RequestData(callback, IHttpReply.For(replyType)));
    }

    public SdkParams(IEnumerable<string> names)
    {
        foreach (string name in names)
            _params.Add(name, null);
    }

    public static Dictionary<string, ZorvCallback> CallbackDict { get; } = [];

    public static Dictionary<string, RequestData> ApiRequestDict { get; } = [];

    public string CallbackId { get; set; } = Guid.NewGuid().ToString();

    public bool IsInvalid { get; private set; }

    public void Set(string key, object? value, Required required = Required.N, bool resultForAdditionalCondition = true)
    {
        _params.Add(key, value);
        CheckParam(key, value, required, resultForAdditionalCondition);
    }

    /// <summary>Adds a parameter without checking it.</summary>
    public void Set(string key, object? value, object? paramOption) => _params.Add(key, value);

    public void CheckParam(string key, object? value, Required required, bool resultForAdditionalCondition)
    {
        string? failure = value switch
        {
            null => required == Required.Y ? ArgumentExceptionMessage.ForNull : null,
            _ when !resultForAdditionalCondition => ArgumentExceptionMessage.ForInvalid,
            "" => ArgumentExceptionMessage.ForEmpty,
            _ => null,
        };
        if (failure != null)
            handleInvalidParam(key, value, failure);
    }

    public void handleInvalidParam(string key, object? value, string message)
    {
        IsInvalid = true;
        _invalidParams.Add(key, message);
    }

    /// <summary>Reports invalid parameters to the request's callback.</summary>
    public bool Verify()
    {
        if (!IsInvalid)
            return true;

        string summary = string.Join(",", _invalidParams.Select(entry => $" '{entry.Key}' {entry.Value} "));
        if (string.IsNullOrEmpty(CallbackId))
            Utils.DebugLog($"ArgumentException : {summary}");
        else
            ExecuteCallbackForException(CallbackId, summary);
        return false;
    }

    public string ToAndroid()
    {
        _params.Add(CallbackIdKey, CallbackId);
        return ToJson();
    }

    public IntPtr ToIOS() =>
        (GetRequestData() ?? throw new InvalidOperationException("The request is not registered")).GetIntPtr(ToAndroid());

    public string ToJson() => SdkJson.Write(new { Params = _params });

    public string ToOrgJson() => SdkJson.Write(_params);

    public RequestData? GetRequestData() => ApiRequestDict.GetValueOrDefault(CallbackId ?? "");

    public static void ExecuteCallback(string resultJson)
    {
        Utils.DebugLog($"ExecuteCallback : {resultJson}");
        try
        {
            var answer = SdkJson.ParseObject(resultJson);
            if (Remove($"{answer[CallbackIdKey]}") is { ReplyClass: { } converter } request)
                request.Answer(converter.ReadAnswer(answer, default));
        }
        catch (JsonException error)
        {
            Utils.DebugLog($"JsonException on SdkParams.ExcuteCallback(resultJson : {resultJson}, {error.Message}");
        }
    }

    public void ExecuteCallbackForException(string? callbackId, string exceptionMessage)
    {
        var request = Remove(callbackId ?? "");
        if (request is { Callback: null })
            Utils.DebugLog($"ArgumentException : {exceptionMessage}");
        request?.Answer(Reply.Build(Error.Build(errorDomain, ErrorCode.ERR_INVALID_PARAMETER, exceptionMessage)));
    }

    private static RequestData? Remove(string callbackId)
    {
        CallbackDict.Remove(callbackId);
        ApiRequestDict.Remove(callbackId, out var request);
        request?.ReleaseIntPtr();
        return request;
    }
}
