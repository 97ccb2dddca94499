namespace ZorvSDK.Base;

/// <summary>How a backup authentication reaches the player.</summary>
public enum AuthType
{
    Sms,
}
