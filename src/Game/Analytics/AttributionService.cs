using Brask.Pellam;
using Engine;

namespace Brask;

/// <summary>Stands in for the service that tells which advertisement brought a player. It only logs.</summary>
public static class AttributionService
{
    public static event Action<AttributionEvent>? Tracked;

    /// <summary>The device's advertising id.</summary>
    public static string AdId => Device.Current.Id;

    public static void Start(string appToken, string environment, string logLevel) =>
        LogManager.Log($"Attribution: started for {appToken} ({environment}, log level {logLevel})");

    public static void TrackEvent(AttributionEvent milestone)
    {
        LogManager.Log($"Attribution: {milestone}");
        Tracked?.Invoke(milestone);
    }
}
