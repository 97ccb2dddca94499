using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A rule by which a contest gives points.</summary>
public sealed record QuestEventSetup
{
    [JsonProperty("id")] public string EventId { get; init; } = "";
    [JsonProperty("hook_id")] public string HookID { get; init; } = "";
    [JsonProperty("o_p")] public int PointOverride { get; init; }
}
