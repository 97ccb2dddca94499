/*
 * Serves hand-written game data to the simulation from memory. Most records share one dictionary,
 * keyed by type name and id: Add and its JSON variants fill it, and Find reads it for most
 * getters. Dungeons, heroes and constants have dictionaries of their own, because a dungeon is
 * built from its text at each request, a hero's stats are copied per request and constants are
 * plain text. A missing entry gives null, an empty list or 0 instead of an exception, so a test
 * needs to supply just what its battle reads.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Brask.Tests.Fixtures;

/// <summary>Game data that a test writes down itself: texts as they stand in the tables, one entry a record.</summary>
public sealed class SampleGameData : ISimGameDataProvider
{
    /// <summary>
    /// Filled on demand by GetSimChanceData, so the same amount yields the same instance for the
    /// life of this object.
    /// </summary>
    private readonly Dictionary<int, SimChanceData> chances = [];
    private readonly Dictionary<string, object> records = [];

    /// <summary>
    /// Values stay text until GetNumericalConstant parses them: "10" gives 10, but the
    /// comma-separated list is no single integer and would give 0.
    /// </summary>
    public Dictionary<string, string> Constants { get; } = new()
    {
        ["chr_max_evo"] = "10",
        ["chr_max_level"] = "100,100,100,100,100,100,100,100,100,100",
    };

    /// <summary>The rooms' text by dungeon.</summary>
    public Dictionary<string, string> Dungeons { get; } = [];

    /// <summary>The stats' text by hero or monster; every request reads it anew.</summary>
    public Dictionary<string, SimMercenaryData> Heroes { get; } = [];

    public SampleGameData Add<T>(string id, T record)
        where T : class
    {
        // The indexer overwrites, so a second record of the same type and id replaces the first. T
        // must be the very type a getter asks for, since its name is part of the key.
        records[Key<T>(id)] = record;
        return this;
    }

    public SampleGameData AddJson<T>(string id, string json)
        where T : class => Add(id, JsonConvert.DeserializeObject<T>(json)!);

    public SampleGameData AddPlayfield(string id, string json) =>
        Add(id, new SimPlayfieldData(SimPlayfieldModel.CreatePlayfieldModel(id, json)));

    /// <summary>
    /// Built at each call, so a change to the text in Dungeons takes effect at the next request.
    /// </summary>
    public SimDungeonData? GetDungeonData(string id) => Dungeons.TryGetValue(id, out string? json)
        ? new(SimDungeonModel.CreateDungeonModel(id, json))
        : null;

    /// <summary>
    /// A stored record wins; otherwise the level is read from the id, so "evo_3" gives level 3 and
    /// "evo_x" level 0. An id without that prefix gives null.
    /// </summary>
    public SimEvolutionData? GetEvolutionData(string evoId) => Find<SimEvolutionData>(evoId)
        ?? (evoId.StartsWith("evo_", StringComparison.Ordinal) ? new() { Level = ParseInt(evoId[4..]) } : null);

    public int GetIsAwakendAsInt(string id) => 0;

    public SimMercenaryData? GetMercenaryData(string id, int evo, int perfect, int level, int rarity)
    {
        if (!Heroes.TryGetValue(id, out var hero))
            return null;
        // The round trip through JSON makes a separate copy. Without it, level, evolution and
        // rarity would be written into the stored hero and leak into other requests.
        var stats = JsonConvert.DeserializeObject<MercenaryStatsData>(JsonConvert.SerializeObject(hero.Data))!;
        stats.Level = level;
        stats.Evolution = evo;
        stats.Rarity = rarity;
        // Only Data is replaced; the other members are copied shallowly from the stored hero.
        return hero with { Data = stats };
    }

    public SimSkillData? GetSkillData(string id) => Find<SimSkillData>(id);

    public SimWeaponData? GetWeaponData(string id) => Find<SimWeaponData>(id);

    public SimSkillPatternData? GetSkillPatternData(string id) => Find<SimSkillPatternData>(id);

    public SimPropertyEffectData? GetPropertyEffectData(string id) => Find<SimPropertyEffectData>(id);

    public SimComboData? GetComboData(string id) => Find<SimComboData>(id);

    public SimSummonData? GetSummonData(string id) => Find<SimSummonData>(id);

    public string? GetConstant(string id) => Constants.GetValueOrDefault(id);

    public int GetNumericalConstant(string id) => ParseInt(GetConstant(id));

    /// <summary>Successes spread evenly over a hundred steps.</summary>
    public SimChanceData? GetSimChanceData(int amount)
    {
        if (!chances.TryGetValue(amount, out var chance))
        {
            // An amount of 3 gives 0, 33 and 66. An amount of 0 gives an empty list without
            // dividing, because the selector never runs; above 100, steps repeat.
            chance = new() { ID = amount, Range = 100, Chances = [.. Enumerable.Range(0, amount).Select(i => i * 100 / amount)] };
            chances.Add(amount, chance);
        }

        return chance;
    }

    public SimPlayfieldData? GetPlayfieldData(string id) => Find<SimPlayfieldData>(id);

    public SimMercenaryConfig? GetMercenaryConfig(string id) => Find<SimMercenaryConfig>(id);

    public SimTalismanData? GetTalismanData(string id) => Find<SimTalismanData>(id);

    public SimTalismanSetData? GetTalismanSetData(string id) => Find<SimTalismanSetData>(id);

    public SimTalismanSecondaryData? GetTalismanSecondaryData(string id) => Find<SimTalismanSecondaryData>(id);

    public SimEnchantmentData? GetEnchantmentData(string id) => Find<SimEnchantmentData>(id);

    public SimCastleTalentData? GetCastleTalentData(string id) => Find<SimCastleTalentData>(id);

    public SimStatGrowthData? GetStatGrowthData(string id) => Find<SimStatGrowthData>(id);

    public SimSkillPathData? GetSkillPathData(string id) => Find<SimSkillPathData>(id);

    public SimSkillLogicData? GetSkillLogicData(string id) => Find<SimSkillLogicData>(id);

    public List<SimBossSkillData> GetSimBossSkillData(string bossId) => Find<List<SimBossSkillData>>(bossId) ?? [];

    public SimInteractableData? GetSimInteractableData(string interactableID) => Find<SimInteractableData>(interactableID);

    public SimCastleSectionData? GetCastleSectionData(string id) => Find<SimCastleSectionData>(id);

    public SimChapterLevelData? GetChapterLevelData(string id) => Find<SimChapterLevelData>(id);

    public SimRevivePotionData? GetPotion(string potionId) => Find<SimRevivePotionData>(potionId);

    public SimModifierData? GetModifier(string id) => Find<SimModifierData>(id);

    private T? Find<T>(string id)
        where T : class => records.GetValueOrDefault(Key<T>(id)) as T;

    /// <summary>
    /// The short type name leaves out type arguments, so two list types with one id share a key,
    /// and the later Add wins. Find's cast then gives null for the other type.
    /// </summary>
    private static string Key<T>(string id) => $"{typeof(T).Name} {id}";

    /// <summary>
    /// Null, malformed and out-of-range text all give 0; the invariant culture keeps the result
    /// independent of the machine.
    /// </summary>
    private static int ParseInt(string? text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : 0;
}
