namespace ZorvSDK.Sts;

/// <summary>The status of a reply. Every other number is a failure.</summary>
public enum StsStatusCode
{
    OK = 200,
}
