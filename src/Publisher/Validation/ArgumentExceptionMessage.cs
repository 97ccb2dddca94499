namespace ZorvSDK.Core;

/// <summary>Texts that follow the name of an invalid parameter.</summary>
public static class ArgumentExceptionMessage
{
    public const string ForNull = " cannot be null";
    public const string ForEmpty = " cannot be empty";
    public const string ForInvalid = " is invalid";
}
