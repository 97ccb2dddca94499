namespace ZorvSDK.Core;

/// <summary>The members of a log record.</summary>
public static class LogFieldType
{
    public const string Info = "info";
    public const string Log = "log";
    public const string Install = "install";
    public const string Start = "start";
    public const string End = "end";
    public const string Purchase = "purchase";
    public const string Custom = "custom";
    public const string AB = "ab";
    public const string Latency = "latency";
}
