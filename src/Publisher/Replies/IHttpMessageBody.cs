using Newtonsoft.Json.Linq;

namespace ZorvSDK.Core;

/// <summary>A reply record that loads itself from JSON.</summary>
public interface IHttpMessageBody : IMessageBody
{
    IHttpMessageBody LoadObjectFromJson(string json);

    /// <returns>The loaded record.</returns>
    IHttpMessageBody LoadObjectFromJson(JToken json);
}
