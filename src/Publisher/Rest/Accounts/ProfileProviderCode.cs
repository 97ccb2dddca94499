namespace ZorvSDK.Core;

/// <summary>Where a profile image comes from.</summary>
public enum ProfileProviderCode
{
    Playzorv,
    Facebook,
    Google,
}
