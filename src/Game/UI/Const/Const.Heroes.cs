/*
 * Lists the paths of the templates for parties, heroes, talismans, scrolls, filters and the
 * inventory, as compile-time joins of a folder constant and an asset name. Most of the screens
 * hang on CHARACTER_MANAGEMENT_DIR, while tabs, talisman layouts, level-up summaries, filter parts
 * and the inventory have folder constants of their own. The wording of a constant and of its asset
 * can differ, so the literal decides what is shown. To move an asset to another folder, change the
 * folder constant at its line; changing the shared constant moves the whole group.
 */
namespace Brask.Sarvik;

// Templates of heroes, their talismans and the inventory.
public static partial class Const
{
    public const string CHARACTER_MANAGEMENT_PARTY_MANAGEMENT_PREFAB = CHARACTER_MANAGEMENT_DIR + "1.0_PartyManagement";
    public const string CHARACTER_SELECT_SCREEN_PREFAB = CHARACTER_MANAGEMENT_DIR + "1.1.1_SelectCharacter";
    public const string TALISMAN_SELECT_SCREEN_PREFAB = CHARACTER_MANAGEMENT_DIR + "1.2.9.2_EquipTalismans";
    public const string TALISMAN_MERCENARY_SELECT_SCREEN_PREFAB = CHARACTER_MANAGEMENT_DIR + "1.2.9.3_MercenarySelection";
    public const string TALISMAN_SWAP_CONFIRMATION_SCREEN_PREFAB = CHARACTER_MANAGEMENT_DIR + "1.2.9.5_EquipAllTalismans";
    public const string TALISMAN_ACTIVE_SETS_TOOLTIP_PREFAB = CHARACTER_MANAGEMENT_DIR + "TalismanSetsActiveTooltip";
    public const string TALISMAN_ACTIVE_SETS_WIDGET_PREFAB = CHARACTER_MANAGEMENT_DIR + "TalismanSetWidget";
    public const string SCROLL_SELECT_SCREEN_PREFAB = CHARACTER_MANAGEMENT_DIR + "1.2.2.1_SelectScrollv2";
    public const string CHARACTER_INFORMATION_SCREEN_PREFAB = CHARACTER_MANAGEMENT_DIR + "1.2.1_CharacterInfo";
    /// <summary>
    /// The card collection leads to an asset called Enlisted, whereas the collection's info and
    /// filter windows are numbered 1.6; the three share no number.
    /// </summary>
    public const string CARD_COLLECTION_SCREEN_PREFAB = CHARACTER_MANAGEMENT_DIR + "1.3_Enlisted";
    public const string CHARACTER_SKILL_UNLOCK_WINDOW_PREFAB = CHARACTER_MANAGEMENT_DIR + "1.3.2.2.2_SkillUnlocked";
    public const string CHARACTER_WIDGET_PREFAB = CHARACTER_MANAGEMENT_DIR + "CharacterWidget";
    public const string CHARACTER_STAT_PREFAB = CHARACTER_MANAGEMENT_DIR + "StatWidget";
    public const string TALISMAN_STAT_PREFAB = CHARACTER_MANAGEMENT_DIR + "TalismanStat";
    public const string CHARACTER_MIGHT_PREFAB = CHARACTER_MANAGEMENT_DIR + "MightWidget";
    /// <summary>
    /// Skills have several widgets that are easily confused: SummarySkillWidget here,
    /// GachaSkillWidget further down, and SkillUpgradeWidget under CHARACTER_INFO_TABS_DIR, which
    /// carries the plainest name, CHARACTER_SKILL_WIDGET_PREFAB.
    /// </summary>
    public const string CHARACTER_SUMMARY_SKILL_PREFAB = CHARACTER_MANAGEMENT_DIR + "SummarySkillWidget";
    /// <summary>
    /// Four comparison templates follow, told apart by whether they compare might and whether they
    /// bring a title. Only the last has Text in place of Widget in its name.
    /// </summary>
    public const string CHARACTER_COMPARISON_PREFAB = CHARACTER_MANAGEMENT_DIR + "SummaryComparisonWidget";
    public const string CHARACTER_MIGHT_COMPARISON_PREFAB = CHARACTER_MANAGEMENT_DIR + "MightSummaryComparisonWidget";
    public const string CHARACTER_COMPARISON_WIDGET_WITH_TITLE_PREFAB = CHARACTER_MANAGEMENT_DIR + "SummaryComparisonWidgetWithTitle";
    public const string CHARACTER_COMPARISON_TEXT_WITH_TITLE_PREFAB = CHARACTER_MANAGEMENT_DIR + "SummaryComparrisonTextWithTitle";
    public const string CHARACTER_TALISMAN_SELECTION_BUTTON_PREFAB = CHARACTER_MANAGEMENT_DIR + "BtnTalismanSlot";
    public const string CHARACTER_TALISMAN_TOOLTIP_PREFAB = CHARACTER_MANAGEMENT_DIR + "TalismanTooltip";
    public const string CHARACTER_TALISMAN_INFO_SCREEN_PREFAB = CHARACTER_MANAGEMENT_DIR + "1.2.7.2_TalismanInfo";
    public const string CHARACTER_TALISMAN_UPGRADE_SCREEN_PREFAB = CHARACTER_MANAGEMENT_DIR + "1.2.7.5_TalismanLevelUp";
    public const string CHARACTER_GACHA_SKILL_WIDGET_PREFAB = CHARACTER_MANAGEMENT_DIR + "GachaSkillWidget";
    public const string CHARACTER_EVO_WIDGET_PREFAB = CHARACTER_MANAGEMENT_DIR + "EvoWidget";
    /// <summary>
    /// Adds Anim to the asset name of the line above, so the animated form is a template of its own
    /// and changes to EvoWidget have to be weighed for both.
    /// </summary>
    public const string CHARACTER_EVO_ANIM_WIDGET_PREFAB = CHARACTER_MANAGEMENT_DIR + "EvoWidgetAnim";
    public const string ENCHANTMENT_SUMMARY_SCREEN_PREFAB = CHARACTER_MANAGEMENT_DIR + "1.2.2.3_WeaponEnchantmentSummary";
    public const string CHARACTER_SORT_OPTIONS = CHARACTER_MANAGEMENT_DIR + "1.5_Sorting";
    /// <summary>
    /// Same path as CARD_COLLECTION_FILTER_WINDOW, 1.6.3_Filter, so the hero filter and the
    /// collection filter change together until one literal is altered.
    /// </summary>
    public const string CHARACTER_FILTER_OPTIONS = CHARACTER_MANAGEMENT_DIR + "1.6.3_Filter";
    public const string SELL_MERCENARY_PREFAB = CHARACTER_MANAGEMENT_DIR + "1.2.7.8_SellMercenary";
    public const string DISENCHANT_MERCENARY_PREFAB = CHARACTER_MANAGEMENT_DIR + "1.2.7.8_DisenchantMercenary";
    public const string CHARACTER_HEALING_LAYER_PREFAB = CHARACTER_MANAGEMENT_DIR + "HealingLayer";
    public const string CHARACTER_HEALTHBAR_PREFAB = CHARACTER_MANAGEMENT_DIR + "HealthBar";
    public const string RENAME_CHARACTER_PREFAB = CHARACTER_MANAGEMENT_DIR + "1.3.2.4_RenameMercenary";
    /// <summary>
    /// Two distinct warnings: 1.5.4 concerns a hero placed in the castle, 1.5.5 an equipped
    /// talisman. Neither name ends in _PREFAB.
    /// </summary>
    public const string CHARACTER_CASTLE_EQUIPPED_POPUP = CHARACTER_MANAGEMENT_DIR + "1.5.4_EquippedToCastleWarning";
    public const string CHARACTER_TALISMAN_EQUIPPED_POPUP = CHARACTER_MANAGEMENT_DIR + "1.5.5_TalismanEquippedWarning";
    public const string CARD_COLLECTION_INFO_WINDOW = CHARACTER_MANAGEMENT_DIR + "1.6.2_CollectionInfo";
    public const string CARD_COLLECTION_FILTER_WINDOW = CHARACTER_MANAGEMENT_DIR + "1.6.3_Filter";
    public const string CHARACTER_INFO_TAB_BUTTON_PREFAB = CHARACTER_MANAGEMENT_DIR + "CharacterInfoButton";

    public const string CHARACTER_CARD_SELECTION_BUTTON_PREFAB = CHARACTER_INFO_TABS_DIR + "CardSelectionButton";
    public const string CHARACTER_RECIPE_ITEM_CARD_PREFAB = CHARACTER_INFO_TABS_DIR + "RecipeItemCard";
    public const string CHARACTER_SKILL_WIDGET_PREFAB = CHARACTER_INFO_TABS_DIR + "SkillUpgradeWidget";

    /// <summary>
    /// WHEEL appears only in the constant; the asset is known as TalismanLayout_2, so the digit has
    /// to be kept for the lookup to match.
    /// </summary>
    public const string CHARACTER_INFO_TALISMAN_LAYOUT_WHEEL = CHARACTER_INFO_TALISMAN_LAYOUTS_DIR + "TalismanLayout_2";

    public const string CHARACTER_ENHANCE_SUMMARY_SCREEN_PREFAB = CHARACTER_LEVELUP_SUMMARIES_DIR + "EnhanceSummary";
    public const string CHARACTER_EVOLVE_SUMMARY_SCREEN_PREFAB = CHARACTER_LEVELUP_SUMMARIES_DIR + "EvolveSummaryv2";
    public const string CHARACTER_PROMOTE_SUMMARY_SCREEN_PREFAB = CHARACTER_LEVELUP_SUMMARIES_DIR + "PromoteSummary";
    /// <summary>
    /// The class transfer summary keeps its wording for heroes, but the idol counterpart below
    /// leads to IdolAwakenSummary, so the idol path cannot be formed by putting Idol before this
    /// asset name. That would work for evolving only without the v2: EvolveSummaryv2 stands against
    /// IdolEvolveSummary.
    /// </summary>
    public const string CHARACTER_CLASS_TRANSFER_SUMMARY_SCREEN_PREFAB = CHARACTER_LEVELUP_SUMMARIES_DIR + "ClassTransferSummary";
    public const string CHARACTER_SUMMARY_SKILL_UPGRADE_CELL_PREFAB = CHARACTER_LEVELUP_SUMMARIES_DIR + "SkillUpgradeCell";
    public const string CHARACTER_IDOL_EVOLVE_SUMMARY_SCREEN_PREFAB = CHARACTER_LEVELUP_SUMMARIES_DIR + "IdolEvolveSummary";
    public const string CHARACTER_IDOL_CLASS_TRANSFER_SUMMARY_SCREEN_PREFAB = CHARACTER_LEVELUP_SUMMARIES_DIR + "IdolAwakenSummary";

    /// <summary>
    /// The window that filters lies under CHARACTER_MANAGEMENT_DIR, but its group and option parts
    /// come from this separate folder, so moving the filter means changing both places.
    /// </summary>
    public const string CARD_COLLECTION_FILTER_GROUP = CHARACTER_MERCENARY_FILTERS_DIR + "FilterGroup";
    public const string CARD_COLLECTION_FILTER_OPTION = CHARACTER_MERCENARY_FILTERS_DIR + "FilterOption";

    /// <summary>
    /// Carries the CHARACTER prefix yet belongs to INVENTORY_DIR, and its asset says type where the
    /// constant says set.
    /// </summary>
    public const string CHARACTER_TALISMAN_SET_BUTTON_PREFAB = INVENTORY_DIR + "ButtonTalismanType";
    public const string INVENTORY_SCREEN_PREFAB = INVENTORY_DIR + "8.0_Inventory";
    public const string INVENTORY_ITEM_INFO_POPUP_PREFAB = INVENTORY_DIR + "8.1_InventoryItemInfoPopup";
    /// <summary>
    /// Selling one item and selling several use separate templates, 8.2 and 8.3, so a change to the
    /// sale popup has to be made in both.
    /// </summary>
    public const string INVENTORY_SELL_SINGLE_POPUP_PREFAB = INVENTORY_DIR + "8.2_ItemSingleSellPopup";
    public const string INVENTORY_SELL_MULTIPLE_POPUP_PREFAB = INVENTORY_DIR + "8.3_SellMultipleItemsPopup";
}
