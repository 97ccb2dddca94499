/*
 * Carries the answers to redeeming a coupon and to listing the redeemed ones. The list nests three
 * levels: ReplyGetConsumedCoupons holds UserCoupon items, and each of those holds its CouponGoods.
 * ReplyKey gives the JSON name of each value.
 */
using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

// The reply records of the coupons.

public sealed class ReplyConsumeCoupon : ReplyRecord
{
    [ReplyKey("coupon_key")] public string? CouponKey { get; set; }
    [ReplyKey("user_coupon_id")] public string? UserCouponId { get; set; }
}

public sealed class ReplyGetConsumedCoupons : ReplyRecord
{
    [ReplyKey("total_count", ValueKind.IntFromText)] public int TotalCount { get; set; }
    /// <summary>
    /// May be null, so check it before a loop; the same goes for CouponGoodsList.
    /// </summary>
    [ReplyKey("user_coupons")] public List<UserCoupon>? UserCoupons { get; set; }
}

/// <summary>A coupon that the player has redeemed.</summary>
public sealed class UserCoupon : ReplyItem<UserCoupon>
{
    [ReplyKey("user_coupon_id")] public string? Id { get; set; }
    [ReplyKey("issue_id", ValueKind.IntFromText)] public int IssueId { get; set; }
    [ReplyKey("issue_name")] public string? IssueName { get; set; }
    [ReplyKey("app_group_code")] public string? AppGroupCode { get; set; }
    [ReplyKey("game_account_id")] public string? GameAccountId { get; set; }
    [ReplyKey("user_id")] public string? UserId { get; set; }
    [ReplyKey("coupon_key")] public string? CouponKey { get; set; }
    /// <summary>
    /// A short, like the status below, so a code must lie between -32768 and 32767.
    /// </summary>
    [ReplyKey("coupon_type", ValueKind.IntFromText)] public short CouponType { get; set; }
    [ReplyKey("coupon_status", ValueKind.IntFromText)] public short CouponStatus { get; set; }
    /// <summary>
    /// Stays the text that came, as does Registered; nothing here turns it into another type.
    /// </summary>
    [ReplyKey("coupon_status_changed")] public string? CouponStatusChanged { get; set; }
    [ReplyKey("coupon_goods_list")] public List<CouponGoods>? CouponGoodsList { get; set; }
    [ReplyKey("registered")] public string? Registered { get; set; }
}

/// <summary>
/// The goods' only value is their id, and it is marked Required.
/// </summary>
public sealed class CouponGoods : ReplyItem<CouponGoods>
{
    [ReplyKey("goods_id", ValueKind.IntFromText, Required = true)] public int Id { get; set; }

    /// <returns>New goods; these stay as they are.</returns>
    public override IHttpMessageBody LoadObjectFromJson(JToken json) => ReplyReader.Fill(new CouponGoods(), json);
}
