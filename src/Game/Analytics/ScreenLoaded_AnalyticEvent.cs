/*
 * Fills the event's fields once, in its constructor, storing the hub flag as text: "True" or
 * "False".
 */
namespace Brask.Pellam;

/// <summary>A screen was shown.</summary>
public sealed class ScreenLoaded_AnalyticEvent : AnalyticEvent
{
    public string ScreenId;
    public string HubLoaded;

    public ScreenLoaded_AnalyticEvent(string screenId, bool hubLoaded) =>
        (EventType, ScreenId, HubLoaded) = ("CLIENT_SCREEN_LOADED", screenId, hubLoaded.ToString());
}
