using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A talent that the player besieges castles with.</summary>
public sealed class AttackTalent
{
    [JsonProperty("id")] public string ID { get; set; } = "";
    [JsonProperty("lv")] public int Level { get; set; }
}
