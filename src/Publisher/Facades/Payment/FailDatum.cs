using ZorvSDK.Core;

namespace ZorvSDK.Base.PaymentV2;

/// <summary>An order that could not be restored.</summary>
public sealed class FailDatum : ReplyItem<FailDatum>
{
    [ReplyKey("error")] public Error? error { get; set; }
    [ReplyKey("goods_key")] public string? goodsKey { get; set; }

    public override string ToString() => $"[FailDatum: GoodsKey={goodsKey}, ...]";
}
