using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>The app's remote configuration and its maintenance notice.</summary>
public sealed class ZorvConfiguration() : ConfigurationFacade<ZorvConfiguration>(new ConfigurationDomains(
    SetServerUrl: ErrorDomain.SET_CONFIGURATION_URL,
    GetServerUrl: ErrorDomain.GET_CONFIGURATION_URL,
    GetConfiguration: ErrorDomain.GET_CONFIGURATION,
    GetMaintenanceInfo: ErrorDomain.GET_MAINTENANCE_INFO,
    ShowMaintenanceInfo: ErrorDomain.SHOW_MAINTENANCE_INFO));
