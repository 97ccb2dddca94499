using Newtonsoft.Json;

namespace Brask.Client.Service;

/// <summary>Sieges have no support hero.</summary>
public sealed class StartSiegeBattlePayload(List<string> party, List<string> path) : StartBattlePayload(party, "")
{
    /// <summary>The ids of the rooms to attack, from the gate to the keep.</summary>
    [JsonProperty("path")] public List<string> Path { get; set; } = path;
}
