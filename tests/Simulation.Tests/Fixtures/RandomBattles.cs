/*
 * Generates varied but repeatable battles from a seed. Create extends a walled-room sample with
 * patterns, effects, skills, mercenaries and a dungeon written as JSON, then builds the input that
 * picks the heroes. The parts refer to one another by generated keys such as e3, s1 or m0, so the
 * ranges drawn must match the constants and loops that create them. One Random passes through the
 * helpers in a fixed order, so an added, removed or moved draw changes what later draws give for
 * the same seed.
 */
namespace Brask.Tests.Fixtures;

/// <summary>Battles with random heroes, skills and dungeons: the same number gives the same battle.</summary>
public static class RandomBattles
{
    private const int Mercenaries = 6;
    private const int Skills = 12;
    private const int Effects = 24;

    private static readonly string[] affinities = ["fire", "water", "wind", "holy", "evil", "neutral", "all"];

    public static SampleBattle Create(int seed)
    {
        var random = new Random(seed);
        var data = SampleBattles.WalledRoom().GameData
            .Constant("combat_boss_spawn_pause_time", "1000")
            .Constant("boss_overdrive_time", "2000")
            .Constant("boss_overdrive_break_time", "1500")
            .Constant("mana_reward_base", "20")
            .Add<SimInteractableData>("chest", """{"id":"chest","mid":"m0"}""")
            .Add("potion", new SimRevivePotionData { Id = "potion", SimId = "potion", HealthPercent = 50 });
        AddPatterns(data);
        for (int i = 0; i < Effects; i++)
            data.Add($"e{i}", CreateEffect(random, i));
        for (int i = 0; i < Skills; i++)
            data.Add($"s{i}", CreateSkill(random, i));
        // m0 to m5 fill the rooms as enemies and escorts; h0 to h2, made with strength 4, are what
        // the player's party draws from.
        for (int i = 0; i < Mercenaries; i++)
            data.Mercenary($"m{i}", CreateMercenary(random, strength: 1));
        for (int i = 0; i < 3; i++)
            data.Mercenary($"h{i}", CreateMercenary(random, strength: 4));
        foreach (string affinity in affinities)
            data.Mercenary($"imp_{affinity}", Duels.CreateFighter(100, 30));
        // The boss script calls s1 and s2, which CreateSkill always gives the activation USE, as
        // their index is below 6.
        data.Add("summon", new SimSummonData { ID = "summon", MercID = "imp", AIType = Pick(random, "", "elite", "lure") })
            .BossSkills($"m{random.Next(Mercenaries)}", """[{"id":"b","data":["skill:s1","wait:500","skill:s2"],"rtime":2000}]""")
            .Dungeon("d1", CreateDungeon(random));
        return new(CreateInput(random, seed), data);
    }

    private static void AddPatterns(SampleGameData data)
    {
        // Keys use the numeric enum value, and CreateSkill draws p0 to p4, so those five values
        // must exist.
        foreach (var pattern in Enum.GetValues<SimSkillPatternData.PatternTypes>())
            data.Add($"p{(int)pattern}", Duels.Area with { Pattern = pattern });
    }

    /// <summary>
    /// Upper bounds of Next are exclusive: Power runs from -50 to 199 and ProcChance from 30 to
    /// 129, so negative power and chances over 100 occur. Chains point upward: e22 can lead to e23
    /// alone, and e23 to nothing.
    /// </summary>
    private static SimPropertyEffectData CreateEffect(Random random, int index) => new()
    {
        ID = $"e{index}",
        EffectType = Pick(random, Enum.GetValues<SimPropertyEffectData.EffectTypes>()),
        TargetType = Pick(random, Enum.GetValues<SimPropertyEffectData.TargetTypes>()),
        TargetStatType = random.Next(3) == 0 ? "" : Pick(random, SimPropertyEffectData.STAT_TYPES),
        Power = [random.Next(-50, 200)],
        Splash = [random.Next(4) == 0 ? 200 : 0],
        Stackable = random.Next(2) == 0,
        Duration = [random.Next(3000)],
        LifespanType = Pick(random, Enum.GetValues<SimPropertyEffectData.Lifespan>()),
        Intervals = [random.Next(4)],
        ProcChance = [random.Next(30, 130)],
        Interruptable = random.Next(2) == 0,
        ProjectileSpeed = random.Next(3) == 0 ? 800 : 0,
        ManaGain = random.Next(2) == 0 ? [5, 10] : [],
        HitTime = [random.Next(600)],
        HitForce = random.Next(4) == 0 ? random.Next(-60, 60) : 0,
        // Later effects only, or a chain would never end.
        ChainPropEffectID = random.Next(3) == 0 && index + 1 < Effects ? $"e{random.Next(index + 1, Effects)}" : "",
        Range = [300],
        SummonID = "summon",
    };

    /// <summary>
    /// Takes one to three effects, and the same one may come twice, as repeats are kept. CastCount,
    /// Duration and Intervals can be zero.
    /// </summary>
    private static SimSkillData CreateSkill(Random random, int index) => new()
    {
        ID = $"s{index}",
        PropEffectID = [.. Enumerable.Range(0, random.Next(1, 4)).Select(_ => $"e{random.Next(Effects)}")],
        RechargeTime = random.Next(6000),
        ManaCost = random.Next(40),
        SkillType = Pick(random, Enum.GetValues<SimSkillData.SkillTypes>()),
        Activation = index < 6 ? SimSkillData.ActivationTypes.USE : Pick(random, Enum.GetValues<SimSkillData.ActivationTypes>()),
        PatternID = $"p{random.Next(5)}",
        CastType = Pick(random, Enum.GetValues<SimSkillData.CastTypes>()),
        CastStyle = Pick(random, Enum.GetValues<SimSkillData.CastStyles>()),
        CastCount = random.Next(4),
        RecastInterval = random.Next(500),
        Duration = random.Next(1000),
        Intervals = random.Next(4),
        SkillMoveSpeed = random.Next(600),
        MoveDist = random.Next(300),
        AnimDuration = [random.Next(100, 900)],
        TelegraphIndicatorTime = random.Next(2) * 500,
        AutoTargetType = Pick(random, Enum.GetValues<SimPropertyEffectData.TargetTypes>()),
        Conditions = random.Next(5) == 0 ? ["HEALTH_PERCENT<50"] : [],
    };

    private static SimMercenaryData CreateMercenary(Random random, int strength)
    {
        // Strength scales health and attack alone: at 4, health lies between 400 and 5996 and
        // attack between 80 and 316. CreateFighter builds a new Data object per call, so the
        // changes below touch this fighter alone.
        var fighter = Duels.CreateFighter(random.Next(100, 1500) * strength, random.Next(20, 80) * strength, random.Next(100, 400));
        fighter.Data.Range = random.Next(100, 700);
        fighter.Data.RangeType = random.Next(3);
        // Strength 4 always ends at 0; at strength 1 a value from 0 to 3 is drawn one time in
        // five. The one-in-five draw is made for both, as it stands before the strength test.
        fighter.Data.TargetStyle = random.Next(5) == 0 && strength == 1 ? random.Next(4) : 0;
        fighter.Data.CritChance = random.Next(60);
        fighter.Data.CritBonus = random.Next(100);
        fighter.Data.Resist = random.Next(40);
        fighter.Data.Radius = random.Next(20, 350);
        fighter.Data.Collision = random.Next(2) == 0;
        return fighter with
        {
            Affinity = Pick(random, Enum.GetValues<SimMercenaryData.AffinityTypes>()),
            SkillIDs = [.. Enumerable.Range(0, random.Next(5)).Select(_ => $"s{random.Next(Skills)}").Distinct()],
        };
    }

    private static string CreateDungeon(Random random)
    {
        int rooms = random.Next(1, 4);
        return $"[{string.Join(',', Enumerable.Range(0, rooms).Select(room => CreateRoom(random, room == rooms - 1)))}]";
    }

    private static string CreateRoom(Random random, bool isLast)
    {
        int waves = random.Next(1, 4);
        string allWaves = string.Join(',', Enumerable.Range(0, waves).Select(wave => CreateWave(random, wave)));
        // The last room has no mission part; in the others it carries the number of waves. Like
        // the gate and escort parts it ends in a comma, so it can be left out and the JSON stays
        // valid.
        string mission = isLast ? "" : $$""" "o":[{"o":[{"o":6,"t":-1,"v":{{waves}}}]}],"k":[{"s":8,"c":3,"e":-1}],""";
        string gate = random.Next(3) == 0 ? """ "g":[{"i":1,"a":10,"b":12,"x":-10,"y":12,"s":4,"v":1,"q":2,"p":1}],""" : "";
        string escort = random.Next(4) == 0
            ? $$""" "es":[{"id":"m{{random.Next(Mercenaries)}}","y":4,"b":1,"s":13,"et":{{random.Next(4)}},"ps":true,"t":"friend","rn":800}],"""
            : "";
        // With two dollar signs, the first of the three braces is a literal one that opens the
        // JSON object, and the other two start the insertion.
        return $$"""
            {{{mission}}{{gate}}{{escort}}"p":"hall","l":"hall","q":{{(random.Next(3) == 0 ? "true" : "false")}},"v":[{{allWaves}}],
            "j":[{"i":3,"x":{{random.Next(-8, 8)}},"y":20,"p":"chest","s":{{random.Next(3)}},"hl":true,"at":true,"z":{{Pick(random, -1, 1, 2)}}}]}
            """;
    }

    private static string CreateWave(Random random, int wave)
    {
        // Zero fills four of the eight entries, so half of the enemies get it on average.
        int[] enemyTypes = [0, 0, 0, 0, 1, 2, 12, 13];
        string enemies = string.Join(',', Enumerable.Range(0, random.Next(1, 6)).Select(_ =>
            $$"""{"id":"m{{random.Next(Mercenaries)}}","x":{{random.Next(-8, 9)}},"y":{{random.Next(10, 45)}},"e":{{Pick(random, enemyTypes)}},"t":{{random.Next(3)}}}"""));
        // Waves after the first name the one before: wave 2 gets v = 1.
        string start = wave == 0 ? "" : $"\"s\":1,\"v\":{wave - 1},";
        return $$"""{"id":{{wave}},{{start}}"ws":{{random.Next(1000)}},"we":{{random.Next(1000)}},"e":[{{enemies}}]}""";
    }

    private static SimInput CreateInput(Random random, int seed)
    {
        var input = SampleBattles.WalledRoom().Input;
        input.Config.Seed = seed;
        input.Config.AutoAllySkill = 1;
        input.Config.StatMods = random.Next(2) == 0 ? ["hp:50"] : [];
        // Draws with repeats, so party members may share one hero's data.
        foreach (var hero in input.PlayerInput.Mercenaries)
            hero.GID = $"h{random.Next(3)}";
        if (random.Next(2) == 0)
        {
            input.PlayerInput.SupportMerc = new() { ID = "support", GID = "h1", Rarity = 1, EvoId = "evo_1", Level = 1 };
            input.PlayerInput.SupportMercTalismans = [];
        }
        return input;
    }

    private static T Pick<T>(Random random, params T[] values) => values[random.Next(values.Length)];
}
