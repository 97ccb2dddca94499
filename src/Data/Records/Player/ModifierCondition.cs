using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>When a modifier helps.</summary>
public sealed class ModifierCondition
{
    [JsonProperty("description")] public string Description { get; set; } = "";
    [JsonProperty("parameters")] public List<string> Paramaters { get; set; } = [];
}
