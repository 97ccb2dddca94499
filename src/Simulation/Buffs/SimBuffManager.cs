using Brask.Pellam;

namespace Brask.Simulation;

/// <summary>Grants the effects that no skill casts: battle and room buffs, conditional modifiers and talismans.</summary>
public sealed partial class SimBuffManager : ISimEventListener
{
    private readonly SimSystem sim;
    private readonly List<PropEffectBuffData> propEffectBuffList = [];
    private readonly List<PropEffectBuffData> conditionalBuffList = [];

    /// <summary>The tick in which each agent last got each effect.</summary>
    private readonly Dictionary<(int AgentId, string EffectId), int> lastGrants = [];

    public SimBuffManager(SimSystem sim, List<SimBuffData>? buffs, List<SimModifierModel>? modifiers, string? location)
    {
        this.sim = sim;
        RegisterBuffs(buffs);
        sim.EventReceiver.RegisterForEventType(this, SimEventTypes.SPAWN);

        // The support hero spawns outside the battle, where no buff lands, and enters it when the party calls.
        sim.EventReceiver.RegisterForEventType(this, SimEventTypes.ACTIVATE);
        sim.EventReceiver.RegisterForEventType(this, SimEventTypes.ADJUST_HEALTH);
        sim.EventReceiver.RegisterForEventType(this, SimEventTypes.ADJUST_HEALTH_OVER_TIME);
        InitModifiers(modifiers, location);
    }

    public void CleanUp(SimSystem sim) => sim.EventReceiver.UnregisterFromAllEventTypes(this);

    /// <summary>The buffs that the battle's input grants to everyone of a team.</summary>
    public void RegisterBuffs(List<SimBuffData>? buffs)
    {
        foreach (var buff in buffs ?? [])
        {
            foreach (string id in buff.PropEffectID)
                RegisterBuff(id, buff.Level, buff.Team);
        }
    }

    /// <summary>Conditional effects are granted whenever health changes and their conditions hold, all others at the spawn.</summary>
    public void RegisterBuff(
        string propEffectId, int level, int team, AITypes aiType = AITypes.NONE,
        SimMercenaryData.AffinityTypes affinityType = SimMercenaryData.AffinityTypes.ALL)
    {
        if (sim.GameDataProvider.GetPropertyEffectData(propEffectId) is not { } data)
            return;
        var buff = new PropEffectBuffData(data, level, team, aiType, affinityType);
        if (data.IsConditional())
        {
            data.Conditional = new SimConditional(data.Conditions);
            conditionalBuffList.Add(buff);
        }
        else
        {
            propEffectBuffList.Add(buff);
        }
    }

    /// <summary>Drops the buffs, not the modifiers.</summary>
    public void ClearBuffs()
    {
        propEffectBuffList.Clear();
        conditionalBuffList.Clear();
    }

    public void OnSimEvent(SimEvent e)
    {
        // A hit is its attacker's event, but the target's change of health.
        var changed = e.Arg as SimEvent.AdjustHealthInfo;
        var agent = changed is null ? e.Agent : sim.GetAgentFromID(changed.targetAgentID);
        if (agent?.Registers is not SimMercAgentRegisters registers || registers.AIType == AITypes.INTERACTABLE)
            return;
        if (changed is null)
            OnSpawn(registers);
        else
            OnHealthChange(agent, registers);
    }

    private void OnSpawn(SimMercAgentRegisters registers)
    {
        ApplyTalismanBuffs(registers);
        foreach (var buff in propEffectBuffList)
        {
            if (buff.IsFor(registers))
                AddPropertyEffectToAgent(registers, buff.Effect, buff.Level);
        }
        if (registers.Team == SimAgentController.PLAYER_TEAM)
            ProcessConditionalModifiers(registers);
    }

    private void OnHealthChange(SimAgent agent, SimMercAgentRegisters registers)
    {
        foreach (var buff in conditionalBuffList)
        {
            if (buff.IsFor(registers) && buff.Effect.Conditional!.Evaluate(agent) && !registers.PropEffects.HasBuffInstance(buff.Effect.ID))
                AddPropertyEffectToAgent(registers, buff.Effect, buff.Level);
        }
    }

    private void ApplyTalismanBuffs(SimMercAgentRegisters registers)
    {
        foreach (var effect in GetTalismanEffects(registers))
            AddPropertyEffectToAgent(registers, effect, 1);
    }

    private List<SimPropertyEffectData> GetTalismanEffects(SimMercAgentRegisters registers)
    {
        if (registers.Talismans is not { Count: > 0 } talismans)
            return [];
        try
        {
            return SimTalismanUtility.GetTalismanEffects(sim.GameDataProvider, talismans);
        }
        catch (InvalidDataException e)
        {
            LogManager.LogError($"'{registers.DataID}' fights without its talismans: {e.Message}", LogChannel.GAMEPLAY);
            return [];
        }
    }

    private void AddPropertyEffectToAgent(SimMercAgentRegisters registers, SimPropertyEffectData effect, int level)
    {
        // Boosts of maximum health and mana outlive death, and an escort keeps its buffs from room to room.
        bool hasItStill = effect.IsImmediateBoost() || registers.PropEffects.HasBuffInstance(effect.ID);
        var key = (registers.AgentID, effect.ID);
        if (hasItStill && lastGrants.TryGetValue(key, out int tick) && tick != sim.TotalTicks)
            return;
        lastGrants[key] = sim.TotalTicks;
        registers.PropEffects.AddPropertyEffect(effect, level, null, null);
    }

    /// <param name="AIType"><see cref="AITypes.NONE"/> for any.</param>
    /// <param name="AffinityType"><see cref="SimMercenaryData.AffinityTypes.ALL"/> for any.</param>
    private sealed record PropEffectBuffData(
        SimPropertyEffectData Effect, int Level, int Team, AITypes AIType, SimMercenaryData.AffinityTypes AffinityType)
    {
        public bool IsFor(SimMercAgentRegisters registers) =>
            Team == registers.Team
            && (AIType == AITypes.NONE || AIType == registers.AIType)
            && (AffinityType == SimMercenaryData.AffinityTypes.ALL || AffinityType == registers.MercData.Affinity);
    }
}
