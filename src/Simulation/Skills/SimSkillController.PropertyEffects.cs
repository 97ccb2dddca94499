namespace Brask.Simulation;

public sealed partial class SimSkillController
{
    public static List<SimConfig_PropertyEffect> CreatePropertyEffectConfig(
        SimAgentRegisters sreg, int tick, SimSkillDataInstance instance, int targetId, FIntVector2 sourcePos, FIntVector2 targetPos,
        bool isSkill, bool isDraggedSkill) => throw new NotImplementedException();

    public static List<SimConfig_PropertyEffect> CreatePropertyEffectConfig(
        SimAgentRegisters sreg, int tick, SimSkillDataInstance instance, SkillConfig config, bool isSkill, bool isDraggedSkill) =>
        throw new NotImplementedException();

    public static List<SimConfig_PropertyEffect> CreatePropertyEffectConfig(
        SimAgentRegisters sreg, int tick, SimSkillData? skillData, int skillLevel, List<SimPropertyEffectData?> propertyEffectDatas,
        int targetId, FIntVector2 sourcePos, FIntVector2 targetPos, bool isSkill, bool isDraggedSkill) =>
        throw new NotImplementedException();

    public void UseWeaponEnchantment(SimMercAgentRegisters targetRegisters) => throw new NotImplementedException();

    public SimPropertyEffectInstance? GetEnchantmentEffectInstance() => throw new NotImplementedException();
}
