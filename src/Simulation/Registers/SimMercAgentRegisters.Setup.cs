/*
 * Builds a mercenary's starting state from the spawn configuration, hero data, battle input and
 * level mods. ApplyData runs its steps in a fixed order: configuration and hero come first because
 * AIType, Team and StatsData steer the rest, InitMana needs the SkillLoadout that InitSkills
 * makes, and the mods come last because they change finished values. Many numbers are looked up as
 * constants in the game data, with the defaults given here.
 */
namespace Brask.Simulation;

// Taking over the hero's data, the battle's input and the level's modifiers.
public partial class SimMercAgentRegisters
{
    private const int FollowStartSeconds = 2;
    private const int SkillWaitSeconds = 5;

    public virtual void ApplyData(
        SimAgentFactory.ConfigMerc config, SimMercenaryData hero, SimMercenaryModle input, List<SimTalismanModel>? talismans)
    {
        ApplyConfig(config);
        ApplyHero(config, hero, input, talismans);
        ApplyRange(config);
        // Without a positive AttackSpeedMod the speed controller that the agent already has stays
        // in use.
        if (StatsData.AttackSpeedMod > 0)
            ProgramSpeedController = new(this, StatsData.AttackSpeedMod);
        ApplyRole();
        DodgeController = new(Sim, this);
        OverdriveController = new(Sim, this);
        ApplyStats();
        Collision.AttachedCollisionObject = config.CollisionObject;
        PersistThroughRoom = config.PersistThroughRoom;
        InitSkills(input);
        InitMana();
        // Any earlier, ApplyStats would overwrite the health that a mod has changed, and a new
        // OverdriveController would replace the one it has set.
        if (input.Mods != null)
            ApplyMods(input.Mods);
    }

    public void InitMana()
    {
        ManaMax = GetManaMax();
        // Defenders and support heroes start with a share of ManaMax: of 200, the defaults give
        // 100 and 150. Other roles start with the authored ManaInitial.
        Mana = AIType switch
        {
            AITypes.DEFENDER or AITypes.DEFENDER_LEADER =>
                SimMath.IntPercent(ManaMax, GetConstant("defender_merc_mana_pct", 50)),
            AITypes.ALLY_SUPPORT => SimMath.IntPercent(ManaMax, GetConstant("support_merc_mana_pct", 75)),
            _ => StatsData.ManaInitial,
        };
        ManaMin = SkillLoadout.MinManaRequiredForAllSkills();
    }

    public void ApplyMods(List<SimMercenaryMod> mods)
    {
        foreach (var mod in mods)
            ApplyMod(mod.ModID, mod.ModValue);
    }

    private void ApplyConfig(SimAgentFactory.ConfigMerc config)
    {
        AgentType = config.AgentType;
        AIType = config.AIType;
        Team = config.Team;
        ObjectiveIndex = config.ObjectiveIndex;
        WaveIndex = config.WaveIndex;
        Tag = config.Tag;
        LifeSpan = config.LifeSpan;
        EscortIndex = config.EscortIndex;
        EscortRange = config.EscortRange;
        EscortType = SimDungeon.ESCORT_NAMES[config.EscortType];
    }

    private void ApplyHero(
        SimAgentFactory.ConfigMerc config, SimMercenaryData hero, SimMercenaryModle input, List<SimTalismanModel>? talismans)
    {
        Rarity = input.Rarity;
        InvincibleTime = Sim.MsToTicks(hero.SpawnInvincibleTime);
        InstanceID = input.ID;
        Dest = GetPosition();
        MercData = hero;
        StatsData = hero.Data;
        RestoreData.MercDataId = hero.ID;
        RestoreData.EvoId = input.EvoId;
        RestoreData.IsPerfectEvo = input.IsPerfectEvo ? 1 : 0;
        RestoreData.TalentLevel = config.TalentLevel;
        Talismans = talismans;
        Enchantment = input.WeaponEnchantment;
        RangeType = (RangeTypes)StatsData.RangeType;
    }

    private void ApplyRange(SimAgentFactory.ConfigMerc config)
    {
        RangeThreshold = (FInt)100;
        // Half the threshold is taken off first, then ranged enemies are scaled: a Range of 600
        // becomes 550, and 440 with a percentage of 80. A percentage of 0 leaves the range alone.
        Range = (FInt)StatsData.Range - RangeThreshold / 2;
        int percent = Sim.GameDataProvider.GetNumericalConstant("enemy_range_percent");
        if (Team == (int)Teams.ENEMY && RangeType == RangeTypes.RANGED && percent > 0)
            Range = Range * percent / 100;
        // A style of 0 in the hero's data leaves the choice to the configuration.
        TargetingStyle = StatsData.TargetStyle != 0 ? (TargetingStyles)StatsData.TargetStyle : config.TargetingStyle;
    }

    private void ApplyRole()
    {
        GridWeight = AIType switch
        {
            AITypes.LEADER => 2,
            AITypes.BOSS or AITypes.MINIBOSS or AITypes.ESCORT => 3,
            _ => 1,
        };
        if (AIType == AITypes.ESCORT)
            WaypointPathID = Sim.Dungeon.ActiveRoom?.FindPathIDFromClosest(GetPosition()) ?? 0;

        // The support hero waits outside the battle until the party calls it.
        if (AIType == AITypes.ALLY_SUPPORT)
        {
            PendingActive = false;
            // This is in milliseconds, as CountLifeSpan takes MsPerTick off it. It replaces the
            // LifeSpan from the configuration, so ApplyConfig has to run earlier.
            LifeSpan = GetConstant("support_merc_lifespan", 30000);
        }
    }

    private void ApplyStats()
    {
        // A negative DeathTime becomes -1 without conversion, a positive one is converted to
        // ticks, and 0 takes the default for the role.
        FinishDeathTicks = StatsData.DeathTime < 0 ? -1 : Sim.MsToTicks(GetDeathTime());
        // An absolute tick, not a duration: set at tick 100 with 30 ticks a second, it is 160.
        ForceFollowTime = Sim.TotalTicks + Sim.SecondsToTicks(FollowStartSeconds);
        // Turns units per second into whole units per tick: 300 at 30 ticks a second gives 10.
        MoveSpeed = ((FInt)StatsData.MoveSpeed / (FInt)Sim.TicksPerSecond).IntValue;
        Rotate = StatsData.Rotate;
        AffinityBonus = GetConstant("damage_affinity_bonus", 20);
        SkillQueueThreshold = (FInt)GetConstant("ai_skill_queue_threshold", 1000);
        SkillWaitTime = Sim.TotalTicks + Sim.SecondsToTicks(SkillWaitSeconds);
        Radius = (FInt)StatsData.Radius;
        Health = HealthMax = StatsData.Health;
        HealthBarMax = Sim.GameDataProvider.GetNumericalConstant("boss_healthbar_max");
    }

    private int GetDeathTime()
    {
        if (StatsData.DeathTime > 0)
            return StatsData.DeathTime;
        return AIType is AITypes.BOSS or AITypes.MINIBOSS or AITypes.DEFENDER or AITypes.DEFENDER_LEADER
            ? GetConstant("boss_finish_death_ms", 3000)
            : GetConstant("finish_death_ms", 1500);
    }

    private void InitSkills(SimMercenaryModle input)
    {
        RestoreData.SkillData = [];
        foreach (var skill in input.Skills)
            RestoreData.SkillData.Add(new() { Id = skill.Id, Level = skill.Level, Equipped = skill.Equipped });
        SkillLoadout = new();
        SkillLoadout.Init(this, RestoreData.SkillData, RestoreData.TalentLevel);
    }

    private int GetManaMax()
    {
        // Evolutions count from 1 and the list from 0, so an evolution of 0 would ask for the
        // entry at -1.
        if (StatsData.Evolution < 1)
            throw new ArgumentException($"The mercenary '{DataID}' has evolution {StatsData.Evolution}; the first one is 1");

        var manaMax = StatsData.ManaMax;
        // An evolution beyond the list uses its last entry: with three entries, evolution 5 gets
        // the third. Without entries the maximum is 0.
        return manaMax is { Count: > 0 } ? manaMax[Math.Min(StatsData.Evolution, manaMax.Count) - 1] : 0;
    }

    private void ApplyMod(string id, int value)
    {
        // An ID that isn't listed here is passed over silently. Percentages apply to the present
        // value, so mods of the same kind multiply: an Attack of 100 with 150 twice gives 225.
        switch (id)
        {
            case SimDungeon.MOD_INVINCBLE_TIME:
                InvincibleTime += Sim.MsToTicks(value);
                break;
            case SimDungeon.MOD_ATK:
                StatsData.Attack = SimMath.IntPercent(StatsData.Attack, value);
                break;
            case SimDungeon.MOD_DEF:
                StatsData.Defense = SimMath.IntPercent(StatsData.Defense, value);
                break;
            case SimDungeon.MOD_HP:
                HealthMax = SimMath.IntPercent(HealthMax, value);
                // Health is scaled along with HealthMax so that the agent keeps its share of
                // health; MOD_CURRENTHP changes that share.
                Health = SimMath.IntPercent(Health, value);
                break;
            case SimDungeon.MOD_CURRENTHP:
                Health = SimMath.IntPercent(Health, value);
                break;
            case SimDungeon.MOD_HEALTHBAR_MAX:
                HealthBarMax = value;
                break;
            case SimDungeon.MOD_OVERDRIVE_PERCENT:
                OverdriveController.OverdrivePct = value;
                break;
            case SimDungeon.MOD_OVERDRIVE_TIMER:
                OverdriveController.OverdriveTime = value;
                break;
        }
    }

    private int GetConstant(string id, int defaultValue) => Sim.GameDataProvider.GetConstant(id, defaultValue);
}
