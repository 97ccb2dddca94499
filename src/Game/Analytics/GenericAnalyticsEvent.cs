using Brask.Pellam;

namespace Brask.Telemetry;

/// <summary>A telemetry report: an event type and one text.</summary>
public sealed class GenericAnalyticsEvent : AnalyticEvent
{
    public string? e_user_id;
    public string? e_object;
}
