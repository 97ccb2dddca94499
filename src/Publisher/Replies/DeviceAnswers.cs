using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZorvSDK.Core;

/// <summary>Converts answers without ever throwing, so that every waiting caller gets a reply.</summary>
internal static class DeviceAnswers
{
    public static Reply ReadAnswer(this IHttpReply converter, string answer, ErrorDomain domain) =>
        Read(() => converter.ResultToReply(answer), domain);

    /// <summary>Reads the outcome of a REST request. An error keeps the domain that the answer gives.</summary>
    public static Reply ReadResult<T>(this HttpReply<T> converter, bool isSuccess, string answer) where T : IHttpMessageBody, new() =>
        Read(() => converter.ResultToReply(isSuccess, answer), default);

    /// <param name="answer">Null when the text was no JSON object.</param>
    public static Reply ReadAnswer(this IHttpReply converter, JObject? answer, ErrorDomain domain) =>
        Read(() => converter.ResultToReply(answer ?? throw new JsonException("It is no JSON object")), domain);

    public static Reply Read(Func<Reply> convert, ErrorDomain domain)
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
            string request = domain == default ? "a REST request" : $"{domain}";
            string message = LogSecrets.Mask($"The answer to {request} cannot be read: {error.Message}");
            Log.Error(message);
            return Reply.Build(Error.Build(domain, ErrorCode.ERR_INVALID_RESPONSE_DATA, message));
        }
    }
}
