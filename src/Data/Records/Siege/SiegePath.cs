using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>The way through a castle.</summary>
public sealed class SiegePath
{
    [JsonProperty("selectedPath")] public List<string> Rooms { get; set; } = [];

    /// <summary>The last room that was reached or chosen.</summary>
    [JsonProperty("lastSectionIndex")] public int LastSelectionIndex { get; set; }
}
