/*
 * Sets up a long battle with many units and area effects. The input names the heroes, and the game
 * data supplies the fighters, the skill and the hall with its foes.
 */
using System.Globalization;

namespace Brask.Simulation.Samples;

public static partial class SampleBattles
{
    private const int CrowdSize = 20;

    /// <summary>Three heroes and their support against twenty foes, until the time is up: all are hard to bring down.</summary>
    public static SampleBattle Crowd()
    {
        var input = CreateAutoInput("champion", "champion", "champion");
        input.Config.AutoAllySkill = 1;
        input.PlayerInput.SupportMerc = CreateHero("champion", "support");
        input.PlayerInput.SupportMercTalismans = [];
        // Entries refer to each other by id: champion has the skill burst, which uses the pattern
        // circle and the effects blast and weaken. Rename an id in all these places at once.
        return new(input, CreateHallData($$"""[{"p":"hall","l":"hall","v":[{"id":0,"s":5,"e":[{{CrowdOfFoes()}}]}]}]""")
            .Mercenary("champion", Fighter(health: 5_000_000, attack: 100, moveSpeed: 300, skill: "burst"))
            .Mercenary("brute", Fighter(health: 1_000_000, attack: 50, moveSpeed: 200))
            .Add<SimSkillPatternData>("circle", """{"id":"circle","ptn":3,"len":300,"rng":400,"rck":true}""")
            .Add<SimPropertyEffectData>("blast",
                """{"id":"blast","typ":1,"tty":2,"tid":"","pow":[200],"htc":[100],"htt":[200],"life":0,"mana_gain":[10]}""")
            .Add<SimPropertyEffectData>("weaken",
                """{"id":"weaken","typ":11,"tty":2,"tid":"ATTACK","pow":[-10],"htc":[50],"htt":[200],"dur":[3000],"life":1}""")
            .Add<SimSkillData>("burst",
                """{"id":"burst","pes":["blast","weaken"],"typ":0,"act":1,"spt":"circle","sty":0,"pers":1,"and":[500],"bty":2,"rcg":5000}"""));
    }

    /// <summary>
    /// Places five foes to a row, 3 apart, with x from -6 to 6 and y from 20 to 29: number 7 stands
    /// at x 0, y 23. The invariant culture keeps the minus sign plain for JSON.
    /// </summary>
    private static string CrowdOfFoes() => string.Join(',', Enumerable.Range(0, CrowdSize).Select(i =>
        string.Create(CultureInfo.InvariantCulture, $$"""{"id":"brute","x":{{i % 5 * 3 - 6}},"y":{{20 + i / 5 * 3}}}""")));
}
