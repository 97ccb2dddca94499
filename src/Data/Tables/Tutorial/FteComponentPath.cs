using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>Where the element stands that a step decorates.</summary>
public sealed record FteComponentPath
{
    [JsonProperty("parent")] public string ParentPath { get; init; } = "";
    [JsonProperty("index_path")] public string IndexPath { get; init; } = "";
    [JsonProperty("dynamic_tag")] public string DynamicTag { get; init; } = "";
}
