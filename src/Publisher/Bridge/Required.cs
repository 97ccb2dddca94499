namespace ZorvSDK.Core;

/// <summary>Whether a parameter of <see cref="SdkParams"/> must be present.</summary>
public enum Required
{
    Y,
    N,
}
