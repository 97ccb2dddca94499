/*
 * Holds one stored value with its name and its bucket. LoadObjectFromJson picks the name from one
 * of two keys itself and leaves the properties with a ReplyKey to the base class.
 */
using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>One value in the cloud storage.</summary>
public sealed class BucketObject : ReplyItem<BucketObject>
{
    /// <summary>"name" goes before "object_name".</summary>
    public string? Name { get; set; }

    [ReplyKey("bucket_name")] public string? BucketName { get; set; }
    [ReplyKey("value", ValueKind.OrNull)] public string? Value { get; set; }

    public override IHttpMessageBody LoadObjectFromJson(JToken json)
    {
        // With "name" set to "a" and "object_name" set to "b" the result is "a". The second key is
        // used only if the first is missing, and with neither the old name stays.
        Name = (json.AsObject()["name"] ?? json["object_name"])?.AsText() ?? Name;
        return base.LoadObjectFromJson(json);
    }
}
