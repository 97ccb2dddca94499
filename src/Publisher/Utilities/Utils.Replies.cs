/*
 * Builds ready-made failure replies, and JSON answers in the shape that a device gives. The fixed
 * replies pass their text through Failure, which sets only a message, while GetUnknownErrorReply
 * also gives a domain and a code. BuildNativeResult wraps a parsed REST result instead, and leaves
 * the renaming of error members to NativeError.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZorvSDK.Core;

public static partial class Utils
{
    private const string EditorMessage = "This method is not running on Editor. Run on device only.";

    public static string GetErrorMessageForAndroid() => WrongPlatformMessage("Android");

    public static string GetErrorMessageForIos() => WrongPlatformMessage("iOS");

    public static string GetErrorMessageForAndroidIos() => WrongPlatformMessage("Android, iOS");

    public static Reply GetErrorReplyForAndroid() => Failure(GetErrorMessageForAndroid());

    public static Reply GetErrorReplyForIos() => Failure(GetErrorMessageForIos());

    public static Reply GetErrorReplyForAndroidIos() => Failure(GetErrorMessageForAndroidIos());

    public static Reply GetErrorReplyForAndroidDevice() => Failure("This method should run on Android device.");

    public static Reply GetErrorReplyForIOSDevice() => Failure("This method should run on iOS device.");

    public static Reply GetErrorReplyForInvalidParameters() => GetErrorReplyForAndroidDevice();

    public static Reply GetErrorReplyForEngineEditor() => Failure(EditorMessage);

    public static Reply GetErrorReplyForAndroidException(string exceptionMessage) => Failure(exceptionMessage);

    /// <summary>
    /// The stack trace goes into the message itself, after a line break, so whoever shows this
    /// message shows the trace too.
    /// </summary>
    public static Reply GetUnknownErrorReply(ErrorDomain errorDomain, Exception ex) =>
        Reply.Build(Error.Build(errorDomain, ErrorCode.ERR_UNKNOWN, $"{ex.Message}\n{ex.StackTrace}"));

    public static string GetErrorJsonStringForEngineEditor() =>
        SdkJson.Write(new { result = false, error = new { description = EditorMessage } });

    /// <summary>Gives a REST result the shape of a device answer, so that the dispatcher can deliver it.</summary>
    public static string BuildNativeResult(bool isSuccess, string resultString, string callbackId)
    {
        var result = SdkJson.Parse(resultString);
        // The callback id travels inside the answer, because the text is all that the dispatcher
        // gets to find the waiting callback.
        var answer = new JObject { ["result"] = isSuccess, [ApiManager.CallbackIdKey] = callbackId };
        if (isSuccess)
            answer["data"] = result;
        else
            answer["error"] = NativeError(result.AsObject());
        return answer.ToString(Formatting.None);
    }

    /// <summary>
    /// Takes the first member present of each pair, and leaves out what neither gives:
    /// {"code":404,"message":"gone"} becomes code 404, domain 404 and message "gone". A member that
    /// holds a JSON null still counts as present. Json.NET clones a token that already has a
    /// parent, so restError keeps its own.
    /// </summary>
    private static JObject NativeError(JObject restError)
    {
        var error = new JObject();
        // A REST result has no domain, so its code stands in.
        if ((restError["error"] ?? restError["code"]) is { } code)
            (error["code"], error["domain"]) = (code, code);
        if ((restError["text"] ?? restError["message"]) is { } text)
            error["message"] = text;
        return error;
    }

    private static string WrongPlatformMessage(string platforms) =>
        $"This method is not running on this platform. Run on device({platforms}) only.";

    private static Reply Failure(string message) => Reply.Build(new Error { Message = message });
}
