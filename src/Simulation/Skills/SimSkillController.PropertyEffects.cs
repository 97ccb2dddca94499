/*
 * Turns casts into SimConfig_PropertyEffect records and hands them to the simulation as system
 * commands. The short static overloads unpack a skill instance or a SkillConfig and end in the
 * long one, which does the work. It fills a list in the simulation's SkillScratch, shared by all
 * agents of that simulation, so a caller has to finish with the result before anyone calls again;
 * AddPropertyEffectCommands does so by wrapping each record in a command at once. Weapon
 * enchantments take their own route, from the agent's enchantment and its quality to a single
 * command.
 */
namespace Brask.Simulation;

// The effects that a cast sends out.
public sealed partial class SimSkillController
{
    public static List<SimConfig_PropertyEffect> CreatePropertyEffectConfig(
        SimAgentRegisters sreg, int tick, SimSkillDataInstance instance, int targetId, FIntVector2 sourcePos, FIntVector2 targetPos,
        bool isSkill, bool isDraggedSkill) =>
        CreatePropertyEffectConfig(
            sreg, tick, instance.Data, instance.Level, instance.SimPropEffectDatas, targetId, sourcePos, targetPos, isSkill, isDraggedSkill);

    public static List<SimConfig_PropertyEffect> CreatePropertyEffectConfig(
        SimAgentRegisters sreg, int tick, SimSkillDataInstance instance, SkillConfig config, bool isSkill, bool isDraggedSkill) =>
        CreatePropertyEffectConfig(sreg, tick, instance, config.TargetID, config.SourcePos, config.TargetPos, isSkill, isDraggedSkill);

    /// <summary>One for each hit of each effect. The list is refilled by the next call.</summary>
    public static List<SimConfig_PropertyEffect> CreatePropertyEffectConfig(
        SimAgentRegisters sreg, int tick, SimSkillData? skillData, int skillLevel, List<SimPropertyEffectData?> propertyEffectDatas,
        int targetId, FIntVector2 sourcePos, FIntVector2 targetPos, bool isSkill, bool isDraggedSkill)
    {
        var sim = sreg.Sim;
        var configs = sim.SkillScratch.PropertyEffects;
        // Cleared before the null check, so an unknown skill gives an empty list and not the hits
        // of the cast before.
        configs.Clear();
        if (skillData is null)
            return configs;

        var source = new SimConfig_PropertyEffect.Config_SimAgentReg(sreg.AgentID, sreg.Team, sourcePos);
        // When the id finds no mercenary, the record gets id 0 and the opposing team, as 1 - Team
        // swaps 0 and 1. The position is the given one in both cases, even if the target stands
        // elsewhere by now.
        var target = sim.AgentController.GetMercAgentRegFromID(targetId) is { } treg
            ? new SimConfig_PropertyEffect.Config_SimAgentReg(targetId, treg.Team, targetPos)
            : new SimConfig_PropertyEffect.Config_SimAgentReg(0, 1 - sreg.Team, targetPos);
        // Effects of an interactable go to the player team whatever the lookup gave; id and
        // position stay as they are.
        if (sreg.Team == SimAgentController.INTERACTABLES_TEAM)
            target = target with { Team = SimAgentController.PLAYER_TEAM };
        // Converts a speed per second to one per tick. The division is integral and drops the
        // remainder: 50 at 20 ticks per second gives 2. Zero ticks per second would otherwise
        // divide by zero.
        int fireSpeed = sim.TicksPerSecond == 0 ? 0 : skillData.FireSpeed / sim.TicksPerSecond;

        for (int i = 0; i < propertyEffectDatas.Count; i++)
        {
            // A null entry yields nothing but still counts in i, so PropEffectIndex stays the
            // position in the skill's own effect list: in [A, null, B], B has index 2.
            if (propertyEffectDatas[i] is not { } effect)
                continue;
            // Two hit times give two records with ComboCount 0 and 1; an effect without hit times
            // adds none.
            for (int hit = 0; hit < effect.HitTime.Count; hit++)
            {
                // Program speed scales the hits of a skill, attack speed those of anything else,
                // so isSkill decides which of the agent's speeds matters.
                int hitDelay = isSkill
                    ? sreg.ProgramSpeedController.GetTimeForProgramSpeed(effect.HitTime[hit])
                    : sreg.ProgramSpeedController.GetTimeForAttackSpeed(effect.HitTime[hit]);
                configs.Add(new(
                    sim, tick, effect.ID, skillData.ID, skillLevel, skillData.PatternID, hitDelay, fireSpeed, source, target, 0)
                {
                    ComboCount = hit,
                    PropEffectIndex = i,
                    IsSkill = isSkill,
                    IsDraggedSkill = isDraggedSkill,
                });
                LogCreation(sim, tick, skillData, isSkill, effect.HitTime[hit], hitDelay);
            }
        }
        return configs;
    }

    private static void LogCreation(SimSystem sim, int tick, SimSkillData skillData, bool isSkill, int hitTime, int hitDelay)
    {
        if (!sim.LogController.IsEnabled)
            return;
        sim.LogController.LogMessage(sim.LogController.BeginMessage()
            .Append("CreatePropertyEffectConfig CREATING SimConfig_PropertyEffect AT TICK [").Append(tick).Append("] ")
            .Append(skillData.ID).Append(' ').Append(isSkill).Append(' ').Append(hitTime).Append(' ').Append(hitDelay)
            .Append(' ').Append(skillData.FireSpeed));
    }

    private void AddPropertyEffectCommands(List<SimConfig_PropertyEffect> configs)
    {
        foreach (var config in configs)
            Sim.AddSystemCommand(new SimCommand_PropertyEffect(config, Sim));
    }

    /// <summary>A basic attack that landed may set off the weapon's enchantment.</summary>
    public void UseWeaponEnchantment(SimMercAgentRegisters targetRegisters)
    {
        if (GetEnchantmentEffectInstance() is not { } effect)
            return;
        // Only an ENEMY effect is tied to the agent that was struck; for other target types the
        // config is built from the owner alone.
        var config = effect.Data.TargetType == SimPropertyEffectData.TargetTypes.ENEMY
            ? new SimConfig_PropertyEffect(Registers, targetRegisters, effect)
            : new SimConfig_PropertyEffect(Registers, effect);
        Sim.AddSystemCommand(new SimCommand_PropertyEffect(config, Sim));
    }

    /// <summary>
    /// Null unless the whole chain holds: an enchantment, its data with a modifier list, a quality
    /// that is an index into that list, and a known effect. With three modifiers, qualities 0 to 2
    /// pass and 3 gives null.
    /// </summary>
    public SimPropertyEffectInstance? GetEnchantmentEffectInstance()
    {
        var provider = Sim.GameDataProvider;
        return Registers.Enchantment is { } enchantment
            && provider.GetEnchantmentData(enchantment.Id) is { Modifier: { } modifier } data
            && enchantment.Quality >= 0 && enchantment.Quality < modifier.Count
            && provider.GetPropertyEffectData(data.Type) is { } effect
                ? new(Sim, Registers.AgentID, effect, enchantment.Quality, 0, 0, 0)
                : null;
    }
}
