namespace Brask.Simulation;

/// <summary>What to apply, from whom, to where and at which tick.</summary>
public sealed partial class SimConfig_PropertyEffect
{
    public const string PATTERN_SINGLE = "SINGLE";

    public SimConfig_PropertyEffect(
        SimSystem sim, int tick, string propEffectID, string skillID, int level, string patternID, int hitSpeed, int fireSpeed,
        Config_SimAgentReg sourceConfig, Config_SimAgentReg targetConfig, int chainedPower)
    {
        Sim = sim;
        PropertyEffectID = propEffectID;
        SkillID = skillID;
        SkillLevel = level;
        PatternID = patternID;
        FireSpeed = fireSpeed;
        SourceConfig = sourceConfig;
        TargetConfig = targetConfig;
        ChainedPower = chainedPower;

        AttackSpeedTick = sim.MsToTicks(hitSpeed);
        ProjectileTick = GetTravelTicks() + 1;
        Tick = tick + AttackSpeedTick + ProjectileTick;
        if (ProjectileTick == -AttackSpeedTick)
            Tick++;
    }

    /// <summary>The effect of a weapon's enchantment, whose level is the quality that the player rolled.</summary>
    public SimConfig_PropertyEffect(
        SimMercAgentRegisters sourceRegisters, SimMercAgentRegisters targetRegisters, SimPropertyEffectInstance effectInstance)
    {
        Sim = sourceRegisters.Sim;
        PropertyEffectID = effectInstance.DataID;
        SkillID = "";
        SkillLevel = effectInstance.Level;
        PatternID = PATTERN_SINGLE;
        SourceConfig = new(sourceRegisters);
        TargetConfig = new(targetRegisters);
        IsEnchant = true;
        Tick = Sim.TotalTicks + 1;
    }

    public SimConfig_PropertyEffect(SimMercAgentRegisters registers, SimPropertyEffectInstance effectInstance)
        : this(registers, registers, effectInstance)
    {
    }

    [JsonIgnore] public SimSystem Sim { get; }

    public int Tick { get; }
    public int AttackSpeedTick { get; }

    /// <summary>Travel time and the tick in which the effect lands.</summary>
    public int ProjectileTick { get; }

    /// <summary>Units a tick by which distant targets are reached later; below 1 all are reached at once.</summary>
    public int FireSpeed { get; }

    /// <summary>The targets on which the effect didn't land.</summary>
    public List<int> SecondaryTargetIDs { get; } = [];

    public Config_SimAgentReg SourceConfig { get; private set; }
    public Config_SimAgentReg TargetConfig { get; private set; }

    /// <summary>The skill, or the effect that chained this one.</summary>
    public string SkillID { get; }

    public string PropertyEffectID { get; }
    public int ChainedPower { get; }
    public int ComboCount { get; init; }
    public int PropEffectIndex { get; init; }
    public bool IsSkill { get; init; }
    public bool IsEnchant { get; }
    public bool IsDraggedSkill { get; init; }
    public string PatternID { get; private set; }
    public int SkillLevel { get; }

    [JsonIgnore] public SimAgentRegisters? Source => Sim.GetAgentRegFromID(SourceConfig.AgentID);
    [JsonIgnore] public SimAgentRegisters? Target => Sim.GetAgentRegFromID(TargetConfig.AgentID);

    public bool Interruptable() => Sim.GameDataProvider.GetPropertyEffectData(PropertyEffectID) is { Interruptable: true };

    private int GetTravelTicks()
    {
        var data = Sim.GameDataProvider.GetPropertyEffectData(PropertyEffectID);
        if (data is null || data.ProjectileSpeed < 1 || Sim.TicksPerSecond == 0)
            return 0;
        var distance = FIntVector2.Distance(TargetConfig.Pos, SourceConfig.Pos);
        return SimMath.GetDistanceProjectileDelay(distance, data.ProjectileSpeed / Sim.TicksPerSecond);
    }
}
