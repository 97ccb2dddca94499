using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>How many refunded orders of one payment gateway must be paid again.</summary>
public sealed class RebillingInfo : ReplyItem<RebillingInfo>
{
    [ReplyKey("pg_id", ValueKind.IntFromText)] public int PgId { get; set; }
    [ReplyKey("count", ValueKind.IntFromText)] public int Count { get; set; }
}
