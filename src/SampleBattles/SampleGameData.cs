/*
 * Answers the simulation's data lookups from dictionaries in memory. The chainable methods fill
 * them, and a later entry with the same id replaces the earlier one. Most records are parsed when
 * added and handed out as the same instance each time, whereas dungeons and mercenaries are kept
 * as JSON and parsed anew at each lookup, so a mistake in their text shows only then. An unknown
 * id gives null, except for boss skills, which give an empty list, and numerical constants, which
 * fall back to 0.
 */
namespace Brask.Simulation.Samples;

/// <summary>Game data written by hand, for battles without the game around them.</summary>
public sealed class SampleGameData : ISimGameDataProvider
{
    /// <summary>
    /// The type in the key lets records of different kinds share an id. It is the type argument
    /// given to Add, so Find must ask for exactly that type and not a base type.
    /// </summary>
    private readonly Dictionary<(Type Kind, string Id), object> records = [];
    private readonly Dictionary<string, string> constants = [];
    private readonly Dictionary<string, string> dungeons = [];
    private readonly Dictionary<string, string> mercenaries = [];
    private readonly Dictionary<string, List<SimBossSkillData>> bossSkills = [];
    /// <summary>
    /// Indexed by percentage. Index 0 stays null, and GetSimChanceData doesn't reach it.
    /// </summary>
    private readonly SimChanceData?[] chances = new SimChanceData?[100];

    public SampleGameData()
    {
        for (int percent = 1; percent < chances.Length; percent++)
            chances[percent] = SpreadEvenly(percent);
    }

    /// <summary>Of every hundred tests as many succeed as the percentage says.</summary>
    private static SimChanceData SpreadEvenly(int percent)
    {
        List<int> successes = [];
        for (int i = 0; i < 100; i++)
        {
            // The running total i * percent / 100 is rounded down, and a test succeeds where it
            // steps up by one. At 25 percent, i = 3 goes from 75 / 100 = 0 to 100 / 100 = 1, so 3,
            // 7, 11 and so on to 99 succeed, 25 in all. Below 100 percent no step exceeds one, so
            // none is lost.
            if ((i + 1) * percent / 100 > i * percent / 100)
                successes.Add(i);
        }
        return new() { ID = percent, Range = 100, Chances = successes };
    }

    public SampleGameData Constant(string id, string value)
    {
        constants[id] = value;
        return this;
    }

    /// <summary>
    /// Keeps only the text, because GetDungeonData builds a new model for each call.
    /// </summary>
    public SampleGameData Dungeon(string id, string json)
    {
        dungeons[id] = json;
        return this;
    }

    public SampleGameData Mercenary(string id, string json)
    {
        mercenaries[id] = json;
        return this;
    }

    /// <summary>
    /// Parses at once, so all lookups of this id share one playfield.
    /// </summary>
    public SampleGameData Playfield(string id, string json) =>
        Add(id, new SimPlayfieldData(SimPlayfieldModel.CreatePlayfieldModel(id, json)));

    public SampleGameData BossSkills(string bossId, string json)
    {
        bossSkills[bossId] = SimJson.Read<List<SimBossSkillData>>(json)!;
        return this;
    }

    /// <summary>
    /// Write the type argument out: without it the compiler picks the other overload and files the
    /// JSON under string, where no getter looks.
    /// </summary>
    public SampleGameData Add<T>(string id, string json) where T : class => Add(id, SimJson.Read<T>(json)!);

    public SampleGameData Add<T>(string id, T record) where T : class
    {
        records[(typeof(T), id)] = record;
        return this;
    }

    /// <summary>
    /// The cast holds because Add files a record under the very type it was passed as.
    /// </summary>
    private T? Find<T>(string? id) where T : class =>
        id is not null && records.TryGetValue((typeof(T), id), out object? record) ? (T)record : null;

    public SimDungeonData? GetDungeonData(string id) => dungeons.TryGetValue(id, out string? json)
        ? new(SimDungeonModel.CreateDungeonModel(id, json))
        : null;

    // The caller owns the stats, so each call returns a new record.
    public SimMercenaryData? GetMercenaryData(string id, int evo, int perfect, int level, int rarity)
    {
        if (!mercenaries.TryGetValue(id, out string? json))
            return null;
        // The JSON is read again for each call, so the writes to Data below can't reach another
        // caller's stats.
        var data = SimJson.Read<SimMercenaryData>(json)! with { ID = id };
        data.Data.DataID = id;
        // Evolution, level and rarity are only noted here; this method doesn't scale the stats by
        // them.
        data.Data.Evolution = evo;
        data.Data.Level = level;
        data.Data.Rarity = rarity;
        return data;
    }

    public string? GetConstant(string id) => constants.GetValueOrDefault(id);

    /// <summary>
    /// The two-argument GetConstant is an extension method, so "this" has to be written. The 0 is
    /// its fallback.
    /// </summary>
    public int GetNumericalConstant(string id) => this.GetConstant(id, 0);

    /// <summary>
    /// Only 1 to 99 have a table; 0, 100 and anything outside give null.
    /// </summary>
    public SimChanceData? GetSimChanceData(int amount) => amount is > 0 and < 100 ? chances[amount] : null;

    /// <summary>
    /// A known boss gets the stored list itself, so changes to it would show in later lookups.
    /// </summary>
    public List<SimBossSkillData> GetSimBossSkillData(string bossId) => bossSkills.GetValueOrDefault(bossId) ?? [];

    public int GetIsAwakendAsInt(string id) => 0;
    public SimEvolutionData? GetEvolutionData(string evoId) => Find<SimEvolutionData>(evoId);
    public SimSkillData? GetSkillData(string id) => Find<SimSkillData>(id);
    public SimWeaponData? GetWeaponData(string id) => Find<SimWeaponData>(id);
    public SimSkillPatternData? GetSkillPatternData(string id) => Find<SimSkillPatternData>(id);
    public SimPropertyEffectData? GetPropertyEffectData(string id) => Find<SimPropertyEffectData>(id);
    public SimComboData? GetComboData(string id) => Find<SimComboData>(id);
    public SimSummonData? GetSummonData(string id) => Find<SimSummonData>(id);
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
    public SimInteractableData? GetSimInteractableData(string interactableID) => Find<SimInteractableData>(interactableID);
    public SimCastleSectionData? GetCastleSectionData(string id) => Find<SimCastleSectionData>(id);
    public SimChapterLevelData? GetChapterLevelData(string id) => Find<SimChapterLevelData>(id);
    public SimRevivePotionData? GetPotion(string potionId) => Find<SimRevivePotionData>(potionId);
    public SimModifierData? GetModifier(string id) => Find<SimModifierData>(id);
}
