using Newtonsoft.Json.Linq;

namespace ZorvSDK.Core;

/// <summary>The base of the reply records. A record only declares its properties, each with a <see cref="ReplyKeyAttribute"/>.</summary>
public abstract class ReplyRecord : IHttpMessageBody
{
    public IHttpMessageBody LoadObjectFromJson(string json) => LoadObjectFromJson(SdkJson.Parse(json));

    public virtual IHttpMessageBody LoadObjectFromJson(JToken json) => ReplyReader.Fill(this, json);
}
