using Brask.Pellam;

namespace Brask;

/// <summary>Stands in for the marketing-automation service. It only logs, and never the key or the ids of a player.</summary>
public static class MarketingService
{
    public static bool HasStarted { get; private set; }

    public static string AppVersion { get; set; } = "";

    public static string DeviceId { get; set; } = "";

    public static string UserId { get; private set; } = "";

    public static IReadOnlyDictionary<string, string> UserAttributes { get; private set; } = new Dictionary<string, string>();

    public static void Configure(string appId, string key) => LogManager.Log($"Marketing: configured for {appId}");

    public static void Start(string userId, IReadOnlyDictionary<string, string> attributes)
    {
        SetUser(userId, attributes);
        HasStarted = true;
        Engine.EngineHost.OnReset(static () => HasStarted = false);
    }

    public static void SetUser(string userId, IReadOnlyDictionary<string, string> attributes) => (UserId, UserAttributes) = (userId, attributes);

    public static void RefreshContent() => LogManager.Log("Marketing: content refreshed");

    public static void Track(string eventName, string info) => LogManager.Log($"Marketing: {eventName} {info}");
}
