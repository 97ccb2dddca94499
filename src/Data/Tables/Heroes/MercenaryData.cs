using Brask.Simulation;
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A hero or monster definition. Owned heroes have separate records.</summary>
public sealed record MercenaryData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("usemovehit")] public bool UseMoveHit { get; init; }
    [JsonProperty("locname")] public string LocalizationName { get; init; } = "";
    [JsonProperty("locdescription")] public string LocalizationDescription { get; init; } = "";
    [JsonProperty("icon")] public string Icon { get; init; } = "";
    [JsonProperty("prefab")] public string TemplateName { get; init; } = "";
    [JsonProperty("class")] public SimMercenaryData.ClassTypes Class { get; init; }
    [JsonProperty("aff")] public SimMercenaryData.AffinityTypes Affinity { get; init; }

    /// <summary>The hero that this one becomes when awakened.</summary>
    [JsonProperty("awk_to")] public string AwakenTo { get; init; } = "";

    /// <summary>Set on awakened heroes only.</summary>
    [JsonProperty("awk_from")] public string AwakenFrom { get; init; } = "";

    [JsonProperty("awk_req")] public List<GamedataKeyValueStringInteger> AwakeningRequiredItems { get; init; } = [];
    [JsonProperty("bsk")] public List<string> BasicSkillIDs { get; init; } = [];

    /// <summary>In the order of the skill slots.</summary>
    [JsonProperty("skl")] public List<string> SkillIDs { get; init; } = [];

    /// <summary>Used when the hero fights as a support hero.</summary>
    [JsonProperty("sptskl")] public string SupportSkillID { get; init; } = "";

    [JsonProperty("basem")] public int BaseMight { get; init; }
    [JsonProperty("grp")] public string Group { get; init; } = "";
    [JsonProperty("base_evo")] public string BaseEvoId { get; init; } = "";

    /// <summary>True shows the hero among the enemies of a campaign level, whatever the key says.</summary>
    [JsonProperty("hide")] public bool UIVisibility { get; init; }

    [JsonProperty("show_loading")] public bool LoadingScreenVisibility { get; init; }
    [JsonProperty("rig")] public string RigType { get; init; } = "";
    [JsonProperty("weapon")] public string WeaponType { get; init; } = "";
    [JsonProperty("race")] public string Race { get; init; } = "";
    [JsonProperty("wpn_type")] public string WeaponClass { get; init; } = "";
    [JsonProperty("hby")] public int HealthBarY { get; init; }
    [JsonProperty("coy")] public int HealthCalloutY { get; init; }
    [JsonProperty("soy")] public int StatusCalloutY { get; init; }
    [JsonProperty("sit")] public int SpawnInvincibleTime { get; init; }

    /// <summary>The base stats, a JSON object of the battle's stats record.</summary>
    [JsonProperty("stats")] public string StatsJSON { get; init; } = "";

    [JsonProperty("is_idol")] public bool IsIdol { get; init; }
    [JsonProperty("no_enhance")] public bool NoEnhance { get; init; }
    [JsonProperty("no_evo")] public bool NoEvo { get; init; }
    [JsonProperty("level_skill")] public bool LevelSkill { get; init; }
    [JsonProperty("perfect_evo")] public bool PerfectEvo { get; init; }
    [JsonProperty("min_rarity")] public int MinRarity { get; init; }
    [JsonProperty("max_rarity")] public int MaxRarity { get; init; }
    [JsonProperty("gacha_min_evo")] public int MinEvo { get; init; }
    [JsonProperty("gacha_max_evo")] public int MaxEvo { get; init; }
    [JsonProperty("custom_intro")] public string CustomIntro { get; init; } = "";
    [JsonProperty("custom_death")] public string CustomDeath { get; init; } = "";
    [JsonProperty("sac_xp")] private string? _sacXp { get; init; }
    [JsonProperty("in_collection")] public bool InCollection { get; init; }

    /// <summary>The inline icon of each stat.</summary>
    public static readonly IReadOnlyDictionary<SimUtility.StatType, string> StatIconPaths =
        new Dictionary<SimUtility.StatType, string>
        {
            [SimUtility.StatType.ATK] = "<sprite=\"icons_stats\" index=1>",
            [SimUtility.StatType.DEF] = "<sprite=\"icons_stats\" index=2>",
            [SimUtility.StatType.HP] = "<sprite=\"icons_stats\" index=3>",
            [SimUtility.StatType.MANA] = "<sprite=\"icons_stats\" index=54>",
        };

    /// <summary>The experience that sacrificing the hero gives.</summary>
    public int SacrificeXp => GamedataNumbers.ParseInt(_sacXp);

    public bool IsAwakened => AwakenFrom != "";

    /// <summary>The pool of the hero's models in battle.</summary>
    public string PoolId => ID;

    public string GetID() => ID;

    public string GetIcon() => Icon;

    /// <returns>The text id.</returns>
    public string GetLocalizedName() => LocalizationName;
}
