using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>The error domains of the operations on the remote configuration.</summary>
public sealed record ConfigurationDomains(
    ErrorDomain SetServerUrl,
    ErrorDomain GetServerUrl,
    ErrorDomain GetConfiguration,
    ErrorDomain GetMaintenanceInfo,
    ErrorDomain ShowMaintenanceInfo);
