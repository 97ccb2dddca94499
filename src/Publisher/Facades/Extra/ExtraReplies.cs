/*
 * Carries the answers to the review, report and location calls, each read by its ReplyKey names.
 */
using ZorvSDK.Core;

namespace ZorvSDK.Base;

// The reply records of ZorvExtra.

public sealed class ReplyShowGoodReviews : ReplyRecord
{
    /// <summary>
    /// Starts as 0, which is Error, until a status is read.
    /// </summary>
    [ReplyKey("status")] public ShowGoodReviewsResult Result { get; set; }
}

public sealed class ReplyReport : ReplyRecord
{
    [ReplyKey("report_id")] public string? reportId { get; set; }
}

public sealed class ReplyGetReportingState : ReplyRecord
{
    /// <summary>
    /// Starts as 0, which has no name: ReportStatus begins with ReportAvailable at 1.
    /// </summary>
    [ReplyKey("result", ValueKind.IntOrText)] public ReportStatus Result { get; set; }
}

public sealed class ReplyGetGeoLocation : ReplyRecord
{
    [ReplyKey("geolocation")] public string? Geolocation { get; set; }
    [ReplyKey("country")] public string? Country { get; set; }
    [ReplyKey("city")] public string? City { get; set; }
    [ReplyKey("net_address")] public string? NetAddress { get; set; }
}
