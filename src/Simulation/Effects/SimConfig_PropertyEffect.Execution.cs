/*
 * Runs the effect once its tick has come: ExecutePropertyEffect looks up source and record, then
 * either summons an agent or works out the targets and applies the effect to each. A basic attack
 * is first aimed anew, and madness may turn it on the attacker, which ends the run early.
 * Otherwise ApplyToTargets settles the pattern, gathers the targets and hands them one by one to
 * ApplyPropertyEffectToAgent, which checks the side, computes the delay and adds knockback and
 * enchantment. These steps share SourceConfig, TargetConfig and PatternID, which change along the
 * way, so their order matters.
 */
using static Brask.Simulation.SimPropertyEffectData;

namespace Brask.Simulation;

// What happens when the effect's tick comes.
public sealed partial class SimConfig_PropertyEffect
{
    /// <summary>
    /// IsMeantFor refuses a target with this tag, whatever the effect's TargetType.
    /// </summary>
    private const string UntouchableTag = "fte_dragon";

    public void ExecutePropertyEffect()
    {
        // Source is looked up by id on each read, so one result is kept for the whole run; if the
        // agent is gone, the effect is dropped silently.
        var source = Source;
        if (source is null || Sim.GameDataProvider.GetPropertyEffectData(PropertyEffectID) is not { } propData)
            return;
        // SkillID may name a chaining effect instead of a skill, so the steps below allow for
        // null.
        var skill = Sim.GameDataProvider.GetSkillData(SkillID);
        if (propData.EffectType == EffectTypes.SUMMON)
        {
            // A summon has no targets, so it skips aiming and madness and posts no
            // PROPERTY_EFFECT_TARGETS_UPDATED.
            Summon(source, propData, skill);
            return;
        }

        // Aiming comes first because the target search reads the positions that it changes.
        var merc = source as SimMercAgentRegisters;
        if (merc is not null && skill is { Activation: SimSkillData.ActivationTypes.ATTACK })
            AimAtCombatTarget(merc);
        if (CheckForPropertyEffectTargetOverrides(propData))
            return;
        merc?.SkillLoadout.SendReactivateEvent(SkillID);
        ApplyToTargets(source, propData, skill);
        // Posted last, as the event carries this object and SecondaryTargetIDs is filled only by
        // then.
        Sim.EventManager.Post(Sim.EventPool.GetEvent(null, SimEventTypes.PROPERTY_EFFECT_TARGETS_UPDATED, this));
    }

    private void Summon(SimAgentRegisters source, SimPropertyEffectData propData, SimSkillData? skill)
    {
        // Without a skill, or with a RANDOM one, the place is drawn around the source. With Range
        // [0, 300, 500], level 2 and anything above it give 500.
        var place = skill is not null && skill.CastStyle != SimSkillData.CastStyles.RANDOM
            ? TargetConfig.Pos
            : Sim.GetRandomPosInOuterRange(source.GetPosition(), GetStatAtLevel(propData.Range, SkillLevel));
        // Both kinds of place are clamped, starting from where the source stands now.
        place = source.Collision.ClampPositionToCollisionBounds(
            source, source.GetPosition(), place, SimAgentRegisters.WallDistance, SimCollisionFlags.MOVEMENT_DEST);
        if (Sim.GameDataProvider.GetSummonData(propData.SummonID) is { } summon)
        {
            Sim.AgentController.SummonAgent(
                source, SkillID, SkillLevel, place, PropEffectIndex, propData.GetFirstHitTime(), summon);
        }
    }

    // A basic attack follows its target, and the attacker may have moved since it began.
    private void AimAtCombatTarget(SimMercAgentRegisters merc)
    {
        SourceConfig = SourceConfig with { Pos = merc.GetPosition() };
        // If the combat target can't be found, the aim set earlier stays.
        if (Sim.GetAgentRegFromID(merc.CombatTargetID) is { } target)
            TargetConfig = new(target);
    }

    /// <summary>A mad agent's basic attack turns on itself.</summary>
    public bool CheckForPropertyEffectTargetOverrides(SimPropertyEffectData propData)
    {
        var skill = Sim.GameDataProvider.GetSkillData(SkillID);
        if (skill is not { Activation: SimSkillData.ActivationTypes.ATTACK }
            || Source is not SimMercAgentRegisters source
            || !source.PropEffects.HasStatBuff(STAT_TYPES_MADNESS))
        {
            return false;
        }
        int madness = source.PropEffects.GetStatBuffPowerAdjust(STAT_TYPES_MADNESS);
        if (madness == 0 || source.GetChance(madness))
            return false;
        TargetConfig = TargetConfig with { AgentID = source.AgentID, Team = source.Team };
        SecondaryTargetIDs.Add(source.AgentID);
        // Added directly and without delay: IsMeantFor isn't asked, so even an effect meant for
        // enemies can reach its own source, and no knockback or enchantment follows.
        source.PropEffects.AddPropertyEffect(
            propData, SkillLevel, source, skill, ChainedPower, 0, ComboCount, PropEffectIndex);
        return true;
    }

    private void ApplyToTargets(SimAgentRegisters source, SimPropertyEffectData propData, SimSkillData? skill)
    {
        // The combo step's pattern replaces PatternID for good. This must precede the loop, since
        // ApplyPropertyEffectToAgent reads PatternID again.
        if (Sim.SkillScratch.GetComboData(Sim.GameDataProvider, SkillID, ComboCount) is { } combo)
            PatternID = combo.PatternID;
        var pattern = string.IsNullOrEmpty(PatternID) ? null : Sim.GameDataProvider.GetSkillPatternData(PatternID);
        // The list is on loan from SkillScratch until GiveBack, so it mustn't be used after that.
        var targets = Sim.SkillScratch.Borrow(SimSkillController.GetSkillTargets(
            source, skill, pattern, SourceConfig.Pos, TargetConfig.AgentID, TargetConfig.Pos, propData, SkillLevel));

        SecondaryTargetIDs.Clear();
        bool reportsTargets = source is SimMercAgentRegisters { AIType: AITypes.BOSS or AITypes.CATAPULT };
        foreach (var target in targets)
        {
            // Health is read when the target's turn comes, not when the list was made.
            if (target.Health <= 0)
                continue;
            if (ApplyPropertyEffectToAgent(source, target))
                SecondaryTargetIDs.Add(target.AgentID);
            // Reported for each target with health left, whether or not the effect landed.
            if (reportsTargets)
            {
                Sim.EventManager.Post(
                    new SimEvent(Sim.GetAgentFromID(source.AgentID), SimEventTypes.BOSS_SKILL_TARGET, target.AgentID));
            }
        }
        Sim.SkillScratch.GiveBack(targets);
    }

    /// <summary>True when the target is of the right side but the effect didn't land on it.</summary>
    public bool ApplyPropertyEffectToAgent(SimAgentRegisters sreg, SimMercAgentRegisters treg)
    {
        // False covers three cases: no record, a target of the wrong side, and an effect that
        // landed.
        if (Sim.GameDataProvider.GetPropertyEffectData(PropertyEffectID) is not { } propData || !IsMeantFor(sreg, treg, propData))
            return false;
        var skill = Sim.GameDataProvider.GetSkillData(SkillID);
        // An unknown pattern counts as SINGLE, which measures the delay from the aim point and the
        // knockback from the source.
        var pattern = Sim.GameDataProvider.GetSkillPatternData(PatternID)?.Pattern ?? SimSkillPatternData.PatternTypes.SINGLE;
        bool landed = treg.PropEffects.AddPropertyEffect(
            propData, SkillLevel, sreg, skill, ChainedPower, GetDelay(sreg, treg, pattern), ComboCount, PropEffectIndex, IsDraggedSkill);
        if (!landed)
            return true;

        if (treg.CanBeKnockedBack()
            && (skill is { Activation: SimSkillData.ActivationTypes.USE } || sreg is SimMercAgentRegisters { AIType: AITypes.LEADER }))
        {
            KnockBack(treg, propData.HitForce, pattern == SimSkillPatternData.PatternTypes.RADIAL ? TargetConfig.Pos : sreg.GetPosition());
        }
        // An enchantment's own effect arrives here with IsEnchant set; without that check, it
        // would set off the enchantment again.
        if (!IsSkill && !IsEnchant)
            (sreg as SimMercAgentRegisters)?.SkillLoadout.UseWeaponEnchantment(treg);
        return false;
    }

    private bool IsMeantFor(SimAgentRegisters sreg, SimMercAgentRegisters treg, SimPropertyEffectData propData)
    {
        // The source's team is the one stored in SourceConfig, not its present one. SELF takes the
        // last arm and passes for either team.
        bool sameTeam = treg.Team == SourceConfig.Team;
        return treg.Tag != UntouchableTag && propData.TargetType switch
        {
            TargetTypes.ENEMY => !sameTeam,
            TargetTypes.FRIENDLY => sameTeam,
            TargetTypes.FRIENDLY_EXCLUDE_SELF => sameTeam && treg.AgentID != sreg.AgentID,
            _ => true,
        };
    }

    /// <summary>
    /// Ticks until the effect reaches this target, rounded down: at FireSpeed 300, distance 1000
    /// gives 3 and distance 299 gives 0.
    /// </summary>
    private int GetDelay(SimAgentRegisters sreg, SimMercAgentRegisters treg, SimSkillPatternData.PatternTypes pattern)
    {
        if (FireSpeed < 1)
            return 0;
        bool spreadsFromSource = pattern is SimSkillPatternData.PatternTypes.LINEAR or SimSkillPatternData.PatternTypes.CONE;
        var origin = spreadsFromSource ? sreg.GetPosition() : TargetConfig.Pos;
        int distance = FIntVector2.Distance(origin, treg.GetPosition()).IntValue;
        return distance >= 1 ? distance / FireSpeed : 0;
    }

    // Heavy targets resist both ways; a pull never drags a target past its origin.
    private static void KnockBack(SimMercAgentRegisters treg, int force, FIntVector2 origin)
    {
        // With weight 20, a push of 50 becomes 30 and one of 15 becomes 0. A pull of -50 becomes
        // -30, or -10 if the target is only 10 away.
        int weight = treg.StatsData.Weight;
        if (force > 0)
            force = Math.Max(force - weight, 0);
        else if (force < 0)
            force = Math.Max(Math.Min(force + weight, 0), -FIntVector2.Distance(origin, treg.GetPosition()).IntValue);
        if (force != 0 && treg.AIType != AITypes.INTERACTABLE)
            treg.ApplyForce(origin, force);
    }
}
