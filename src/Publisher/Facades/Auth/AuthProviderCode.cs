namespace ZorvSDK.Base;

/// <summary>The kind of account that a sign-in goes through. It is sent as its name in lower case.</summary>
public enum AuthProviderCode
{
    Unknown,
    NotDefined,
    Playzorv,
    Facebook,
    Google,
    Guest,
    Apple,
    Partner,
    All,
}
