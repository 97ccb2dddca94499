using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A tip for the loading screens; its id is that of the text.</summary>
public sealed record TooltipData
{
    [JsonProperty("id")] public string Id { get; init; } = "";
}
