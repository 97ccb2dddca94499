using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;

namespace Brask.Tests.Road;

/// <summary>Which heroes a sensible player raises, and whom he gives up for them.</summary>
internal static class HeroPlan
{
    public const int PartySize = 3;

    private const int MaxFood = 8, CoinsForEachMeal = 60;

    /// <summary>With fewer coins he raises nobody who shall only be given up.</summary>
    private const int CoinsToSpare = 2000;

    /// <summary>The three who fight best, each a different hero.</summary>
    public static List<UserMercenary> Strongest =>
        [.. Owned.Where(hero => !hero.GetGameData()!.IsIdol).OrderByDescending(GetPotential).DistinctBy(hero => hero.GetGameData()!.Group).Take(PartySize)];

    public static int PartyMight => Party.Sum(GetMight);

    private static List<UserMercenary> Owned => ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries!;

    private static IEnumerable<UserMercenary> Party => ServiceLocator.Require<PartyManager>().GetMainParty(includeEmpty: false).OfType<UserMercenary>();

    private static GamedataWrapper Tables => ServiceLocator.Require<IGamedataProvider>().Gamedata!;

    private static int Coins => ServiceLocator.Require<UserManager>().UserStat!.SoftCurrency;

    /// <summary>Those who can be used up: first the lamps of experience, then the plainest heroes.</summary>
    private static List<UserMercenary> Spares =>
    [
        .. Owned.Except(Strongest).Except(Party).Where(hero => hero is { Locked: false, CastleEquipped: false } && !hero.HasEquippedTalismans())
            .OrderByDescending(hero => hero.GetGameData()!.IsIdol).ThenBy(hero => hero.Level).ThenBy(hero => hero.Rarity),
    ];

    /// <summary>Those who can give up a star: Star Lamps, then whoever has come furthest.</summary>
    private static IEnumerable<UserMercenary> Candidates => Spares.Where(spare => spare.GetGameData() is { IsIdol: false } or { SacrificeXp: 0 })
        .OrderByDescending(spare => spare.GetGameData()!.IsIdol).ThenByDescending(spare => spare.GetEvoLevel()).ThenByDescending(spare => spare.Level);

    /// <returns>What makes the hero, or another who shall be given up for his next star, stronger. Null if he can do nothing.</returns>
    public static Step? FindNextStep(UserMercenary hero)
    {
        var materials = GetEvolutionMaterials(hero);
        if (!IsAtLimit(hero))
        {
            var food = Spares.Except(materials).Where(spare => spare != hero && IsWorthItsExperience(spare)).Take(MaxFood).ToList();
            return food.Count == 0 || Coins < CoinsForEachMeal * food.Count ? null : new(hero, food, IsEvolution: false);
        }

        if (FindNextStage(hero) is not { } next)
            return null;
        if (materials.Count == next.RequiredMercenaryNumber)
            return GameCurrency.UserCanBuy(next.RequiredItems) ? new(hero, materials, IsEvolution: true) : null;
        // A Star Lamp doesn't evolve before it has the highest level.
        var material = Candidates.FirstOrDefault(spare => spare != hero && !spare.GetGameData()!.IsIdol && spare.GetEvoLevel() < next.RequiredMercenaryEvolution);
        return Coins > CoinsToSpare && material != null ? FindNextStep(material) : null;
    }

    private static int GetMight(UserMercenary hero) =>
        MightUtility.GetMight(hero, ServiceLocator.Require<TalismanManager>().GetTalismansByIds(hero.EquippedTalismans));

    /// <summary>A rarer hero is worth the effort, unless the others are far ahead.</summary>
    private static int GetPotential(UserMercenary hero) => GetMight(hero) * (10 + hero.Rarity) / 10;

    /// <summary>Star Lamps, and heroes who have come some way, serve better for a star.</summary>
    private static bool IsWorthItsExperience(UserMercenary spare) => spare is { Level: < 5, GID: not "idol_star" } && spare.GetEvoLevel() == 1;

    private static bool IsAtLimit(UserMercenary hero) => hero.GetGameData()!.IsIdol || hero.Level >= Tables.Evolution.FindByPK(hero.EvoId)!.MaxLevel;

    private static EvolutionData? FindNextStage(UserMercenary hero) => Tables.Evolution.FindByPK(Tables.Evolution.FindByPK(hero.EvoId)!.NextId);

    private static List<UserMercenary> GetEvolutionMaterials(UserMercenary hero) => FindNextStage(hero) is not { } next ? []
        : [.. Candidates.Where(spare => spare != hero && spare.GetEvoLevel() >= next.RequiredMercenaryEvolution).OrderBy(spare => spare.Level).Take(next.RequiredMercenaryNumber)];

    /// <param name="IsEvolution">The hero gets a star. Otherwise he gets experience.</param>
    public sealed record Step(UserMercenary Hero, List<UserMercenary> Materials, bool IsEvolution);
}
