/*
 * Turns a rarity number into an ItemRarity and a rarity into the path of its artwork. The path
 * tables are built once, when the class is first used, mostly by MakePaths, which fills a format
 * with the names of the enum; the inline stars are listed by hand. Numbers from data should pass
 * through GetItemRarity or GetMercenaryRarity first, as the tables have entries for defined values
 * only.
 */
namespace Brask.Sarvik.UI;

/// <summary>What a rarity looks like: frames, stars and badges.</summary>
public static class RarityHelper
{
    /// <summary>
    /// The names become part of the asset paths, so renaming a member changes which files are
    /// looked up. The order counts too: MakePaths keeps the values up to its last one, so the daily
    /// store table ends at Rare and has no key for Epic or Legendary.
    /// </summary>
    public enum ItemRarity
    {
        Common = 0,
        Uncommon = 1,
        Rare = 2,
        Epic = 3,
        Legendary = 4,
    }

    /// <summary>The daily store sells nothing better.</summary>
    public static IReadOnlyDictionary<ItemRarity, string> DailyStoreFramePaths { get; } =
        MakePaths(Const.DAILY_SHOP_FRAME_ICONS_DIR + "daily_shop_tier_{0}", ItemRarity.Rare);

    /// <summary>
    /// Uses the lower-case name: Epic gives a path ending in card_frame_epic.
    /// </summary>
    public static IReadOnlyDictionary<ItemRarity, string> RarityCardFramePaths { get; } =
        MakePaths(Const.CARD_FRAME_ICONS_DIR + "card_frame_{0}");

    /// <summary>The inline star icons.</summary>
    public static IReadOnlyDictionary<ItemRarity, string> RarityTextEvoStarPaths { get; } = new Dictionary<ItemRarity, string>
    {
        [ItemRarity.Common] = Const.INLINE_ICON_EVO_COMMON,
        [ItemRarity.Uncommon] = Const.INLINE_ICON_EVO_UNCOMMON,
        [ItemRarity.Rare] = Const.INLINE_ICON_EVO_RARE,
        [ItemRarity.Epic] = Const.INLINE_ICON_EVO_EPIC,
        [ItemRarity.Legendary] = Const.INLINE_ICON_EVO_LEGENDARY,
    };

    public static IReadOnlyDictionary<ItemRarity, string> RarityEvoStarPaths { get; } =
        MakePaths(Const.EVOLUTION_STAR_ICONS_DIR + "evolution_star_{0}");

    /// <summary>
    /// Uses the name as it is written in the enum: Epic gives a path ending in RarityEpicLarge.
    /// </summary>
    public static IReadOnlyDictionary<ItemRarity, string> RarityLargeInfoPaths { get; } =
        MakePaths(Const.CHARACTER_INFO_RARITY_DIR + "Rarity{1}Large");

    public static IReadOnlyDictionary<ItemRarity, string> RaritySmallInfoPaths { get; } =
        MakePaths(Const.CHARACTER_INFO_RARITY_DIR + "Rarity{1}Small");

    /// <returns>The most common rarity for an invalid value.</returns>
    public static ItemRarity GetItemRarity(int rarity) =>
        Enum.IsDefined((ItemRarity)rarity) ? (ItemRarity)rarity : ItemRarity.Common;

    /// <param name="rarity">Those of heroes begin at 1.</param>
    public static ItemRarity GetMercenaryRarity(int rarity) => GetItemRarity(rarity - 1);

    /// <param name="format">{0} is the rarity in lower case, {1} its name.</param>
    private static Dictionary<ItemRarity, string> MakePaths(string format, ItemRarity last = ItemRarity.Legendary) =>
        Enum.GetValues<ItemRarity>()
            .Where(rarity => rarity <= last)
            .ToDictionary(rarity => rarity, rarity => string.Format(format, rarity.ToString().ToLowerInvariant(), rarity));
}
