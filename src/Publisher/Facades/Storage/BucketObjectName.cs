using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>The address of one value in the cloud storage.</summary>
public sealed class BucketObjectName(string? bucketName, string? objectName) : ReplyRecord
{
    public BucketObjectName() : this(null, null)
    {
    }

    [ReplyKey("bucket_name")] public string? BucketName { get; set; } = bucketName;
    [ReplyKey("object_name")] public string? ObjectName { get; set; } = objectName;

    /// <summary>Gives the values themselves, not their addresses.</summary>
    public static List<BucketObject> LoadListFromJsonData(JToken? json) => BucketObject.LoadListFromJsonData(json);
}
