namespace Brask.Simulation;

/// <summary>The property effects on one agent: pending ones, lasting ones and the rules by which they land, stack, repeat and end.</summary>
public sealed partial class SimAgentPropertyEffects
{
    public SimAgentPropertyEffects(SimMercAgentRegisters registers, SimSystem sim) => throw new NotImplementedException();

    public SimSystem Sim { get; private set; }

    /// <summary>Instances waiting to resolve, with the tick at which they do.</summary>
    public Dictionary<SimPropertyEffectInstance, int> DelayedPropertyEffectsDict { get; }

    /// <summary>The lasting effects on the owner, in the order they were added.</summary>
    public List<SimPropertyEffectInstance> PropertyEffectBuffs { get; }

    /// <summary>Damage taken since the last trigger, per "HEALTH_PERCENT_DELTA" record.</summary>
    public Dictionary<string, int> HealthDelta { get; }

    /// <summary>The same for "AFFINITY_DMG_DELTA" records.</summary>
    public Dictionary<string, int> AffinityDmgDelta { get; }

    public void RestorePropertyEffects(SimSystem sim, SimMercAgentRegisters registers) => throw new NotImplementedException();

    public void Execute() => throw new NotImplementedException();

    public void UpdatePropertyEffects() => throw new NotImplementedException();

    public void UpdateDelayedPropertyEffects() => throw new NotImplementedException();

    public void Expire() => throw new NotImplementedException();

    public void ExpirePropertyEffects() => throw new NotImplementedException();

    public void FinishBuff(SimPropertyEffectInstance instance) => throw new NotImplementedException();

    /// <summary>Finishes the effects of one record, or every debuff and damage over time when no id is given.</summary>
    public void CleansePropertyEffects(string? id = null) => throw new NotImplementedException();
}
