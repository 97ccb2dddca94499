namespace Brask.Simulation;

/// <summary>Grants the effects that no skill casts: battle and room buffs, conditional modifiers and talismans.</summary>
public sealed partial class SimBuffManager : ISimEventListener
{
    public SimBuffManager(SimSystem sim, List<SimBuffData>? buffs, List<SimModifierModel>? modifiers, string? location) =>
        throw new NotImplementedException();

    public void RegisterBuff(
        string propEffectId, int level, int team,
        SimMercAgentRegisters.AITypes aiType = SimMercAgentRegisters.AITypes.NONE,
        SimMercenaryData.AffinityTypes affinityType = SimMercenaryData.AffinityTypes.ALL) => throw new NotImplementedException();

    /// <summary>Drops the buffs, not the modifiers.</summary>
    public void ClearBuffs() => throw new NotImplementedException();

    public void OnSimEvent(SimEvent e) => throw new NotImplementedException();

    public void CleanUp(SimSystem sim) => throw new NotImplementedException();
}
