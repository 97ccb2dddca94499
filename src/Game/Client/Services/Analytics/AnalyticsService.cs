using Brask.Pellam;

namespace Brask.Client.Service;

public sealed class AnalyticsService(Client? client = null) : BaseService(client)
{
    /// <summary>Sent in the background: a lost report is no reason to interrupt the player.</summary>
    public async Task ReportAnalyticsEvent(AnalyticEvent analyticEvent) => await DefaultPostHelper("/analytics/report-event", analyticEvent, silent: true);
}
