namespace Brask.Simulation;

/// <summary>
/// All game data a battle reads. Equal questions get equal answers; records are read-only, except that every call of
/// <see cref="GetDungeonData"/> gives a new record and the stats of <see cref="GetMercenaryData"/> belong to the caller.
/// An unknown id gives nothing, 0 or an empty list.
/// </summary>
public interface ISimGameDataProvider
{
    SimDungeonData? GetDungeonData(string id);
    SimEvolutionData? GetEvolutionData(string evoId);
    int GetIsAwakendAsInt(string id);
    SimMercenaryData? GetMercenaryData(string id, int evo, int perfect, int level, int rarity);
    SimSkillData? GetSkillData(string id);
    SimWeaponData? GetWeaponData(string id);
    SimSkillPatternData? GetSkillPatternData(string id);
    SimPropertyEffectData? GetPropertyEffectData(string id);
    SimComboData? GetComboData(string id);
    SimSummonData? GetSummonData(string id);
    string? GetConstant(string id);
    int GetNumericalConstant(string id);
    SimChanceData? GetSimChanceData(int amount);
    SimPlayfieldData? GetPlayfieldData(string id);
    SimMercenaryConfig? GetMercenaryConfig(string id);
    SimTalismanData? GetTalismanData(string id);
    SimTalismanSetData? GetTalismanSetData(string id);
    SimTalismanSecondaryData? GetTalismanSecondaryData(string id);
    SimEnchantmentData? GetEnchantmentData(string id);
    SimCastleTalentData? GetCastleTalentData(string id);
    SimStatGrowthData? GetStatGrowthData(string id);
    SimSkillPathData? GetSkillPathData(string id);
    SimSkillLogicData? GetSkillLogicData(string id);
    List<SimBossSkillData> GetSimBossSkillData(string bossId);
    SimInteractableData? GetSimInteractableData(string interactableID);
    SimCastleSectionData? GetCastleSectionData(string id);
    SimChapterLevelData? GetChapterLevelData(string id);
    SimRevivePotionData? GetPotion(string potionId);
    SimModifierData? GetModifier(string id);
}
