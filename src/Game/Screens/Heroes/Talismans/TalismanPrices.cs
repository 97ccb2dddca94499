/*
 * Looks up a talisman's level record in the game data and reads its coin costs from there by
 * evolution. Without a talisman, game data or record the cost is 0, so callers need no check of
 * their own.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>What taking off and upgrading talismans costs, in coins.</summary>
public static class TalismanPrices
{
    /// <summary>
    /// The talisman is non-null whenever its Evo is read, because FindLevel gives null for a null
    /// talisman.
    /// </summary>
    public static int GetUnequipCost(Talisman? talisman) => FindLevel(talisman)?.GetUnequipCost(talisman!.Evo) ?? 0;

    public static int GetUnequipCost(IEnumerable<Talisman> talismans) => talismans.Sum(GetUnequipCost);

    public static int GetUpgradeCost(Talisman talisman) => FindLevel(talisman)?.GetUpgradeCost(talisman.Evo) ?? 0;

    public static string Format(int cost) => GameCurrency.FormatWithIcon(GameCurrency.Type.Soft, cost);

    /// <returns>A button's text with the price below it.</returns>
    public static string Label(string text, int cost) => $"{text}\n{Format(cost)}";

    public static TalismanLevelData? FindLevel(Talisman? talisman) =>
        talisman == null ? null : RecordContext.Current.Gamedata?.TalismanLevels.GetTalismanLevelDataByID(talisman.Level);
}
