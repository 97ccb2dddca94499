/*
 * A hero's skill in the battle input; its hash is folded into the hero's.
 */
namespace Brask.Simulation;

public class SimMercenarySkill : ISimHashProvider
{
    [JsonProperty("id")] public string Id { get; set; } = "";
    [JsonProperty("level")] public int Level { get; set; }
    [JsonProperty("equipped")] public bool Equipped { get; set; }

    /// <summary>
    /// Another formula would no longer match hashes that were stored earlier.
    /// </summary>
    public long GetSimHash() => SimUtils.GetStableHashCode(Id) ^ Level ^ (Equipped ? 1 : 0);
}
