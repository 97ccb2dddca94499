using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The conditions under which a modifier applies.</summary>
public sealed class ModifierCondition
{
    [JsonProperty("description")] public string Description { get; set; } = "";
    [JsonProperty("parameters")] public List<string> Paramaters { get; set; } = [];
}
