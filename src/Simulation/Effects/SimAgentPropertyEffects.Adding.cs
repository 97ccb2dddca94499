namespace Brask.Simulation;

public sealed partial class SimAgentPropertyEffects
{
    public bool AddPropertyEffect(
        SimPropertyEffectData data, int level, SimAgentRegisters? source, SimSkillData? skill, int chainedPower = 0, int delay = 0,
        int comboCount = 0, int propEffectIndex = 0, bool isDraggedSkill = false) => throw new NotImplementedException();

    public void AddPropertyEffectInstance(SimPropertyEffectInstance instance, int delay, int radius) => throw new NotImplementedException();

    public void AddBuff(string id, int level) => throw new NotImplementedException();

    public bool CanApplyPropertyEffectInstance(SimPropertyEffectInstance instance) => throw new NotImplementedException();

    public bool ExecuteImmediatePropEffects(SimPropertyEffectInstance instance) => throw new NotImplementedException();

    public void ResolvePropertyEffectInstance(SimPropertyEffectInstance instance, int radius) => throw new NotImplementedException();

    public void AdjustStackedPropertyEffectInstance(SimPropertyEffectInstance newInstance) => throw new NotImplementedException();
}
