using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The besieger's path through a castle.</summary>
public sealed class SiegePath
{
    [JsonProperty("selectedPath")] public List<string> Rooms { get; set; } = [];

    /// <summary>The last room that was won or chosen, or the one from which the attackers retreated.</summary>
    [JsonProperty("lastSectionIndex")] public int LastSelectionIndex { get; set; }
}
