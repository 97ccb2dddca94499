namespace Brask.Simulation;

/// <summary>What to apply, from whom, to where and at which tick.</summary>
public sealed partial class SimConfig_PropertyEffect
{
    public const string PATTERN_SINGLE = "SINGLE";

    public SimConfig_PropertyEffect() => throw new NotImplementedException();

    public SimConfig_PropertyEffect(
        SimSystem sim, int tick, string propEffectID, string skillID, int level, string patternID, int hitSpeed, int fireSpeed,
        Config_SimAgentReg sourceConfig, Config_SimAgentReg targetConfig, int chainedPower) =>
        throw new NotImplementedException();

    public SimConfig_PropertyEffect(
        SimMercAgentRegisters sourceRegisters, SimMercAgentRegisters targetRegisters, SimPropertyEffectInstance effectInstance) =>
        throw new NotImplementedException();

    public SimConfig_PropertyEffect(SimMercAgentRegisters registers, SimPropertyEffectInstance effectInstance) =>
        throw new NotImplementedException();

    public SimSystem Sim { get; set; }
    public int Tick { get; set; }
    public int AttackSpeedTick { get; set; }
    public int ProjectileTick { get; set; }
    public int FireSpeed { get; set; }
    public List<int> SecondaryTargetIDs { get; }
    public Config_SimAgentReg SourceConfig { get; set; }
    public Config_SimAgentReg TargetConfig { get; set; }
    public string SkillID { get; set; }
    public string PropertyEffectID { get; set; }
    public int ChainedPower { get; set; }
    public int ComboCount { get; set; }
    public int PropEffectIndex { get; set; }
    public bool IsSkill { get; set; }
    public bool IsEnchant { get; set; }
    public bool IsDraggedSkill { get; set; }
    public string PatternID { get; set; }
    public int SkillLevel { get; set; }

    public SimAgentRegisters? Source => throw new NotImplementedException();
    public SimAgentRegisters? Target => throw new NotImplementedException();

    public void ExecutePropertyEffect() => throw new NotImplementedException();

    public bool CheckForPropertyEffectTargetOverrides(SimPropertyEffectData propData) => throw new NotImplementedException();

    public bool ApplyPropertyEffectToAgent(SimAgentRegisters sreg, SimMercAgentRegisters treg, int countIndex) => throw new NotImplementedException();

    public bool Interruptable() => throw new NotImplementedException();
}
