/*
 * Builds a minimal battle from literal JSON and objects. First joins the data from CreateData, a
 * dungeon with one foe and the input from CreateInput into a test battle. IDs tie the pieces
 * together: level l1 names dungeon d1, the skill hit names effect dmg and pattern one, and the
 * input names level l1 and the heroes by their data ID.
 */
namespace Brask.Tests.Fixtures;

/// <summary>Small battles whose course can be worked out by hand.</summary>
public static class SampleBattles
{
    /// <summary>Game data with one basic attack ("hit", power 100 at 100 and 400 ms) and a hero and a foe who use it.</summary>
    public static SampleGameData CreateData()
    {
        var data = new SampleGameData()
            .AddJson<SimChapterLevelData>("l1", """{"dng":"d1","tl":120}""")
            .AddPlayfield("p1", "{}")
            .AddJson<SimSkillPatternData>("one", """{"id":"one","ptn":0}""")
            .AddJson<SimPropertyEffectData>("dmg",
                """{"id":"dmg","typ":1,"tty":2,"tid":"","pow":[100],"htc":[100],"htt":[100,400],"life":0}""")
            .AddJson<SimSkillData>("hit",
                """{"id":"hit","pes":["dmg"],"typ":0,"act":0,"spt":"one","cst":0,"sty":0,"pers":1,"and":[300,300],"bty":2}""");
        // The dungeon d1 that level l1 names isn't added here, so a caller has to supply it, as
        // First does.
        data.Heroes["hero"] = CreateHero("hero", health: 1000, attack: 100, moveSpeed: 300);
        data.Heroes["foe"] = CreateHero("foe", health: 250, attack: 50, moveSpeed: 0);
        return data;
    }

    public static SimMercenaryData CreateHero(string id, int health, int attack, int moveSpeed) => new()
    {
        ID = id,
        BasicSkillIDs = ["hit"],
        Data = new()
        {
            DataID = id,
            Health = health,
            Attack = attack,
            Defense = 100,
            Range = 150,
            RangeType = 1,
            Radius = 50,
            AttackSpeedMod = 100,
            MoveSpeed = moveSpeed,
            Rotate = 1,
            ManaMax = [100],
        },
    };

    /// <summary>One hero against one foe that stands 200 units away.</summary>
    public static TestBattle First(int seed = 6)
    {
        var data = CreateData();
        // Places count hundreds of units, so y = 2 is 200. The foe has move speed 0, so only the
        // hero can close the gap.
        data.Dungeons["d1"] = """[{"p":"room","l":"p1","v":[{"id":0,"e":[{"id":"foe","x":0,"y":2}]}]}]""";
        return new(data, CreateInput(seed, "hero"));
    }

    /// <summary>A party that attacks by itself; its first hero leads.</summary>
    public static SimInput CreateInput(int seed, params string[] heroes) => new()
    {
        Config = new()
        {
            TicksPerSecond = 30,
            LevelId = "l1",
            Seed = seed,
            Location = "Campaign",
            AutoAttack = 1,
            StatMods = [],
        },
        PlayerInput = new()
        {
            Mercenaries = [.. heroes.Select((id, i) => CreateModel(id, $"h{i + 1}"))],
            Talismans = [.. heroes.Select(_ => new List<SimTalismanModel>())],
        },
    };

    /// <summary>
    /// GID points to the hero data, while ID tells party members apart: CreateInput numbers them
    /// from h1, so two entries of the same hero become h1 and h2.
    /// </summary>
    public static SimMercenaryModle CreateModel(string id, string instanceId) =>
        new() { ID = instanceId, GID = id, Rarity = 1, EvoId = "evo_1", Level = 1 };
}
