/*
 * Splits the outcome of a restore into orders that succeeded and orders that failed. The first
 * list starts empty, the second starts as null.
 */
using ZorvSDK.Core;

namespace ZorvSDK.Base.PaymentV2;

public sealed class ReplyRestore : ReplyRecord
{
    [ReplyKey("success")] public List<OrderDatum> SuccessData { get; set; } = [];
    [ReplyKey("fail")] public List<FailDatum>? FailData { get; set; }
}
