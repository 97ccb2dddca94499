using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZorvSDK.Core;

/// <summary>Converts device answers without ever throwing, so that every waiting caller gets a reply.</summary>
internal static class DeviceAnswers
{
    public static Reply ReadAnswer(this IHttpReply converter, string answer, ErrorDomain domain) =>
        Read(() => converter.ResultToReply(answer), domain);

    /// <param name="answer">Null when the text was no JSON object.</param>
    public static Reply ReadAnswer(this IHttpReply converter, JObject? answer, ErrorDomain domain) =>
        Read(() => converter.ResultToReply(answer ?? throw new JsonException("It is no JSON object")), domain);

    private static Reply Read(Func<Reply> convert, ErrorDomain domain)
    {
        try
        {
            var reply = convert();
            if (!reply.IsSucceed)
                reply.Error ??= Error.Build(domain, ErrorCode.ERR_UNKNOWN, "The device SDK gave no reason");
            return reply;
        }
        catch (Exception error)
        {
            string message = LogSecrets.Mask($"The answer to {domain} cannot be read: {error.Message}");
            Log.Error(message);
            return Reply.Build(Error.Build(domain, ErrorCode.ERR_INVALID_RESPONSE_DATA, message));
        }
    }
}
