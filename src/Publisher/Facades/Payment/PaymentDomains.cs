using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>The error domains of the operations that both payment versions have.</summary>
public sealed record PaymentDomains(
    ErrorDomain GetItems,
    ErrorDomain GetItemQuotas,
    ErrorDomain GetMyWarehouseItems,
    ErrorDomain GetAbnormalRefundPolicyInfo,
    ErrorDomain ShowAbnormalRefund,
    ErrorDomain ShowAbnormalRefundAlert,
    ErrorDomain ShowAbnormalRefundRestriction);
