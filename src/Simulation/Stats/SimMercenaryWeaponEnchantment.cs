/*
 * A hero's weapon enchantment in the battle input; the hero's hash takes in this one, or 0 without
 * an enchantment.
 */
namespace Brask.Simulation;

public class SimMercenaryWeaponEnchantment : ISimHashProvider
{
    [JsonProperty("id")] public string Id { get; set; } = "";
    [JsonProperty("quality")] public int Quality { get; set; }
    [JsonProperty("rerolls")] public int Rerolls { get; set; }

    /// <summary>
    /// Rerolls count too, so they can change the hash at equal quality.
    /// </summary>
    public long GetSimHash() => SimUtils.GetStableHashCode(Id) ^ Quality ^ Rerolls;
}
