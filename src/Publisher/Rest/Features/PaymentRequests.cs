/*
 * Builds the payment requests once for several reply types: the caller names the record as TReply,
 * and ZorvHttp.ReplyTo fills it from the answer. Two of the methods collect a body and send it
 * through Post; the refund policy is a plain GET.
 */
using ZorvSDK.Base;

namespace ZorvSDK.Core;

/// <summary>The requests of both payment versions. The versions differ only in their reply records.</summary>
internal static class PaymentRequests
{
    /// <summary>
    /// TReply occurs in no argument, so the compiler cannot infer it and each call has to name it.
    /// The gateway is a plain Enum so that callers can pass an enum type of their own.
    /// </summary>
    public static void GetItemQuotas<TReply>(Enum paymentGateway, List<string> goodsKeys, RecipientInfo? recipientInfo, ZorvCallback? callback)
        where TReply : IHttpMessageBody, new()
    {
        // The gateway goes in as the enum value, so the serialiser decides its written form.
        var parameters = new OrderedDictionary<string, object?> { ["pg_id"] = paymentGateway, ["pg_goods_keys"] = goodsKeys };
        foreach (var (key, value) in recipientInfo?.ToParameter() ?? [])
            parameters.Add(key, value);
        Post<TReply>("/pay/v1.0/payments/quota", parameters, callback);
    }

    /// <param name="arguments">"parameters", which is a dictionary, "pageIndex" and "pageSize".</param>
    public static void GetMyWarehouseItems<TReply>(IReadOnlyDictionary<string, object?> arguments, ZorvCallback? callback)
        where TReply : IHttpMessageBody, new()
    {
        // Both page entries and "parameters" must be present in the arguments, since the indexer
        // throws on a missing key. The conditions may not already contain page_index or page_size.
        var parameters = Utils.ToDictionary<string, object?>(arguments["parameters"] ?? throw new ArgumentNullException(nameof(arguments)));
        parameters.Add("page_index", arguments["pageIndex"]);
        parameters.Add("page_size", arguments["pageSize"]);
        Post<TReply>("/warehouse/v1.0/my/items", parameters, callback);
    }

    public static void GetAbnormalRefundPolicyInfo<TReply>(ZorvCallback? callback) where TReply : IHttpMessageBody, new() => ZorvHttp.Instance.GET(
        "/pay/v1.0/payments/rebilling/count", JWTHeader.Create(AccessTokenType.Unknown), new Dictionary<string, object?>(),
        ZorvHttp.ReplyTo<TReply>(callback), UriType.API);

    private static void Post<TReply>(string path, IReadOnlyDictionary<string, object?> parameters, ZorvCallback? callback)
        where TReply : IHttpMessageBody, new() =>
        ZorvHttp.Instance.POST(path, JWTHeader.Create(AccessTokenType.Unknown), parameters, ZorvHttp.ReplyTo<TReply>(callback), UriType.API);
}
