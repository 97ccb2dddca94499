namespace Brask.Simulation;

/// <summary>What a skill, buff, talisman or room does to an agent. Per-level values are indexed by the level itself.</summary>
public sealed partial record SimPropertyEffectData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("typ")] public EffectTypes EffectType { get; init; }
    [JsonProperty("tty")] public TargetTypes TargetType { get; init; }
    [JsonProperty("tid")] public string TargetStatType { get; init; } = "";
    [JsonProperty("class")] public SimMercenaryData.ClassTypes ClassFilter { get; init; }
    [JsonProperty("sei")] public string StatusEffectDataID { get; init; } = "";
    [JsonProperty("pow")] public List<int> Power { get; init; } = [];
    [JsonProperty("splash")] public List<int> Splash { get; init; } = [];
    [JsonProperty("stck")] public bool Stackable { get; init; }
    [JsonProperty("dur")] public List<int> Duration { get; init; } = [];
    [JsonProperty("life")] public Lifespan LifespanType { get; init; }
    [JsonProperty("itv")] public List<int> Intervals { get; init; } = [];
    [JsonProperty("htc")] public List<int> ProcChance { get; init; } = [];
    [JsonProperty("cch")] public List<int> CritChance { get; init; } = [];
    [JsonProperty("cbo")] public List<int> CritBonus { get; init; } = [];
    [JsonProperty("interrupt")] public bool Interruptable { get; init; }
    [JsonProperty("prjSpd")] public int ProjectileSpeed { get; init; }
    [JsonProperty("mana_gain")] public List<int> ManaGain { get; init; } = [];
    [JsonProperty("htt")] public List<int> HitTime { get; init; } = [];
    [JsonProperty("htf")] public int HitForce { get; init; }
    [JsonProperty("chprop")] public string ChainPropEffectID { get; init; } = "";
    [JsonProperty("simhit")] public bool UseSimHit { get; init; }
    [JsonProperty("cond")] public List<string> Conditions { get; init; } = [];
    [JsonProperty("rng")] public List<int> Range { get; init; } = [];
    [JsonProperty("ses")] public string SummonID { get; init; } = "";
    [JsonProperty("smi")] public string SummonInfo { get; init; } = "";

    /// <summary>The parsed <see cref="Conditions"/>, built when the effect is registered as a conditional buff.</summary>
    [JsonIgnore] public SimConditional? Conditional { get; set; }

    /// <summary>Level 1 reads the second entry; levels beyond the list use its last entry.</summary>
    public static int GetStatAtLevel(List<int>? list, int level) =>
        list is null || list.Count == 0 ? 0 : list[Math.Clamp(level, 0, list.Count - 1)];

    public bool IsConditional() => Conditions.Count > 0;

    public bool IsEvadable() => EffectType <= EffectTypes.DAMAGE_UNDEAD;

    /// <summary>Boosts that stay with the agent instead of lasting on it.</summary>
    public bool IsImmediateBoost() => EffectType == EffectTypes.BUFF
        && TargetStatType is STAT_TYPES_HEALTH or STAT_TYPES_HEALTH_PERCENT or STAT_TYPES_MAX_MANA;

    /// <summary>When a chained effect or a summon strikes.</summary>
    public int GetFirstHitTime() => HitTime.Count > 0 ? HitTime[0] : 0;
}
