using Newtonsoft.Json.Linq;

namespace ZorvSDK.Core;

/// <summary>Converts one answer into a reply whose data is a <typeparamref name="T"/>. It fills one record, so it serves once.</summary>
public sealed class HttpReply<T> : IHttpReply where T : IHttpMessageBody, new()
{
    private readonly T replyClass = new();

    public Reply ResultToReply(bool isSuccess, string result) =>
        isSuccess ? SucceedDataToReply(result) : Reply.Build(Error.FromJson(result));

    public Reply ResultToReply(bool isSuccess, string result, ErrorDomain errorDomain)
    {
        var reply = ResultToReply(isSuccess, result);
        reply.Error?.Domain = (int)errorDomain;
        return reply;
    }

    public Reply ResultToReply(string result) => ResultToReply(SdkJson.Parse(result));

    public Reply ResultToReply(JToken result)
    {
        var answer = result.AsObject();
        var reply = answer.Require("result").AsBool()
            ? SucceedDataToReply(answer["data"].OrNull() ?? new JObject())
            : new Reply { Error = answer["error"].OrNull() is { } error ? Error.FromJson(error) : null };
        reply.CallbackId = answer[ApiManager.CallbackIdKey]?.AsText();
        return reply;
    }

    public Reply SucceedDataToReply(string? result) => SucceedDataToReply(SdkJson.Parse(result ?? "{}"));

    public Reply SucceedDataToReply(JToken result) => Reply.Build(replyClass.LoadObjectFromJson(result));
}
