/*
 * Joins the store and gacha folders with the names of their templates, so that a template can be
 * asked for by a constant.
 */
namespace Brask.Sarvik;

// Templates of the store and the summons.
public static partial class Const
{
    public const string STORE_SCREEN_PREFAB = STORE_DIR + "4.0_Store";
    public const string STORE_UPSELL_SCREEN_PREFAB = STORE_DIR + "4.5_Upsell";

    public const string STORE_CURRENCY_CELL_PREFAB = STORE_CELL_DIR + "StoreCell_currency";

    /// <summary>
    /// The v2 here and in the next path is part of the template's name; without it the path is a
    /// different one.
    /// </summary>
    public const string GACHA_LIST_PREFAB = GACHA_DIR + "5.0_Gachav2";
    public const string GACHA_WIDGET_PREFAB = GACHA_DIR + "GachaCellv2";
    public const string GACHA_SUMMARY_PREFAB = GACHA_DIR + "GachaSummary";
    public const string GACHA_STAR_REVEAL_PREFAB = GACHA_DIR + "5.2.1_GachaAnimation";
    public const string GACHA_MULTI_SUMMARY_PREFAB = GACHA_DIR + "5.3.2_MultiOpenSummary";
    public const string GACHA_DROP_RATE_POPUP_PREFAB = GACHA_DIR + "5.6_GachaDropRatesRarity";

    /// <summary>
    /// Lies one folder below the drop rate popup: Sarvik/5.0_Gacha/RarityDropRates/DropRateRarity.
    /// </summary>
    public const string GACHA_DROP_RATE_GROUP_PREFAB = GACHA_RARITY_DROP_RATE_DIR + "DropRateRarity";
    public const string GACHA_DROP_RATE_TEXT_PREFAB = GACHA_RARITY_DROP_RATE_DIR + "DropRateText";
}
