namespace Brask.Simulation;

/// <summary>Buffs that react to damage, kills and lasting effects with a further effect.</summary>
public sealed partial class SimAgentPropertyEffects
{
    public bool HandlePreDamageApplied(int amount, int affinityAdjust, SimAgentRegisters? attacker, SimSkillData? skill) =>
        throw new NotImplementedException();

    public void HandleDamageApplied(bool wasJustKilled, int amount, int affinityAdjust, SimAgentRegisters? attacker, SimSkillData? skill) =>
        throw new NotImplementedException();

    public void CheckForChainedPropEffectFromBuff(
        string statType, SimMercAgentRegisters source, SimMercAgentRegisters target, int amount) => throw new NotImplementedException();

    public void CreateChainedPropEffectFromBuff(
        string statType, SimMercAgentRegisters source, SimMercAgentRegisters target, int amount) => throw new NotImplementedException();

    public SimPropertyEffectData? CreateChainedPropEffectFromBuff(
        SimPropertyEffectInstance instance, SimMercAgentRegisters source, SimMercAgentRegisters target, int amount) =>
        throw new NotImplementedException();

    public void CreateChainedPropEffect(
        string chainedId, string carriedId, int level, SimMercAgentRegisters source, SimMercAgentRegisters? target, int amount) =>
        throw new NotImplementedException();

    public void CreateChainedPropEffect(
        SimPropertyEffectData chained, string carriedId, int level, SimMercAgentRegisters source, SimMercAgentRegisters? target, int amount) =>
        throw new NotImplementedException();

    public string CheckForChainedFromDelta(
        SimMercAgentRegisters source, SimMercAgentRegisters target, int amount, string statType, Dictionary<string, int> deltas) =>
        throw new NotImplementedException();
}
