namespace Brask.Simulation;

/// <summary>A hero as the battle input names it.</summary>
public class SimMercenaryModle : ISimHashProvider
{
    /// <summary>The player's own hero; the mercenary it is stands in <see cref="GID"/>.</summary>
    [JsonProperty("i_id")] public string ID { get; set; } = "";

    [JsonProperty("g_id")] public string GID { get; set; } = "";
    [JsonProperty("rarity")] public int Rarity { get; set; }
    [JsonProperty("evo_id")] public string EvoId { get; set; } = "";
    [JsonProperty("level")] public int Level { get; set; }
    [JsonProperty("is_perfect")] public bool IsPerfectEvo { get; set; }
    [JsonProperty("skills")] public List<SimMercenarySkill> Skills { get; set; } = [];

    /// <summary>Empty places hold an empty or no id.</summary>
    [JsonProperty("equipped_talismans")] public List<string> EquippedTalismans { get; set; } = [];

    [JsonProperty("weapon_enchantment")] public SimMercenaryWeaponEnchantment? WeaponEnchantment { get; set; }
    public List<SimMercenaryMod>? Mods { get; set; }

    /// <summary>Leaves out the player's own id and the modifiers: stored hashes were made without them.</summary>
    public long GetSimHash()
    {
        long hash = SimUtils.GetStableHashCode(GID) ^ Rarity ^ SimUtils.GetStableHashCode(EvoId) ^ Level ^ (IsPerfectEvo ? 1 : 0);
        foreach (var skill in Skills)
            hash ^= skill.GetSimHash();
        foreach (string id in EquippedTalismans)
        {
            if (!string.IsNullOrEmpty(id))
                hash ^= SimUtils.GetStableHashCode(id);
        }
        return hash ^ (WeaponEnchantment?.GetSimHash() ?? 0);
    }
}
