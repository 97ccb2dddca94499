namespace Brask.Simulation;

// The output formula: attack against defence, critical hits, affinity.
public partial class SimMercAgentRegisters
{
    public override void ApplyPropertyEffectInstance(SimPropertyEffectInstance instance) => throw new NotImplementedException();

    public override bool AdjustPropEffectLevels(
        SimAgentRegisters? source, SimPropertyEffectInstance instance, SimEvent.AdjustHealthInfo info)
        => throw new NotImplementedException();

    public int GetAffinityPowerAdjust(int power, SimMercAgentRegisters attacker) => throw new NotImplementedException();
}
