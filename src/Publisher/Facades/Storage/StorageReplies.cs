/*
 * Gives the storage calls their reply types, from the text of one object to lists of buckets and
 * objects, together with the bucket, metadata and access entries inside them. The properties are
 * filled through their keys, and lists without an initial value are null on a new object.
 */
using ZorvSDK.Core;

namespace ZorvSDK.Base;

// The reply records of the cloud storage.

public sealed class ReplyGetBucket : ReplyRecord
{
    [ReplyKey("metadata")] public BucketMetadata? Metadata { get; set; }
}

public sealed class ReplyGetBuckets : ReplyRecord
{
    /// <summary>
    /// Is read from the reply and not counted, so it need not equal the number of entries in
    /// Buckets, which were asked for by page.
    /// </summary>
    [ReplyKey("total", ValueKind.IntFromText)] public int TotalCount { get; set; }
    [ReplyKey("buckets")] public List<Bucket>? Buckets { get; set; }
}

public sealed class ReplyGetBucketObject : ReplyRecord
{
    [ReplyKey("value")] public string? Value { get; set; }
}

public sealed class ReplyGetBucketObjects : ReplyRecord
{
    [ReplyKey("total", ValueKind.IntFromText)] public int TotalCount { get; set; }
    [ReplyKey("objects")] public List<BucketObject>? Objects { get; set; }
}

public sealed class ReplyGetMultipleBucketObjects : ReplyRecord
{
    /// <summary>
    /// There is no total here, because the objects are asked for by address and not by page.
    /// </summary>
    [ReplyKey("objects")] public List<BucketObject>? Objects { get; set; }
}

public sealed class Bucket : ReplyItem<Bucket>
{
    [ReplyKey("name", Required = true)] public string Name { get; set; } = "";
}

public sealed class BucketMetadata : ReplyRecord
{
    /// <summary>
    /// Is required because a DateTime cannot be null: left unset it would read as the first day of
    /// year 1.
    /// </summary>
    [ReplyKey("registered", Required = true)] public DateTime RegisteredAt { get; set; }
    [ReplyKey("acl")] public List<BucketAcl>? Acl { get; set; }
}

/// <summary>Who may do what with a bucket.</summary>
public sealed class BucketAcl : ReplyItem<BucketAcl>
{
    [ReplyKey("app_id")] public string? AppId { get; set; }
    [ReplyKey("user_id")] public string? UserId { get; set; }
    [ReplyKey("game_account_id")] public string? GameAccountId { get; set; }
    [ReplyKey("app_group_id")] public string? AppGroupId { get; set; }
    /// <summary>
    /// Is a text, as is Everyone, and not a bool, so it cannot be used as a condition directly.
    /// </summary>
    [ReplyKey("authenticated")] public string? Authenticated { get; set; }
    [ReplyKey("everyone")] public string? Everyone { get; set; }
    [ReplyKey("app_group_code")] public string? AppGroupCode { get; set; }
    [ReplyKey("role")] public string? Role { get; set; }
}
