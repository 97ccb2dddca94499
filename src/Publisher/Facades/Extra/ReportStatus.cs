namespace ZorvSDK.Base;

/// <summary>Whether a player may report another one now.</summary>
public enum ReportStatus
{
    ReportAvailable = 1,
    ReportCountExceeded,
    SameAbuserReportCountExceeded,
}
