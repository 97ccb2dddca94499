namespace ZorvSDK.Core;

/// <summary>The server to which a REST request goes.</summary>
public enum UriType
{
    API,
    CONFIGURATION,
}
