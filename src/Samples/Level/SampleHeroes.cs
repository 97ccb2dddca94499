namespace Brask.Sarvik.Sample;

/// <summary>The heroes of the sample screen.</summary>
public static class SampleHeroes
{
    /// <summary>The player's own; the first three go to the battle.</summary>
    public static IReadOnlyList<SampleHero> Own { get; } =
    [
        new("runa", "Runa Emberbraid", "legendary", 5, 40, 4218, "fire", "warrior"),
        new("eskil", "Eskil Tidewall", "epic", 4, 34, 3127, "water", "knight"),
        new("maren", "Maren Reedwing", "rare", 3, 28, 2240, "wind", "archer"),
        new("ama", "Ama Lanternday", "epic", 4, 30, 2816, "holy", "healer"),
        new("tove", "Tove Nightstep", "rare", 3, 26, 2105, "evil", "rogue"),
        new("pelle", "Pelle Sparkhat", "uncommon", 2, 22, 1384, "fire", "wizard"),
        new("fenn", "Fenn Kettlepack", "uncommon", 2, 20, 1190, "wind", "healer"),
        new("bodil", "Bodil Runehand", "uncommon", 2, 17, 1022, "holy", "enchanter"),
    ];

    /// <summary>Those of the clan, who help once.</summary>
    public static IReadOnlyList<SampleHero> Helpers { get; } =
    [
        new("eskil", "Halvard Dawnshield", "legendary", 5, 45, 5012, "holy", "knight") { Owner = "Torvald" },
        new("maren", "Maren Reedwing", "epic", 4, 38, 3670, "wind", "archer") { Owner = "Ylva" },
        new("runa", "Runa Emberbraid", "rare", 3, 30, 2380, "fire", "warrior") { Owner = "Old Gorm", RestsFor = "5h 12m" },
        new("ulmar", "Ulmar Crowfather", "legendary", 5, 41, 4544, "evil", "summoner") { Owner = "Sigrid <3" },
        new("sunniva", "Sunniva Greywave", "epic", 4, 33, 3008, "water", "wizard") { Owner = "Knut" },
    ];
}
