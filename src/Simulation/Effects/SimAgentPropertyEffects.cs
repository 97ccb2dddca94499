using static Brask.Simulation.SimPropertyEffectData;

namespace Brask.Simulation;

/// <summary>The property effects on one agent: pending ones, lasting ones and the rules by which they land, stack, repeat and end.</summary>
public sealed partial class SimAgentPropertyEffects
{
    private SimMercAgentRegisters registers;
    private List<SimPropertyEffectInstance> bufferDelayedPropEffects = [];

    public SimAgentPropertyEffects(SimMercAgentRegisters registers, SimSystem sim)
    {
        this.registers = registers;
        Sim = sim;
    }

    [JsonIgnore] public SimSystem Sim { get; private set; }

    /// <summary>
    /// Instances waiting to resolve, with the tick at which they do. They resolve in the dictionary's order:
    /// a new entry takes the place that was freed last.
    /// </summary>
    public Dictionary<SimPropertyEffectInstance, int> DelayedPropertyEffectsDict { get; } = [];

    /// <summary>The lasting effects on the owner, in the order they were added.</summary>
    public List<SimPropertyEffectInstance> PropertyEffectBuffs { get; } = [];

    /// <summary>Damage taken since the last trigger, per "HEALTH_PERCENT_DELTA" record.</summary>
    public Dictionary<string, int> HealthDelta { get; } = [];

    /// <summary>The same for "AFFINITY_DMG_DELTA" records.</summary>
    public Dictionary<string, int> AffinityDmgDelta { get; } = [];

    public void RestorePropertyEffects(SimSystem sim, SimMercAgentRegisters registers)
    {
        Sim = sim;
        this.registers = registers;
        bufferDelayedPropEffects = [];
    }

    public void Execute()
    {
        UpdatePropertyEffects();
        UpdateDelayedPropertyEffects();
    }

    public void UpdatePropertyEffects()
    {
        for (int i = PropertyEffectBuffs.Count - 1; i >= 0; i--)
        {
            // An effect that ends may have taken others with it.
            if (i >= PropertyEffectBuffs.Count)
                continue;
            var instance = PropertyEffectBuffs[i];
            switch (instance.ExecuteTick())
            {
                case SimPropertyEffectInstance.Status.Finished:
                    PropertyEffectBuffs.RemoveAt(i);
                    FinishBuff(instance);
                    break;
                case SimPropertyEffectInstance.Status.Reactivated:
                    registers.ApplyPropertyEffectInstance(instance);
                    break;
            }
        }
    }

    public void UpdateDelayedPropertyEffects()
    {
        if (DelayedPropertyEffectsDict.Count == 0)
            return;
        bufferDelayedPropEffects.Clear();
        foreach (var (instance, dueTick) in DelayedPropertyEffectsDict)
        {
            if (dueTick > Sim.TotalTicks)
                continue;
            ResolvePropertyEffectInstance(instance, instance.SplashRadius);
            bufferDelayedPropEffects.Add(instance);
        }
        foreach (var instance in bufferDelayedPropEffects)
            DelayedPropertyEffectsDict.Remove(instance);
    }

    /// <summary>The owner died.</summary>
    public void Expire() => ExpirePropertyEffects();

    public void ExpirePropertyEffects()
    {
        for (int i = PropertyEffectBuffs.Count - 1; i >= 0; i--)
        {
            if (i >= PropertyEffectBuffs.Count)
                continue;
            var instance = PropertyEffectBuffs[i];
            FinishBuff(instance);
            PropertyEffectBuffs.Remove(instance);
        }
    }

    public void FinishBuff(SimPropertyEffectInstance instance)
    {
        SendExpireEvents(instance);
        switch (instance.Data.TargetStatType)
        {
            case STAT_TYPES_SPOIL when FindChained(instance.Data) is { } chained:
                Spoil(instance, chained);
                break;
            case STAT_TYPES_LURE when registers.AIType == AITypes.LURE:
                registers.ApplyKill(false);
                break;
        }
    }

    /// <summary>Finishes the effects of one record, or every debuff and damage over time when no id is given.</summary>
    public void CleansePropertyEffects(string? id = null)
    {
        foreach (var instance in PropertyEffectBuffs)
        {
            bool cleansed = string.IsNullOrEmpty(id)
                ? instance.Data.EffectType is EffectTypes.DEBUFF or EffectTypes.DOT
                : instance.DataID == id;
            if (cleansed)
                instance.Finish();
        }
    }

    private void SendExpireEvents(SimPropertyEffectInstance instance)
    {
        var info = Sim.EventPool.GetPropertyInfoArg().Init(
            registers.AgentID, instance.Data.ID, instance.Data.EffectType, instance.Data.TargetStatType,
            instance.Data.StatusEffectDataID, 0, instance.StartTick);
        registers.SendEvent(SimEventTypes.PROPERTY_EFFECT_EXPIRE, info);
        Sim.AgentController.SendEventFor(instance.SourceId, SimEventTypes.SOURCE_PROPERTY_EFFECT_EXPIRE, info);
    }

    // The chained effect strikes in the same moment, as the owner may be gone in the next.
    private void Spoil(SimPropertyEffectInstance instance, SimPropertyEffectData chained)
    {
        var position = registers.GetPosition();
        var config = new SimConfig_PropertyEffect(
            Sim, Sim.TotalTicks, chained.ID, instance.DataID, instance.Level, "", chained.GetFirstHitTime(), 0,
            new(instance.SourceId, 1 - registers.Team, position), new(registers), 0);
        new SimCommand_PropertyEffect(config, Sim) { AlreadyExecuted = true }.Execute(Sim);
        if (registers.PendingActive)
            return;
        var info = new SimEvent.PropertyEffectInfo { propertyId = chained.ID, position = position };
        Sim.AgentController.SendEventFor(instance.SourceId, SimEventTypes.SOURCE_PROPERTY_EFFECT_APPLY, info);
    }

    private SimPropertyEffectData? FindChained(SimPropertyEffectData data) => string.IsNullOrEmpty(data.ChainPropEffectID)
        ? null
        : Sim.GameDataProvider.GetPropertyEffectData(data.ChainPropEffectID);
}
