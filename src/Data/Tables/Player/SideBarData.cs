using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>An entry of the hub's side bar.</summary>
public sealed record SideBarData
{
    public enum FeatureTypes
    {
        Feature = 0,
        DailyChallenge = 1,
    }

    [JsonProperty("id")] public string Id { get; init; } = "";

    /// <summary>The side bars that show the entry.</summary>
    [JsonProperty("sidebar_ids")] public List<string> SidebarIds { get; init; } = [];

    [JsonProperty("priority")] public int Priority { get; init; }
    [JsonProperty("icon")] public string Icon { get; init; } = "";

    /// <summary>A feature's name. For a daily challenge, the event's row in the game data.</summary>
    [JsonProperty("feature")] public string Feature { get; init; } = "";

    [JsonProperty("object_name")] public string Name { get; init; } = "";

    /// <summary>The entry shows the badges of these notifications.</summary>
    [JsonProperty("notification_type")] public List<string> NotificationType { get; init; } = [];

    [JsonProperty("feature_name")] public string FeatureName { get; init; } = "";

    /// <summary>A name of <see cref="FeatureTypes"/>, in capitals.</summary>
    [JsonProperty("feature_type")] public string FeatureType { get; init; } = "";

    [JsonProperty("streaming_icon")] public string StreamingIconPath { get; init; } = "";

    /// <summary>The running event of a daily challenge. No document has it.</summary>
    public string? FeatureConfig { get; init; }

    /// <summary>The end of that event, in seconds since 1970-01-01 UTC.</summary>
    public double ExpireTime { get; init; }
}
