/*
 * Answers the simulation's lookups by id from the client's game data tables. Some rows are
 * returned as they are, others are repacked into the simulation's types with only chosen fields.
 * An unknown id gives null where the return type allows it; the dungeon, evolution, playfield,
 * awakening and numerical constant lookups give a default instead. GetMercenaryData does more than
 * look up: it has a MercenaryDataInstance work out the stats, and that instance gets this provider
 * to read from.
 */
using Brask.Simulation;
using Brask.Simulation.Dungeon;

namespace Brask.Client.Gamedata;

/// <summary>
/// Supplies game data to battles, and computes hero stats outside them. Rows are not copied and must not be modified.
/// </summary>
/// <param name="gamedata">Without game data every id is unknown.</param>
public sealed class SimSystemClientGameDataProvider(GamedataWrapper? gamedata) : ISimGameDataProvider
{
    /// <summary>
    /// Never null, so the lookups need no check of their own when there is no game data.
    /// </summary>
    private readonly GamedataWrapper _gamedata = gamedata ?? new();

    /// <summary>
    /// Makes a new list in the same order, so the table's own list isn't handed out.
    /// </summary>
    public static List<SimKeyValueStringInteger> ConvertToSimKeyValue(List<GamedataKeyValueStringInteger> entries) =>
        entries.ConvertAll(entry => new SimKeyValueStringInteger(entry.Key, entry.GetValue()));

    /// <summary>
    /// The row is null for an unknown id and still goes to the constructor, so the caller gets an
    /// object either way.
    /// </summary>
    public SimDungeonData GetDungeonData(string id) => new(_gamedata.Dungeons.FindByPK(id));

    /// <summary>
    /// An unknown evolution counts as level 1, with SkillsAvailable left null.
    /// </summary>
    public SimEvolutionData GetEvolutionData(string evoId)
    {
        var evolution = _gamedata.Evolution.FindByPK(evoId);
        return new() { Level = evolution?.Level ?? 1, SkillsAvailable = evolution?.SkillsAvailable };
    }

    /// <summary>
    /// Gives 1 for an awakened hero, and 0 for any other hero or an unknown id.
    /// </summary>
    public int GetIsAwakendAsInt(string id) => _gamedata.Mercenaries.FindByPK(id) is { IsAwakened: true } ? 1 : 0;

    /// <summary>
    /// Returns null for an unknown hero before any stats are worked out. Otherwise the fixed traits
    /// come from the hero's row, and the stats from an instance made for this level, evolution,
    /// perfect value and rarity.
    /// </summary>
    public SimMercenaryData? GetMercenaryData(string id, int evo, int perfect, int level, int rarity)
    {
        if (_gamedata.Mercenaries.FindByPK(id) is not { } hero)
            return null;
        // The order differs from this method's parameters: level comes before evo, and the
        // awakened flag stands between evo and perfect. The values are all ints, so the compiler
        // wouldn't catch a swap.
        var instance = new MercenaryDataInstance(this, hero, level, evo, hero.IsAwakened ? 1 : 0, perfect, rarity);
        // SupportSkillIndex is the last place of the support skill in SkillIDs: with skills a, b,
        // c and support skill c it is 2. LastIndexOf gives -1 for a skill that isn't listed, and
        // Max turns that into 0, the same as for the first skill. The stats are cloned to keep the
        // result apart from the instance's own; without stats a new default object is used.
        return new()
        {
            ID = id,
            Affinity = hero.Affinity,
            BasicSkillIDs = hero.BasicSkillIDs,
            SkillIDs = hero.SkillIDs,
            SupportSkillIndex = Math.Max(0, hero.SkillIDs.LastIndexOf(hero.SupportSkillID)),
            SpawnInvincibleTime = hero.SpawnInvincibleTime,
            Race = hero.Race,
            Class = hero.Class,
            WeaponType = hero.WeaponType,
            Data = instance.StatsData is { } stats ? MercenaryStatsData.Clone(stats) : new(),
        };
    }

    public SimSkillData? GetSkillData(string id) => _gamedata.Skills.FindByPK(id);

    public SimWeaponData? GetWeaponData(string id) => _gamedata.Weapons.FindByPK(id);

    public SimSkillPatternData? GetSkillPatternData(string id) => _gamedata.SkillPatterns.FindByPK(id);

    public SimPropertyEffectData? GetPropertyEffectData(string id) => _gamedata.PropertyEffects.FindByPK(id);

    public SimComboData? GetComboData(string id) => _gamedata.Combos.FindByPK(id);

    public SimSummonData? GetSummonData(string id) => _gamedata.Summons.FindByPK(id);

    /// <returns>Null for an empty constant too.</returns>
    public string? GetConstant(string id) => _gamedata.Constants.GetStringConstant(id, null) is { Length: > 0 } text ? text : null;

    /// <summary>
    /// A missing constant gives 0, which the caller can't tell from a constant that is set to 0.
    /// </summary>
    public int GetNumericalConstant(string id) => _gamedata.Constants.GetIntConstant(id, 0);

    /// <summary>
    /// The amount itself is the key, so only an amount with its own row is found; there is no
    /// rounding to a neighbour.
    /// </summary>
    public SimChanceData? GetSimChanceData(int amount) => _gamedata.Chances.FindByPK(amount);

    /// <returns>The default playfield for an unknown id.</returns>
    public SimPlayfieldData GetPlayfieldData(string id) => new(_gamedata.Playfields.FindByPK(id));

    public SimMercenaryConfig? GetMercenaryConfig(string id) => _gamedata.MercenaryConfigs.FindByPK(id);

    /// <summary>
    /// The object is new at each call, but the stats and growth values are assigned straight from
    /// the row, so treat them as read-only.
    /// </summary>
    public SimTalismanData? GetTalismanData(string id) =>
        _gamedata.Talismans.FindByPK(id) is { } talisman
            ? new()
            {
                Id = talisman.ID,
                SetId = talisman.SetId,
                PrimaryStats = talisman.PrimaryStats,
                BaseValues = talisman.BaseValue,
                GrowthTypes = talisman.GrowthType,
                GrowthValues = talisman.GrowthValue,
            }
            : null;

    /// <summary>
    /// Unlike a talisman's stats, the bonuses pass through ConvertToSimKeyValue, which makes a new
    /// list at each call.
    /// </summary>
    public SimTalismanSetData? GetTalismanSetData(string id) =>
        _gamedata.TalismanSets.FindByPK(id) is { } set
            ? new()
            {
                Id = set.ID,
                BonusCount = set.SetBonusCount,
                Bonuses = ConvertToSimKeyValue(set.SetBonuses),
            }
            : null;

    /// <summary>
    /// The id is that of a row in the secondary stat table, not a talisman's.
    /// </summary>
    public SimTalismanSecondaryData? GetTalismanSecondaryData(string id) =>
        _gamedata.TalismanSecondary.FindByPK(id) is { } stat
            ? new()
            {
                Id = stat.ID,
                StatBase = stat.StatBase,
                GrowthType = stat.GrowthType,
                StatGrowth = stat.StatGrowth,
            }
            : null;

    /// <summary>
    /// The row's Mods reach the simulation as Modifier.
    /// </summary>
    public SimEnchantmentData? GetEnchantmentData(string id) =>
        _gamedata.WeaponEnchantments.FindByPK(id) is { } enchantment
            ? new()
            {
                Id = enchantment.Id,
                Type = enchantment.Type,
                Modifier = enchantment.Mods,
            }
            : null;

    public SimCastleTalentData? GetCastleTalentData(string id) => _gamedata.SimCastleTalents.FindByPK(id);

    public SimStatGrowthData? GetStatGrowthData(string id) => _gamedata.StatGrowth.FindByPK(id);

    public SimSkillPathData? GetSkillPathData(string id) => _gamedata.SkillPath.FindByPK(id);

    public SimSkillLogicData? GetSkillLogicData(string id) => _gamedata.SkillLogic.FindByPK(id);

    /// <summary>
    /// Searches by boss and not by a row's own key, since one boss can have several skills.
    /// </summary>
    public List<SimBossSkillData> GetSimBossSkillData(string bossId) => _gamedata.BossSkills.GetByBossId(bossId);

    public SimInteractableData? GetSimInteractableData(string interactableID) => _gamedata.Interactables.FindByPK(interactableID);

    /// <summary>
    /// The room's id isn't copied, so the caller has to remember which room it asked for.
    /// </summary>
    public SimCastleSectionData? GetCastleSectionData(string id) =>
        _gamedata.CastleSections.FindByPK(id) is { } room
            ? new()
            {
                DungeonIDs = room.DungeonIDs,
                DungeonLookupMethod = room.DungeonLookupMethod,
                BattlePerks = room.BattlePerks,
                Order = room.Order,
            }
            : null;

    /// <summary>
    /// Only the dungeon and the time limit are passed on. The level's EvoMod and LevelMod are not,
    /// so a caller that needs them must read the level's row.
    /// </summary>
    public SimChapterLevelData? GetChapterLevelData(string id) =>
        _gamedata.ChapterLevels.FindByPK(id) is { } level
            ? new()
            {
                DungeonId = level.DungeonID,
                TimeLimit = level.TimeLimit,
            }
            : null;

    /// <summary>
    /// Id and SimId are separate fields of the row, and both are passed on.
    /// </summary>
    public SimRevivePotionData? GetPotion(string potionId) =>
        _gamedata.RevivePotions.FindByPK(potionId) is { } potion
            ? new()
            {
                Id = potion.Id,
                SimId = potion.SimId,
                HealthPercent = potion.HealthPercent,
            }
            : null;

    /// <summary>
    /// The effects are converted anew at each call, as the set bonuses are, so keep the result if
    /// it is needed often.
    /// </summary>
    public SimModifierData? GetModifier(string id) =>
        _gamedata.Modifiers.FindByPK(id) is { } modifier
            ? new()
            {
                Id = modifier.Id,
                PropertyEffects = ConvertToSimKeyValue(modifier.PropertyEffects),
            }
            : null;
}
