/*
 * Makes heroes from their index alone, so the same count gives the same list. Faces repeat after
 * fourteen, while rarity, level and might fall or stay level as the index rises, which puts the
 * best first without sorting.
 */
using System.Globalization;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Made-up heroes, as many as a list wants.</summary>
internal static class SampleHeroes
{
    private static readonly (string Portrait, string Affinity, string Class)[] faces =
    [
        ("runa", "fire", "warrior"), ("eskil", "water", "knight"), ("maren", "wind", "archer"), ("ama", "holy", "healer"),
        ("tove", "evil", "rogue"), ("pelle", "fire", "wizard"), ("fenn", "wind", "healer"), ("bodil", "holy", "enchanter"),
        ("halvard", "holy", "knight"), ("ulmar", "evil", "summoner"), ("sunniva", "water", "wizard"), ("izar", "water", "archer"),
        ("keiro", "wind", "rogue"), ("zeba", "fire", "enchanter"),
    ];

    private static readonly string[] rarities = ["legendary", "epic", "rare", "uncommon", "common"];

    /// <returns>The best first.</returns>
    public static List<SampleHero> Make(int count) => [.. Enumerable.Range(0, count).Select(MakeOne)];

    /// <summary>
    /// Index 45 gives face 225 % 14 = 1, eskil, grade 1, epic with four stars, level 50 - 4 = 46
    /// and might 5280 - 405 = 4,875. Levels stay at 1 or above up to index 549.
    /// </summary>
    private static SampleHero MakeOne(int index)
    {
        // The step shares no factor with the number of faces: neighbours differ.
        var face = faces[index * 5 % faces.Length];
        // Each rarity lasts for forty heroes; from index 160 on all are common, with one star.
        int grade = Math.Min(rarities.Length - 1, index / 40);
        string rarity = rarities[grade];
        return new(
            Load($"kit/card-ground-{face.Affinity}"), Load($"heroes/{face.Portrait}"), Load($"kit/card-{rarity}"),
            Load($"icons/affinity-{face.Affinity}"), Load($"icons/class-{face.Class}"),
            Palette.Get(rarity), Load($"icons/star-{rarity}"), rarities.Length - grade,
            (50 - index / 11).ToString(CultureInfo.InvariantCulture),
            (5280 - index * 9).ToString("N0", CultureInfo.InvariantCulture));
    }

    private static Sprite? Load(string picture) => Engine.Assets.Load<Sprite>(picture);
}
