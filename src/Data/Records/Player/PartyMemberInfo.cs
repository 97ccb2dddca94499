using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A hero as other players see it.</summary>
public sealed class PartyMemberInfo
{
    [JsonProperty("g_id")] public string GID { get; set; } = "";
    [JsonProperty("evo_id")] public string Evo { get; set; } = "";
    [JsonProperty("level")] public int Level { get; set; }

    /// <summary>The name that the player gave the hero.</summary>
    [JsonProperty("name")] public string Name { get; set; } = "";

    [JsonProperty("might")] public int Might { get; set; }
    [JsonProperty("rarity")] public int Rarity { get; set; }
    [JsonProperty("is_perfect")] public bool IsPerfect { get; set; }
}
