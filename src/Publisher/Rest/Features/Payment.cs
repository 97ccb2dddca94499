/*
 * Sends requests for item quotas, warehouse items and the abnormal refund policy, and turns each
 * answer into its reply record through ZorvHttp.ReplyTo. The token type stays Unknown, so
 * JWTHeader picks session or app when it signs.
 */
using ZorvSDK.Base;

namespace ZorvSDK.Core;

/// <summary>Reads what the platform knows about the player's purchases, without the device SDK.</summary>
public class Payment
{
    /// <summary>The payment gateways.</summary>
    public enum PG_ID
    {
        /// <summary>
        /// The number goes to the platform as "pg_id", so the order must stay: Apple is 2, OneStore
        /// 3, Google_2 4.
        /// </summary>
        Google = 1,
        Apple,
        OneStore,
        Google_2,
    }

    public void GetItemQuotas(List<string> goodsKeys, RecipientInfo? recipientInfo, ZorvCallback? callback)
    {
        var parameters = new OrderedDictionary<string, object?> { ["pg_id"] = (int)PG_ID.Google, ["pg_goods_keys"] = goodsKeys };
        // The recipient is optional and adds its fields beside the others. Add throws if one of
        // them repeats a key already there.
        foreach (var (key, value) in recipientInfo?.ToParameter() ?? [])
            parameters.Add(key, value);
        Post<ReplyGetItemQuotas>("/pay/v1.0/payments/quota", parameters, callback);
    }

    /// <param name="parameters">The conditions under "parameters", and the page under "pageIndex" and "pageSize".</param>
    public void GetMyWarehouseItems(Dictionary<string, object?> parameters, ZorvCallback? callback)
    {
        // A null under "parameters" is refused here, while a key that is missing altogether makes
        // the indexer throw KeyNotFoundException.
        var body = Utils.ToDictionary<string, object?>(parameters["parameters"] ?? throw new ArgumentNullException(nameof(parameters)));
        // The conditions must not hold page_index or page_size themselves, or Add throws.
        body.Add("page_index", parameters["pageIndex"]);
        body.Add("page_size", parameters["pageSize"]);
        Post<ReplyGetMyWarehouseItems>("/warehouse/v1.0/my/items", body, callback);
    }

    public void GetAbnormalRefundPolicyInfo(ZorvCallback? callback) => ZorvHttp.Instance.GET(
        "/pay/v1.0/payments/rebilling/count", JWTHeader.Create(AccessTokenType.Unknown), new Dictionary<string, object?>(),
        ZorvHttp.ReplyTo<ReplyGetAbnormalRefundPolicyInfo>(callback), UriType.API);

    private static void Post<T>(string path, IReadOnlyDictionary<string, object?> body, ZorvCallback? callback) where T : IHttpMessageBody, new() =>
        ZorvHttp.Instance.POST(path, JWTHeader.Create(AccessTokenType.Unknown), body, ZorvHttp.ReplyTo<T>(callback), UriType.API);
}
