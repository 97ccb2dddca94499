/*
 * Sends the two coupon requests and turns their answers into reply records through
 * ZorvHttp.ReplyTo. Both leave the token type Unknown, which JWTHeader settles when it signs: the
 * session's if one is ready, otherwise the app's.
 */
using ZorvSDK.Base;

namespace ZorvSDK.Core;

/// <summary>Lists and redeems the player's coupons without the device SDK.</summary>
public sealed class Coupon
{
    public void GetConsumedCoupons(int pageIndex, int pageSize, ZorvCallback? callback)
    {
        var parameters = new OrderedDictionary<string, object?> { ["page_index"] = pageIndex, ["page_size"] = pageSize };
        ZorvHttp.Instance.GET(
            "/mobile_coupon/v1.0/user_coupons", JWTHeader.Create(AccessTokenType.Unknown), parameters,
            ZorvHttp.ReplyTo<ReplyGetConsumedCoupons>(callback), UriType.API);
    }

    public void ConsumeCoupon(string couponKey, RecipientInfo recipientInfo, ZorvCallback? callback)
    {
        ArgumentNullException.ThrowIfNull(recipientInfo);
        var parameters = new OrderedDictionary<string, object?>
        {
            ["game_server_id"] = recipientInfo.ServerId,
            ["char_key"] = recipientInfo.CharacterKey,
            ["char_name"] = recipientInfo.CharacterName,
        };
        // The key becomes one segment of the path and is escaped for that: "A/B" goes out as
        // "A%2FB".
        ZorvHttp.Instance.POST(
            $"/mobile_coupon/v1.0/coupon/{Uri.EscapeDataString(couponKey)}/redeem", JWTHeader.Create(AccessTokenType.Unknown), parameters,
            ZorvHttp.ReplyTo<ReplyConsumeCoupon>(callback), UriType.API);
    }
}
