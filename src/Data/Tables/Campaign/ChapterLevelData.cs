/*
 * Holds a campaign level as read from the game data: its texts, dungeon, costs, limits, rewards
 * and battle settings. EnemyPreviews and GetStarReward derive lists from it at their first call
 * and keep them, which relies on the level not changing after it was read. ChapterLevelsWrapper
 * finds levels by id, or by chapter and difficulty.
 */
using Brask.Simulation;
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A level of a chapter.</summary>
public sealed partial record ChapterLevelData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("i")] public string Icon { get; init; } = "";
    [JsonProperty("ln")] public string LocalizationName { get; init; } = "";
    [JsonProperty("gamemode")] public string GameMode { get; init; } = "";

    /// <summary>Its number in the chapter.</summary>
    [JsonProperty("level")] public int Level { get; init; }

    [JsonProperty("ld")] public string LocalizationDescription { get; init; } = "";
    /// <summary>
    /// Forms, with ChapterID, the key by which ChapterLevelsWrapper groups levels. It is compared
    /// as exact text, case included.
    /// </summary>
    [JsonProperty("diff")] public string Difficulty { get; init; } = "";
    [JsonProperty("chp")] public string ChapterID { get; init; } = "";
    /// <summary>
    /// GetNextLevel uses only the first entry.
    /// </summary>
    [JsonProperty("nxt")] public List<string> NextLevelID { get; init; } = [];
    [JsonProperty("ctn_load")] public string ContinueLevelLoad { get; init; } = "";
    [JsonProperty("next_btn")] public string NextLevelButtonID { get; init; } = "";
    /// <summary>
    /// The simulation receives this through GetChapterLevelData as DungeonId.
    /// </summary>
    [JsonProperty("dng")] public string DungeonID { get; init; } = "";

    /// <summary>Added to the evolution of every enemy.</summary>
    [JsonProperty("emod")] public int EvoMod { get; init; }

    /// <summary>Added to the level of every enemy.</summary>
    [JsonProperty("lmod")] public int LevelMod { get; init; }

    [JsonProperty("smod")] public List<string> StatMods { get; init; } = [];
    [JsonProperty("rcm")] public int RecommendedMight { get; init; }

    /// <summary>The price in campaign energy.</summary>
    [JsonProperty("cst")] public int Cost { get; init; }

    /// <summary>
    /// Pairs of key and amount that come on top of Cost.
    /// </summary>
    [JsonProperty("a_cst")] public List<GamedataKeyValueStringInteger> AdditionalCost { get; init; } = [];
    /// <summary>
    /// GetChapterLevelData hands this to the simulation unchanged, so an absent key arrives there
    /// as 0.
    /// </summary>
    [JsonProperty("tl")] public int TimeLimit { get; init; }
    /// <summary>
    /// An absent key leaves an empty list, here and in the other lists, so a loop over it needs no
    /// null check.
    /// </summary>
    [JsonProperty("ft_r")] public List<GamedataKeyValueStringInteger> FirstTimeRewardItems { get; init; } = [];
    [JsonProperty("l_r")] public List<GamedataKeyValueStringInteger> LoseRewards { get; init; } = [];
    /// <summary>
    /// What a win gives; LossRewardXp is its counterpart for a loss.
    /// </summary>
    [JsonProperty("w_exp")] public int RewardXp { get; init; }
    [JsonProperty("l_exp")] public int LossRewardXp { get; init; }
    [JsonProperty("w_items")] public List<GamedataKeyValueStringInteger> RewardItems { get; init; } = [];
    /// <summary>
    /// Talisman rewards are spread over three lists: the kinds here, then the evolutions and the
    /// rarities.
    /// </summary>
    [JsonProperty("t_gid")] public List<GamedataKeyValueStringInteger> RewardTalismans { get; init; } = [];
    [JsonProperty("t_evo")] public List<GamedataKeyValueStringInteger> RewardTalismanEvos { get; init; } = [];
    /// <summary>
    /// Rarities are keyed by whole numbers, hence a pair type other than that of the kinds and
    /// evolutions.
    /// </summary>
    [JsonProperty("t_rarity")] public List<GamedataKeyValueIntegerInteger> RewardTalismanRarities { get; init; } = [];
    /// <summary>
    /// Hero rewards follow the same three-list layout as the talismans.
    /// </summary>
    [JsonProperty("m_gid")] public List<GamedataKeyValueStringInteger> RewardMercenaries { get; init; } = [];
    [JsonProperty("m_evo")] public List<GamedataKeyValueStringInteger> RewardMercenaryEvos { get; init; } = [];
    [JsonProperty("m_rarity")] public List<GamedataKeyValueIntegerInteger> RewardMercenaryRarities { get; init; } = [];
    [JsonProperty("intro_dialogue")] public string IntroDialogue { get; init; } = "";
    [JsonProperty("disable_auto_ally_skill")] public bool DisableAutoAllySkill { get; init; }
    /// <summary>
    /// An absent key leaves 0, which can't be told from a written 0; the same goes for ReviveLimit
    /// and RaidLimit.
    /// </summary>
    [JsonProperty("max_mercs")] public int MaxMercs { get; init; }

    /// <summary>Heroes that the level puts into the party.</summary>
    [JsonProperty("override_mercs")] public List<string> OverrideMercs { get; init; } = [];

    /// <summary>A text for each star: key:amount,key:amount.</summary>
    [JsonProperty("star_rewards")] public List<string> StarRewardsString { get; init; } = [];

    /// <summary>For each star a battle statistic and its target.</summary>
    [JsonProperty("star_objectives")] public List<GamedataKeyValueStringInteger> StarObjectives { get; init; } = [];

    /// <summary>
    /// Kept apart from TimeLimit, and not among the fields that GetChapterLevelData passes to the
    /// simulation.
    /// </summary>
    [JsonProperty("battle_timeout")] public int BattleTimeout { get; init; }
    [JsonProperty("revive_cost")] public List<GamedataKeyValueStringInteger> ReviveCost { get; init; } = [];
    [JsonProperty("revive_limit")] public int ReviveLimit { get; init; }
    /// <summary>
    /// The raid limit, cost and reward are read whether or not NoRaid is set. The record doesn't
    /// combine them, so a caller has to check the flag itself.
    /// </summary>
    [JsonProperty("r_limit")] public int RaidLimit { get; init; }
    [JsonProperty("r_cost")] public List<GamedataKeyValueStringInteger> RaidCost { get; init; } = [];
    [JsonProperty("r_reward")] public List<GamedataKeyValueStringInteger> RaidReward { get; init; } = [];
    [JsonProperty("no_raid")] public bool NoRaid { get; init; }
    [JsonProperty("skip_prebattle")] public bool SkipPreBattle { get; init; }
    [JsonProperty("override_control_type")] public bool OverrideControlType { get; init; }
    /// <summary>
    /// An absent key leaves the enum's zero value, so this can't show by itself whether a control
    /// type was given; OverrideControlType has to be read with it.
    /// </summary>
    [JsonProperty("locked_control_type")] public SimSystem.AutoControlStates LockedControlType { get; init; }
    [JsonProperty("qend")] public bool QuickMatchEnd { get; init; }

    /// <returns>The text id.</returns>
    public string GetLocalizedName() => LocalizationName;

    /// <returns>Empty at the last level.</returns>
    public string GetNextLevel() => NextLevelID.FirstOrDefault() ?? "";
}
