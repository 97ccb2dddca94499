using Newtonsoft.Json.Linq;

namespace ZorvSDK.Core;

/// <summary>Turns one answer of the device SDK or of the REST client into a <see cref="Reply"/>.</summary>
public interface IHttpReply
{
    /// <summary>Converts a REST result and gives its error the domain.</summary>
    Reply ResultToReply(bool isSuccess, string result, ErrorDomain errorDomain);

    /// <summary>Converts an answer of the device SDK.</summary>
    Reply ResultToReply(string result);

    Reply ResultToReply(JToken result);

    Reply SucceedDataToReply(string? result);

    Reply SucceedDataToReply(JToken result);

    /// <summary>A new converter for the reply record of that type.</summary>
    static IHttpReply For(Type replyType) => (IHttpReply)Activator.CreateInstance(typeof(HttpReply<>).MakeGenericType(replyType))!;
}
