using System.Globalization;
using ZorvSDK.Sts;
using ZorvSDK.Sts.Model;

namespace ZorvSDK.Core;

public sealed partial class Error
{
    /// <summary>Reads the error element in the body of a token-service message.</summary>
    public static Error FromMessage(ErrorDomain domain, StsMessage message)
    {
        var element = StsMessageBody.Parse(message.body);
        return new Error
        {
            Domain = (int)domain,
            Code = int.Parse(element.Attribute("code")?.Value ?? "0", CultureInfo.InvariantCulture),
            Message = element.Attribute("text")?.Value,
        };
    }
}
