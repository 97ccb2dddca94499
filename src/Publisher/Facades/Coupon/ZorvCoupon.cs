using System.Globalization;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>Redeems coupons, and lists those that the player has redeemed.</summary>
public sealed class ZorvCoupon : SdkSingleton<ZorvCoupon>
{
    /// <param name="pageIndex">Counts from 1.</param>
    public void GetConsumedCoupons(int pageIndex, int pageSize, ZorvCallback? callback)
    {
        var request = Request<ReplyGetConsumedCoupons>(ErrorDomain.GET_CONSUMED_COUPONS, callback);
        request.Param(pageIndex).Range(1, int.MaxValue);
        request.Param(pageSize).Range(1, int.MaxValue);
        SendParams(request, "getConsumedCoupons");
    }

    /// <param name="recipientInfo">The character who is to get the goods. Null leaves them to the account.</param>
    public void ConsumeCoupon(string couponKey, RecipientInfo? recipientInfo, ZorvCallback? callback)
    {
        var request = Request<ReplyConsumeCoupon>(ErrorDomain.CONSUME_COUPON, callback);
        request.Param(couponKey).NotEmptyString();
        request.OptParam("gameServerId", recipientInfo is { ServerId: > 0 and var id } ? id.ToString(CultureInfo.InvariantCulture) : null);
        request.OptParam("characterKey", recipientInfo?.CharacterKey);
        request.OptParam("characterName", recipientInfo?.CharacterName);
        SendParams(request, "consumeCoupon");
    }
}
