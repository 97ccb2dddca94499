namespace Brask.Simulation;

/// <summary>What a skill is and does. Times are milliseconds.</summary>
public sealed partial record SimSkillData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("i")] public string Icon { get; init; } = "";
    [JsonProperty("ln")] public string LocalizationName { get; init; } = "";
    [JsonProperty("ld")] public string LocalizationDescription { get; init; } = "";
    [JsonProperty("cd")] public string CombatDescription { get; init; } = "";
    [JsonProperty("pf")] public string AssetName { get; init; } = "";
    [JsonProperty("pes")] public List<string> PropEffectID { get; init; } = [];
    [JsonProperty("rcg")] public int RechargeTime { get; init; }
    [JsonProperty("mana_cost")] public int ManaCost { get; init; }
    [JsonProperty("typ")] public SkillTypes SkillType { get; init; }
    [JsonProperty("act")] public ActivationTypes Activation { get; init; }
    [JsonProperty("spt")] public string PatternID { get; init; } = "";
    [JsonProperty("cst")] public CastTypes CastType { get; init; }
    [JsonProperty("sty")] public CastStyles CastStyle { get; init; }
    [JsonProperty("slog")] public string SkillLogic { get; init; } = "";
    [JsonProperty("spat")] public string SkillPath { get; init; } = "";

    /// <summary>From a cast to the spawn of its persistent skill agent.</summary>
    [JsonProperty("castdel")] public int PersistentSpawnDelay { get; init; }

    [JsonProperty("pers")] public int CastCount { get; init; }
    [JsonProperty("persint")] public int RecastInterval { get; init; }

    /// <summary>Between the pulses of a persistent skill agent.</summary>
    [JsonProperty("dur")] public int Duration { get; init; }

    [JsonProperty("movspd")] public int SkillMoveSpeed { get; init; }
    [JsonProperty("firespd")] public int FireSpeed { get; init; }

    /// <summary>Pulses of a persistent skill agent after the first.</summary>
    [JsonProperty("itv")] public int Intervals { get; init; }

    [JsonProperty("mvd")] public int MoveDelay { get; init; }
    [JsonProperty("move_dist")] public int MoveDist { get; init; }

    /// <summary>One segment per combo hit.</summary>
    [JsonProperty("and")] public List<int> AnimDuration { get; init; } = [];

    [JsonProperty("slw")] public int SoloLeaderWaitTime { get; init; }
    [JsonProperty("tew")] public int TelegraphWaitTime { get; init; }

    /// <summary>0 or less for a skill without a telegraph.</summary>
    [JsonProperty("tit")] public int TelegraphIndicatorTime { get; init; }

    [JsonProperty("bty")] public SimPropertyEffectData.TargetTypes AutoTargetType { get; init; }
    [JsonProperty("cond")] public List<string> Conditions { get; init; } = [];
    [JsonProperty("cot")] public string ComboType { get; init; } = "";

    /// <summary>Per segment, the percentage of its time after which the next may blend in.</summary>
    [JsonProperty("blp")] public List<int> BlendPcts { get; init; } = [];

    /// <summary>The parsed <see cref="Conditions"/>, built when an agent with this skill is set up.</summary>
    [JsonIgnore] public SimConditional? Conditional { get; set; }

    public bool IsConditional() => Conditions.Count > 0;

    public int GetAnimDuration(int index) => index < AnimDuration.Count ? AnimDuration[index] : 0;

    public int GetBlendPercentage(int index) => index < BlendPcts.Count ? BlendPcts[index] : 0;

    public int GetBlendAnimDuration(int index) =>
        index < BlendPcts.Count ? SimMath.IntPercent(AnimDuration[index], BlendPcts[index]) : AnimDuration[index];

    public int GetComboThreshold(int index) => SimMath.IntPercent(GetAnimDuration(index), 100 - GetBlendPercentage(index));

    public int GetComboRepeatOffset() =>
        AnimDuration.Count == 0 || BlendPcts.Count == 0 ? 0 : SimMath.IntPercent(AnimDuration[^1], 100 - BlendPcts[^1]);
}
