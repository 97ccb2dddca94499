/*
 * Decides whether an effect lands on the owner and then applies it. AddPropertyEffect builds an
 * instance, and Land passes it through immediate boosts, reach and CanApplyPropertyEffectInstance
 * before AddPropertyEffectInstance resolves it now or stores it for a later tick. Resolving either
 * splashes it to comrades, or drops the lasting effects it replaces, adds it to
 * PropertyEffectBuffs if it is continuous and hands it to the owner. Splashed instances enter at
 * that later stage, so comrades get no immunity or chance test.
 */
using static Brask.Simulation.SimPropertyEffectData;

namespace Brask.Simulation;

// How an effect lands on the owner.
public sealed partial class SimAgentPropertyEffects
{
    private const string LeaderAttackHitStun = "leader_attack_hitstun";
    private const string SiegeRamTag = "siegeram";

    /// <summary>
    /// At most one used-up instance, kept for CreateInstance. Neither PropertyEffectBuffs nor
    /// DelayedPropertyEffectsDict may still refer to it, or the next effect would overwrite a live
    /// one.
    /// </summary>
    private SimPropertyEffectInstance? spareInstance;

    /// <returns>Whether the effect landed; immediate boosts act at once and don't count.</returns>
    public bool AddPropertyEffect(
        SimPropertyEffectData data, int level, SimAgentRegisters? source, SimSkillData? skill, int chainedPower = 0, int delay = 0,
        int comboCount = 0, int propEffectIndex = 0, bool isDraggedSkill = false)
    {
        var instance = CreateInstance(source?.AgentID ?? 0, data, level, chainedPower, comboCount, propEffectIndex);
        if (skill is not null)
        {
            instance.ActivationType = skill.Activation;
            instance.SkillData = skill;
            instance.IsDraggedSkill = isDraggedSkill;
        }
        bool landed = Land(instance, source, skill, delay);
        // A rejected instance, or an undelayed one that isn't continuous, was stored in no list
        // here and can be reused. Delayed and lasting ones stay in use.
        if (!landed || (delay < 1 && !instance.IsContinuous()))
            spareInstance = instance;
        return landed;
    }

    // Most effects are over at once; the next one takes their instance.
    private SimPropertyEffectInstance CreateInstance(
        int sourceId, SimPropertyEffectData data, int level, int chainedPower, int comboCount, int propEffectIndex)
    {
        if (spareInstance is not { } instance)
            return new(Sim, sourceId, data, level, chainedPower, comboCount, propEffectIndex);
        // Cleared before use, so that an effect added while this one is resolving gets an instance
        // of its own.
        spareInstance = null;
        instance.Init(Sim, sourceId, data, level, chainedPower, comboCount, propEffectIndex);
        return instance;
    }

    private bool Land(SimPropertyEffectInstance instance, SimAgentRegisters? source, SimSkillData? skill, int delay)
    {
        if (ExecuteImmediatePropEffects(instance))
            return false;
        if (registers.DodgeController.DodgeInvulnerableTimer > 0)
            registers.SendEvent(SimEventTypes.DODGED_ATTACK);
        // A basic attack on a target out of reach fails before any chance is tested, so it takes
        // no step of the cycle. Other skills aren't bound to reach here.
        if (source is SimMercAgentRegisters attacker && skill is { Activation: SimSkillData.ActivationTypes.ATTACK }
            && IsOutOfReach(attacker))
        {
            if (attacker.SkillLoadout.IsBasicAttackTriggeredByUser)
                attacker.SendEvent(SimEventTypes.ACCURACY_MISS_SKILL);
            return false;
        }
        if (!CanApplyPropertyEffectInstance(instance))
            return false;
        AddPropertyEffectInstance(instance, delay, instance.SplashRadius);
        return true;
    }

    private bool IsOutOfReach(SimMercAgentRegisters attacker)
    {
        var reach = attacker.GetRangeFor(registers) + attacker.RangeThreshold;
        return FIntVector2.DistanceSquared(attacker.GetPosition(), registers.GetPosition()) > reach * reach;
    }

    public void AddPropertyEffectInstance(SimPropertyEffectInstance instance, int delay, int radius)
    {
        // With a delay of 5 at tick 100 the effect falls due at tick 105. The radius isn't stored,
        // so the later call has to pass it again.
        if (delay < 1)
            ResolvePropertyEffectInstance(instance, radius);
        else
            DelayedPropertyEffectsDict.Add(instance, delay + Sim.TotalTicks);
    }

    /// <summary>Adds an effect without any test.</summary>
    public void AddBuff(string id, int level)
    {
        // An id without data is ignored. The owner counts as the source, and neither the stacking
        // rule nor ApplyPropertyEffectInstance runs; the instance just joins the list.
        if (Sim.GameDataProvider.GetPropertyEffectData(id) is { } data)
            PropertyEffectBuffs.Add(new(Sim, registers.AgentID, data, level, 0, 0, 0));
    }

    /// <summary>Boosts of maximum health and mana act at once.</summary>
    /// <returns>Whether that was all the effect does.</returns>
    public bool ExecuteImmediatePropEffects(SimPropertyEffectInstance instance)
    {
        if (instance.Data.EffectType != EffectTypes.BUFF)
            return false;
        switch (instance.Data.TargetStatType)
        {
            case STAT_TYPES_HEALTH:
                BoostHealth(instance, instance.Power);
                return true;
            // The share is taken from StatsData.Health, not from HealthMax, which earlier boosts
            // have raised: with 1000 base health, two boosts of 10 add 100 each.
            case STAT_TYPES_HEALTH_PERCENT:
                BoostHealth(instance, SimMath.IntPercent(registers.StatsData.Health, instance.Power));
                return true;
            // Unlike the health boosts this returns false, so the effect goes on through Land's
            // tests after ManaMax has been raised.
            case STAT_TYPES_MAX_MANA:
                registers.ManaMax += instance.Power;
                LogBoost(instance, " - MANA BOOST: ", instance.Power);
                return false;
            default:
                return false;
        }
    }

    private void BoostHealth(SimPropertyEffectInstance instance, int value)
    {
        registers.HealthMax += value;
        // A dead agent's maximum grows but its health stays as it is, so a boost can't revive it.
        if (registers.Health > 0)
            registers.Health += value;
        LogBoost(instance, " - HEALTH BOOST: ", value);
    }

    private void LogBoost(SimPropertyEffectInstance instance, string kind, int value)
    {
        if (!Sim.LogController.IsEnabled)
            return;
        var message = Sim.LogController.BeginMessage()
            .Append("APPLY IMMEDIATE PROP EFFECT (").Append(instance.Data.TargetStatType)
            .Append(" - POW: ").Append(instance.Power).Append(kind).Append(value).Append(") TO ");
        registers.LogInfoToStringBuilder(message);
        Sim.LogController.LogMessage(message);
    }

    /// <summary>Each chance test takes a step of the tested agent's cycle, so their order is part of the battle.</summary>
    public bool CanApplyPropertyEffectInstance(SimPropertyEffectInstance instance)
    {
        if (!CanBeReached() || IsImmune(instance.Data))
            return false;
        var source = Sim.GetAgentRegFromID(instance.SourceId) as SimMercAgentRegisters;
        if (instance.Data.IsEvadable() && Evades(source))
            return false;
        // The owner's effect on itself needs no proc test, though an evadable one has had to get
        // past Evades.
        return source == registers || TakesEffect(instance, source);
    }

    /// <summary>Neither a body nor a support hero who still waits outside the battle.</summary>
    private bool CanBeReached() => registers is { Active: true, Health: > 0 };

    /// <summary>
    /// The first two rules refuse whole kinds of effect, the switch single stats: ranged attack
    /// changes don't land on a melee hero, and stun and knockdown are refused during a special
    /// skill.
    /// </summary>
    private bool IsImmune(SimPropertyEffectData data) =>
        (registers.AIType == AITypes.INTERACTABLE
            && data.EffectType is EffectTypes.BUFF or EffectTypes.DEBUFF or EffectTypes.HEAL or EffectTypes.HOT)
        || (registers.Tag == SiegeRamTag && data.EffectType is EffectTypes.BUFF or EffectTypes.DEBUFF)
        || data.TargetStatType switch
        {
            STAT_TYPES_ATTACK_RANGED => registers.StatsData.RangeType == (int)RangeTypes.MELEE,
            STAT_TYPES_ATTACK_MELEE => registers.StatsData.RangeType == (int)RangeTypes.RANGED,
            STAT_TYPES_STUN => registers.UsingSpecialSkill,
            STAT_TYPES_KNOCKDOWN => registers.UsingSpecialSkill || !registers.StatsData.CanKnockDown,
            _ => false,
        };

    private bool Evades(SimMercAgentRegisters? source)
    {
        int evade = GetStatBuffPowerAdjust(STAT_TYPES_EVADE);
        if (evade > 0 && registers.GetChance(evade))
        {
            registers.SendEvent(SimEventTypes.EVADE_SKILL);
            return true;
        }
        int accuracy = source?.PropEffects.GetStatBuffPowerAdjust(STAT_TYPES_ACCURACY) ?? 0;
        if (accuracy < 0 && !registers.GetChance(-accuracy))
        {
            registers.SendEvent(SimEventTypes.ACCURACY_MISS_SKILL);
            return true;
        }
        return false;
    }

    private bool TakesEffect(SimPropertyEffectInstance instance, SimMercAgentRegisters? source)
    {
        // A chance of 80 with 10 luck against 30 resistance is tested at 60. Without a mercenary
        // source the instance's own chance stands alone.
        int chance = instance.Chance;
        if (source is not null)
            chance += source.StatsData.Luck + source.PropEffects.GetStatBuffPowerAdjust(STAT_TYPES_PROC_CHANCE);
        int resist = GetResistance(instance.Data);
        if (registers.GetChance(chance - resist))
            return true;
        // The effect has already failed; this only decides whether it is reported as resisted.
        // Above 99 that is taken for granted, otherwise a second test takes another step of the
        // cycle.
        if (chance > 99 || registers.GetChance(resist))
            registers.SendEvent(SimEventTypes.RESIST_PROC);
        return false;
    }

    private int GetResistance(SimPropertyEffectData data)
    {
        // Debuffs that outweigh buffs can make this negative, which raises the chance in
        // TakesEffect. Stun resistance goes by the stat and comes on top of the general one.
        int resist = 0;
        if (data.EffectType is EffectTypes.DEBUFF or EffectTypes.DOT)
            resist = registers.StatsData.Resist + GetStatBuffPowerAdjust(STAT_TYPES_RESIST);
        if (data.TargetStatType == STAT_TYPES_STUN)
            resist += GetStatBuffPowerAdjust(STAT_TYPES_STUN_RESIST);
        return resist;
    }

    public void ResolvePropertyEffectInstance(SimPropertyEffectInstance instance, int radius)
    {
        // A radius of 1 or more only splashes and leaves the owner untouched. Splash passes 0 on,
        // so a comrade doesn't splash again.
        if (radius >= 1)
        {
            Splash(instance);
            return;
        }

        // The effect was resolved earlier or for another agent, and the owner may have died since.
        if (!CanBeReached())
            return;
        // Has to run before the instance is added, or it would find and remove itself.
        AdjustStackedPropertyEffectInstance(instance);
        var source = Sim.GetAgentRegFromID(instance.SourceId) as SimMercAgentRegisters;
        if (instance.IsContinuous())
        {
            PropertyEffectBuffs.Add(instance);
            if (source is not null)
                ChainFromBaseStat(instance, source);
        }
        if (instance.SkillData is { Activation: SimSkillData.ActivationTypes.ATTACK } && registers.CanBeHitStunned()
            && source is { AIType: AITypes.LEADER })
        {
            AddBuff(LeaderAttackHitStun, 1);
        }
        registers.ApplyPropertyEffectInstance(instance);
    }

    // Reaches the owner's comrades, not the owner.
    private void Splash(SimPropertyEffectInstance instance)
    {
        var team = Sim.AgentController.GetAllRegistersByTeam(registers.Team);
        for (int i = 0; i < team.Count; i++)
        {
            if (team[i] is not SimMercAgentRegisters comrade || comrade == registers)
                continue;
            int distance = FIntVector2.Distance(comrade.GetPosition(), registers.GetPosition()).IntValue;
            // The comrade's own radius counts: at distance 10 with radius 2, a splash of 8 still
            // reaches it. Each comrade gets its own clone, since a continuous effect stays in that
            // comrade's list.
            if (distance - comrade.Radius.IntValue <= instance.SplashRadius)
                comrade.PropEffects.AddPropertyEffectInstance(instance.CloneForSplash(), 0, 0);
        }
    }

    private void ChainFromBaseStat(SimPropertyEffectInstance instance, SimMercAgentRegisters source)
    {
        // The owner's base stat sets the amount, yet the source is both sender and given target.
        // With 200 attack and a power of 10 the amount is 20, of which SendChained takes the
        // chained effect's share. Other stats chain nothing here.
        if (FindChained(instance.Data) is not { } chained)
            return;
        int? baseStat = chained.TargetStatType switch
        {
            STAT_TYPES_ATTACK => registers.StatsData.Attack,
            STAT_TYPES_DEFENSE => registers.StatsData.Defense,
            _ => null,
        };
        if (baseStat is { } stat)
        {
            CreateChainedPropEffect(
                chained, instance.DataID, instance.Level, source, source, SimMath.IntPercent(stat, instance.Power));
        }
    }

    /// <summary>An effect that doesn't stack replaces those with its type and key.</summary>
    public void AdjustStackedPropertyEffectInstance(SimPropertyEffectInstance newInstance)
    {
        if (newInstance.Data.Stackable)
            return;
        // Runs backwards because RemoveAt shifts the entries behind the removed one.
        for (int i = PropertyEffectBuffs.Count - 1; i >= 0; i--)
        {
            var instance = PropertyEffectBuffs[i];
            if (instance.Data.EffectType != newInstance.Data.EffectType
                || instance.Data.TargetStatType != newInstance.Data.TargetStatType)
            {
                continue;
            }
            PropertyEffectBuffs.RemoveAt(i);
            SendExpireEvents(instance);
        }
    }
}
