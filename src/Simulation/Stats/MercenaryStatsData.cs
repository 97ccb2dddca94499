/*
 * Carries the stats that JSON fills under short keys and that other members of the class then
 * clone, grow or sum up. The setters are open because GetGrowStat overwrites values on the same
 * object, so a reader has to know whether growth has run already.
 */
namespace Brask.Simulation;

/// <summary>A hero's or monster's stats. The caller owns them: growth and modifiers change them in place.</summary>
public sealed partial class MercenaryStatsData
{
    public int Level { get; set; }
    public int Rarity { get; set; }
    public int Evolution { get; set; }
    /// <summary>
    /// Clone clears this, and GetGrowStat then sets it from its argument, so a pooled value doesn't
    /// reach a grown hero.
    /// </summary>
    public int Awakening { get; set; }
    [JsonProperty("id")] public string DataID { get; set; } = "";
    /// <summary>
    /// Health, Attack and Defense hold initial values after parsing and final ones after
    /// GetGrowStat; nothing on the object tells which.
    /// </summary>
    [JsonProperty("hp")] public int Health { get; set; }
    [JsonProperty("atk")] public int Attack { get; set; }
    [JsonProperty("def")] public int Defense { get; set; }
    [JsonProperty("range")] public int Range { get; set; }
    [JsonProperty("rngTyp")] public int RangeType { get; set; }
    [JsonProperty("tarSt")] public int TargetStyle { get; set; }
    [JsonProperty("rds")] public int Radius { get; set; }
    [JsonProperty("atkSpdMod")] public int AttackSpeedMod { get; set; }
    [JsonProperty("movSpd")] public int MoveSpeed { get; set; }
    [JsonProperty("manMovSpd")] public int ManualMoveSpeed { get; set; }
    [JsonProperty("rot")] public int Rotate { get; set; }
    [JsonProperty("fixAim")] public int FixedAim { get; set; }
    [JsonProperty("mvDel")] public int MoveDelay { get; set; }
    [JsonProperty("atDel")] public int AttackDelay { get; set; }
    [JsonProperty("crtch")] public int CritChance { get; set; }
    [JsonProperty("crtbn")] public int CritBonus { get; set; }
    [JsonProperty("luck")] public int Luck { get; set; }
    /// <summary>
    /// In the sums of CreateFromSimTalismanMercData this holds what max mana effects add.
    /// </summary>
    [JsonProperty("mana_initial")] public int ManaInitial { get; set; }
    /// <summary>
    /// One value per evolution, the first for evolution 1. Clones share the list with their source.
    /// </summary>
    [JsonProperty("max_mana")] public List<int> ManaMax { get; set; } = [];
    [JsonProperty("resist")] public int Resist { get; set; }
    [JsonProperty("cankd")] public bool CanKnockDown { get; set; }
    [JsonProperty("chr_weight")] public int Weight { get; set; }
    [JsonProperty("col")] public bool Collision { get; set; }

    /// <summary>Milliseconds of the death phase; below 0 it never finishes, 0 takes the usual time.</summary>
    [JsonProperty("death_time")] public int DeathTime { get; set; }
}
