/*
 * Defines a contest: who competes, the minimum points, and the texts and images that present it.
 * EventType is plain text to be compared with the two constants. The texts are ids, and
 * GetLocalizedName returns such an id unchanged, so its caller still has to translate it.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A contest.</summary>
public sealed record QuestEventInfoData
{
    /// <summary>Players take part for themselves.</summary>
    public const string USER = "USER";

    /// <summary>Clans take part.</summary>
    public const string GUILD = "GUILD";

    [JsonProperty("id")] public string Id { get; init; } = "";

    /// <summary><see cref="USER"/> or <see cref="GUILD"/>.</summary>
    [JsonProperty("event_type")] public string EventType { get; init; } = "";
    /// <summary>
    /// Kept apart from GuildMinimumPoints; either is 0 when its key is absent.
    /// </summary>
    [JsonProperty("min_p")] public int MinimumPoints { get; init; }
    [JsonProperty("g_min_p")] public int GuildMinimumPoints { get; init; }
    [JsonProperty("locid")] public string NameLocId { get; init; } = "";
    [JsonProperty("desclocid")] public string DescriptionLocId { get; init; } = "";
    [JsonProperty("img_path")] public string ImagePath { get; init; } = "";
    [JsonProperty("stream_image")] public string StreamImagePath { get; init; } = "";
    [JsonProperty("header")] public string HeaderLocId { get; init; } = "";

    /// <returns>The text id.</returns>
    public string GetLocalizedName() => NameLocId;
}
