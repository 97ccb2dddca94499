/*
 * Sends requests for a review dialog, for reports on players and for the device's location. Each
 * method pairs a reply type with an error domain and a device method, and the answer comes through
 * the callback. Report and GetReportingState differ in just these three and share SendReport for
 * their parameters.
 */
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>Reviews, reports of players who misbehave, and the place where the device is.</summary>
public sealed class ZorvExtra : SdkSingleton<ZorvExtra>
{
    /// <param name="appleId">Only the other platform uses it.</param>
    public void ShowGoodReviews(string? appleId, ZorvCallback? callback) =>
        Send(Request<ReplyShowGoodReviews>(ErrorDomain.SHOW_GOOD_REVIEWS, callback), "showGoodReviews");

    public void Report(
        int categoryType, int actorType, int channelId, Dictionary<string, string>? reporterInfo, Dictionary<string, string>? abuserInfo,
        Dictionary<string, string>? extraData, ZorvCallback? callback) => SendReport(
        Request<ReplyReport>(ErrorDomain.REPORT, callback), "report",
        categoryType, actorType, channelId, reporterInfo, abuserInfo, extraData);

    /// <summary>Asks whether <see cref="Report"/> with the same arguments would be accepted.</summary>
    public void GetReportingState(
        int categoryType, int actorType, int channelId, Dictionary<string, string>? reporterInfo, Dictionary<string, string>? abuserInfo,
        Dictionary<string, string>? extraData, ZorvCallback? callback) => SendReport(
        Request<ReplyGetReportingState>(ErrorDomain.GET_REPORTING_STATE, callback), "getReportingState",
        categoryType, actorType, channelId, reporterInfo, abuserInfo, extraData);

    /// <summary>
    /// Goes through SendParams although it adds no parameter, while ShowGoodReviews uses Send.
    /// </summary>
    public void GetGeoLocation(ZorvCallback? callback) =>
        SendParams(Request<ReplyGetGeoLocation>(ErrorDomain.GET_GEO_LOCATION, callback), "getGeoLocation");

    /// <summary>
    /// Keeps the parameters of both calls alike, so that the question about a report describes the
    /// same report. A parameter added here reaches both device methods; one for a single call
    /// belongs in that caller.
    /// </summary>
    private void SendReport(
        ApiManager request, string method, int categoryType, int actorType, int channelId, Dictionary<string, string>? reporterInfo,
        Dictionary<string, string>? abuserInfo, Dictionary<string, string>? extraData)
    {
        request.Param(categoryType);
        request.Param(actorType);
        request.Param(channelId);
        request.Param(reporterInfo);
        request.Param(abuserInfo);
        request.Param(extraData);
        SendParams(request, method);
    }
}
