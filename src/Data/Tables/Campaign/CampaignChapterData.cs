/*
 * Describes a campaign chapter as read from the game data's short JSON keys. Values can be set
 * only while the record is made, and absent keys leave empty texts. The name is a text id that the
 * caller still has to localize.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record CampaignChapterData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("gamemode")] public string gameMode { get; init; } = "";
    [JsonProperty("i")] public string Icon { get; init; } = "";
    [JsonProperty("ln")] public string LocalizationName { get; init; } = "";
    [JsonProperty("lr")] public string Region { get; init; } = "";
    [JsonProperty("ld")] public string LocalizationDescription { get; init; } = "";

    /// <summary>The talismans that the chapter rewards.</summary>
    [JsonProperty("ts")] public string TalismanSet { get; init; } = "";

    /// <returns>The text id.</returns>
    public string GetLocalizedName() => LocalizationName;
}
