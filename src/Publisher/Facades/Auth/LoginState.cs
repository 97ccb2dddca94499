namespace ZorvSDK.Core;

/// <summary>Whether a provider's account is signed in on the device.</summary>
public enum LoginState
{
    NotLoggedIn,
    LoggedIn,
}
