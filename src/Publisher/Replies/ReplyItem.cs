using Newtonsoft.Json.Linq;

namespace ZorvSDK.Core;

/// <summary>The base of the records that lie inside a reply record, mostly in its lists.</summary>
public abstract class ReplyItem<TSelf> : ReplyRecord where TSelf : ReplyItem<TSelf>, new()
{
    public static TSelf LoadObjectFromJsonData(JToken json) => (TSelf)new TSelf().LoadObjectFromJson(json);

    /// <returns>An empty list unless the value is an array.</returns>
    public static List<TSelf> LoadListFromJsonData(JToken? json) => ReplyReader.ReadList<TSelf>(json);
}
