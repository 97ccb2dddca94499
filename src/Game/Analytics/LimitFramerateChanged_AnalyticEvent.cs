namespace Brask.Pellam;

/// <summary>The frame-rate limit with which the player left the settings.</summary>
public sealed class LimitFramerateChanged_AnalyticEvent : AnalyticEvent
{
    public string LimitFramerateValue;

    public LimitFramerateChanged_AnalyticEvent(string value) =>
        (EventType, LimitFramerateValue) = ("CLIENT_LIMIT_FRAMERATE_CHANGED", value);
}
