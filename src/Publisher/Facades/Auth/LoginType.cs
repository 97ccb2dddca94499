namespace ZorvSDK.Base;

/// <summary>A choice on the device SDK's own login screen.</summary>
public enum LoginType
{
    Facebook,
    Playzorv,
    Guest,
    Apple,
    Google,
    GooglePlayGame,
}
