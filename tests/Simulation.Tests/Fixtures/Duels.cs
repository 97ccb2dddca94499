/*
 * Sets up controlled fights for testing a single skill. Create puts the skill, pattern, effect and
 * two fighters into sample data, lays out a one-room dungeon and runs the battle for 70 ticks.
 * Cast then gives the player's order, and DamageTo reads what a foe has lost. The skill finds its
 * effect and pattern by ID, so changed copies must keep these names in step.
 */
namespace Brask.Tests.Fixtures;

/// <summary>A hero who does nothing by itself against foes who only stand there.</summary>
public static class Duels
{
    public const int Hero = 1000;
    public const int Foe = 2000;
    /// <summary>
    /// Create gives this health to the foes and DamageTo subtracts from it, so DamageTo is right
    /// only for foes that start with it.
    /// </summary>
    public const int FoeHealth = 100_000;

    /// <summary>Hits everyone within 300 units of the aim point for 100.</summary>
    public static readonly SimSkillPatternData Area = new()
    {
        ID = "area",
        Pattern = SimSkillPatternData.PatternTypes.RADIAL,
        Length = 300,
        Width = 60,
        Angle = 60,
        Range = 400,
        PerformRangeCheck = true,
    };

    public static readonly SimPropertyEffectData Burst = new()
    {
        ID = "burst",
        EffectType = SimPropertyEffectData.EffectTypes.DAMAGE_ATK,
        TargetType = SimPropertyEffectData.TargetTypes.ENEMY,
        Power = [100],
        ProcChance = [100],
        HitTime = [100],
    };

    public static readonly SimSkillData Skill = new()
    {
        ID = "skill",
        PropEffectID = ["burst"],
        Activation = SimSkillData.ActivationTypes.USE,
        PatternID = "area",
        CastStyle = SimSkillData.CastStyles.STATIONARY,
        CastCount = 1,
        AnimDuration = [500],
        AutoTargetType = SimPropertyEffectData.TargetTypes.ENEMY,
    };

    /// <param name="places">Where the foes stand, in hundreds of units.</param>
    public static TestBattle Create(SampleGameData data, params (int X, int Y)[] places)
    {
        // The foe gets no basic skill and no move speed, so it neither strikes nor walks; the hero
        // is held back by AutoAttack = 0 in Start.
        data.Mercenary("hero", CreateFighter(1000, 100) with { SkillIDs = ["skill"] })
            .Mercenary("foe", CreateFighter(FoeHealth, 100, moveSpeed: 0) with { BasicSkillIDs = [] })
            .Dungeon("d1", $$"""[{"p":"room","l":"p1","v":[{"id":0,"e":[{{string.Join(",", places.Select(ToEnemy))}}]}]}]""");
        return Start(data).Run(70);
    }

    public static TestBattle Create(params (int X, int Y)[] places) => Create(CreateData(Skill, Area, Burst), places);

    /// <summary>
    /// Skill and pattern go in under fixed keys whatever their own ID says, but the effect goes in
    /// under its ID, which the skill's PropEffectID must name.
    /// </summary>
    public static SampleGameData CreateData(SimSkillData skill, SimSkillPatternData pattern, SimPropertyEffectData effect) =>
        SampleBattles.Smallest().GameData.Add("skill", skill).Add("area", pattern).Add(effect.ID, effect);

    /// <summary>Starts the smallest battle on other data; the hero waits for orders.</summary>
    public static TestBattle Start(SampleGameData data, Action<SimInput>? change = null)
    {
        var input = SampleBattles.Smallest().Input;
        input.Config.AutoAttack = 0;
        // Runs after AutoAttack is cleared, so a caller can switch it on again.
        change?.Invoke(input);
        return new(new(input, data));
    }

    public static SampleGameData Mercenary(this SampleGameData data, string id, SimMercenaryData mercenary) =>
        data.Mercenary(id, SimJson.Write(mercenary));

    public static SimMercenaryData CreateFighter(int health, int attack, int moveSpeed = 300) => new()
    {
        BasicSkillIDs = ["hit"],
        Data = new()
        {
            Health = health,
            Attack = attack,
            Defense = 100,
            Range = 150,
            RangeType = 1,
            Radius = 50,
            MoveSpeed = moveSpeed,
            Rotate = 1,
            ManaInitial = 100,
            ManaMax = [100],
        },
    };

    /// <summary>The player casts the hero's skill at a point, without waiting for range.</summary>
    public static TestBattle Cast(this TestBattle battle, int x, int y)
    {
        // The aim point is in plain units, not hundreds, and the direction is measured from the
        // origin: (0, 300) gives (0, 1). Normalize changes this local value, so the command gets a
        // separate, unscaled point.
        var direction = new FIntVector2(x, y);
        direction.Normalize();
        battle.Sim.AddSystemCommand(new SimCommand_UseSkill(battle.Sim.TotalTicks, new(x, y), direction, Hero, 0, true));
        return battle;
    }

    public static int DamageTo(this TestBattle battle, int foe) => FoeHealth - battle.Get(Foe + foe).Health;

    private static string ToEnemy((int X, int Y) place) => $$"""{"id":"foe","x":{{place.X}},"y":{{place.Y}}}""";
}
