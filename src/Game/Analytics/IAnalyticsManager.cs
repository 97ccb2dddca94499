namespace Brask.Pellam;

/// <summary>Callers look it up in the service locator and report nothing when it isn't there.</summary>
public interface IAnalyticsManager
{
    void ReportEvent(AnalyticEvent analyticEvent);
}
