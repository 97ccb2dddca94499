/*
 * Finds the game data rows behind an owned hero and derives from them which skills are unlocked
 * and whether he can evolve. A missing row throws KeyNotFoundException instead of a Refusal, as
 * the request is not to blame.
 */
namespace Brask.Server;

/// <summary>What the game data says about an owned hero.</summary>
internal static class HeroRules
{
    /// <summary>
    /// The tables come from the current RecordContext, so these methods work only where one with
    /// game data is set.
    /// </summary>
    private static GamedataWrapper Tables => RecordContext.Current.Gamedata!;

    public static MercenaryData Kind(UserMercenary hero) => hero.GetGameData() ?? throw Missing("hero", hero.GID);

    public static EvolutionData Evolution(UserMercenary hero) => Tables.Evolution.FindByPK(hero.EvoId) ?? throw Missing("evolution", hero.EvoId);

    public static RarityData Rarity(UserMercenary hero) => Tables.Rarity.FindByPK(hero.Rarity) ?? throw Missing("rarity", hero.Rarity);

    /// <summary>
    /// SkillsAvailable lists positions: [0, 1] unlocks the first two skills. Without a list all are
    /// unlocked, as null is not false.
    /// </summary>
    public static List<MercenarySkill> UnlockedSkills(UserMercenary hero) =>
        [.. hero.Skills.Where((_, index) => Evolution(hero).SkillsAvailable?.Contains(index) != false)];

    /// <summary>
    /// Idols may evolve at any level, others only at the highest level of their stage. An empty
    /// NextId marks the last stage.
    /// </summary>
    public static bool IsReadyToEvolve(UserMercenary hero) =>
        Kind(hero) is { NoEvo: false } kind && Evolution(hero) is { NextId: not "" } stage && (kind.IsIdol || hero.Level >= stage.MaxLevel);

    private static KeyNotFoundException Missing(string table, object key) => new($"The game data has no {table} '{key}'.");
}
