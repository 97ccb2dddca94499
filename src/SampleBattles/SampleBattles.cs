/*
 * Builds ready-made battles by pairing a SimInput for the party with a SampleGameData of
 * hand-written records. Reflection puts the public methods that return a SampleBattle and take no
 * parameters into All, so a new one is listed without further registration. CreateGameData
 * supplies the common base, and a battle then adds entries or replaces them by id, as RunningFoe
 * does with the dungeon d1.
 */
namespace Brask.Simulation.Samples;

/// <summary>Battles that tests, benchmarks and the console play.</summary>
public static partial class SampleBattles
{
    /// <summary>Every battle of this class by its name.</summary>
    public static SortedDictionary<string, Func<SampleBattle>> All { get; } = new(
        typeof(SampleBattles).GetMethods()
            .Where(method => method.ReturnType == typeof(SampleBattle) && method.GetParameters().Length == 0)
            .ToDictionary(method => method.Name, method => method.CreateDelegate<Func<SampleBattle>>()),
        StringComparer.OrdinalIgnoreCase);

    /// <summary>One hero against one foe, in an empty room without walls.</summary>
    public static SampleBattle Smallest() => new(CreateInput("hero"), CreateGameData());

    /// <summary>The foe stands far away, comes and looks for a free place beside the hero.</summary>
    public static SampleBattle RunningFoe() => new(CreateInput("hero"), CreateGameData()
        .Mercenary("runner", Fighter(health: 250, attack: 50, moveSpeed: 300))
        .Dungeon("d1", """[{"p":"room","l":"p1","v":[{"id":0,"e":[{"id":"runner","x":0,"y":8}]}]}]"""));

    /// <summary>
    /// The names are mercenary ids that the game data must know, and one may occur several times.
    /// LevelId has to match the chapter level l1 from CreateGameData.
    /// </summary>
    private static SimInput CreateInput(params string[] heroes)
    {
        var party = new SimInputCreator.PlayerInput();
        foreach (string hero in heroes)
        {
            // The count is read before the hero is added, so three times "hero" gives the ids h1,
            // h2 and h3.
            party.Mercenaries.Add(CreateHero(hero, $"h{party.Mercenaries.Count + 1}"));
            // An empty list for each hero keeps Talismans as long as Mercenaries.
            party.Talismans.Add([]);
        }
        return SimInputCreator.CreateCampaign(new()
        {
            TicksPerSecond = 30,
            LevelId = "l1",
            Seed = 6,
            Location = "Campaign",
            AutoAttack = 1,
            StatMods = [],
        }, party, null);
    }

    private static SimMercenaryModle CreateHero(string mercenary, string id) =>
        new() { ID = id, GID = mercenary, Rarity = 1, EvoId = "evo_1", Level = 1 };

    /// <summary>
    /// The records find each other by id: l1 names d1, d1 names p1 and foe, fighters name hit, and
    /// hit names dmg and one. Rename an id at both ends.
    /// </summary>
    private static SampleGameData CreateGameData() => new SampleGameData()
        .Constant("chr_max_evo", "1")
        .Constant("chr_max_level", "10")
        .Add<SimChapterLevelData>("l1", """{"dng":"d1","tl":120}""")
        .Add<SimEvolutionData>("evo_1", """{"level":1}""")
        .Playfield("p1", "{}")
        .Dungeon("d1", """[{"p":"room","l":"p1","v":[{"id":0,"e":[{"id":"foe","x":0,"y":2}]}]}]""")
        .Add<SimSkillPatternData>("one", """{"id":"one","ptn":0}""")
        .Add<SimPropertyEffectData>("dmg",
            """{"id":"dmg","typ":1,"tty":2,"tid":"","pow":[100],"htc":[100],"htt":[100,400],"life":0}""")
        .Add<SimSkillData>("hit",
            """{"id":"hit","pes":["dmg"],"typ":0,"act":0,"spt":"one","cst":0,"sty":0,"pers":1,"and":[300,300],"bty":2}""")
        .Mercenary("hero", Fighter(health: 1000, attack: 100, moveSpeed: 300))
        .Mercenary("foe", Fighter(health: 250, attack: 50, moveSpeed: 0));

    /// <summary>
    /// Double braces insert values and single ones are JSON, so the space between the last two
    /// braces must stay: without it they would read as the end of an insertion. No skill gives an
    /// empty skl list.
    /// </summary>
    private static string Fighter(int health, int attack, int moveSpeed, string affinity = "NEUTRAL",
        string? skill = null) => $$"""
        {"aff":"{{affinity}}","bsk":["hit"],"skl":[{{(skill is null ? "" : $"\"{skill}\"")}}],"Data":{"hp":{{health}},"atk":{{attack}},"def":100,"range":150,"rngTyp":1,
        "rds":50,"atkSpdMod":100,"movSpd":{{moveSpeed}},"rot":1,"max_mana":[100]} }
        """;
}
