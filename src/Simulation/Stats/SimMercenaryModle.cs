namespace Brask.Simulation;

/// <summary>A hero as the battle input names it.</summary>
public sealed record SimMercenaryModle : ISimHashProvider
{
    /// <summary>The player's own hero; the mercenary it is stands in <see cref="GID"/>.</summary>
    [JsonProperty("i_id")] public string ID { get; set; } = "";

    [JsonProperty("g_id")] public string GID { get; set; } = "";
    [JsonProperty("rarity")] public int Rarity { get; set; }
    [JsonProperty("evo_id")] public string EvoId { get; set; } = "";
    [JsonProperty("level")] public int Level { get; set; }
    [JsonProperty("is_perfect")] public bool IsPerfectEvo { get; set; }
    [JsonProperty("skills")] public List<SimMercenarySkill> Skills { get; set; } = [];
    [JsonProperty("equipped_talismans")] public List<string> EquippedTalismans { get; set; } = [];
    [JsonProperty("weapon_enchantment")] public SimMercenaryWeaponEnchantment? WeaponEnchantment { get; set; }
    public List<SimMercenaryMod>? Mods { get; set; }

    public long GetSimHash() => throw new NotImplementedException();
}
