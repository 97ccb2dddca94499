using Brask.Client;
using Brask.Client.Service;
using Brask.Pellam.Services;

namespace Brask.Pellam;

/// <summary>Lets each event do its local work, then sends it to the game server.</summary>
public sealed class VimoAnalyticsManager : IAnalyticsManager
{
    public void ReportEvent(AnalyticEvent analyticEvent)
    {
        analyticEvent.ProcessEvent();
        if (ClientManager.Instance?.UserManager.User != null)
            _ = ServiceLocator.Require<AnalyticsService>().ReportAnalyticsEvent(analyticEvent);
    }
}
