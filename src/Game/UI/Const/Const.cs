/*
 * Builds the tree of folders from which the paths of templates and images are made. A folder is
 * usually its parent's constant plus its own name, so a changed parent carries through to what is
 * built on it. The folder values end in a slash, so that a name can be added directly, while
 * CASTLE_ROOM_BACKDROP ends in the middle of a name and takes an id. The compiler works the values
 * out, so the constants may refer to one another in any order.
 */
namespace Brask.Sarvik;

/// <summary>
/// Names that the screens share. Paths of templates and images are those in the interface's bundle: here its folders.
/// </summary>
public static partial class Const
{
    /// <summary>
    /// The root of the folders here. Some template paths in Const spell Sarvik/ out instead of
    /// using this constant, and those do not follow a change.
    /// </summary>
    public const string UI_DIR = "Sarvik/";
    /// <summary>
    /// TOP_BAR_WIDGET and OVERLAY_LAYOUT_PREFIX repeat this path as plain text, so a rename has to
    /// reach them too.
    /// </summary>
    public const string GLOBAL_DIR = UI_DIR + "0.0_Global/";
    /// <summary>
    /// The number in front is part of the folder's name and does not identify it: 1.0, 3.0 and 6.0
    /// each stand before two different folders.
    /// </summary>
    public const string BATTLE_DIR = UI_DIR + "1.0_Battle/";
    public const string CHARACTER_MANAGEMENT_DIR = UI_DIR + "1.0_CharacterManagement/";
    public const string CHARACTER_INFO_TABS_DIR = CHARACTER_MANAGEMENT_DIR + "CharacterInfoTabs/";
    public const string CHARACTER_LEVELUP_SUMMARIES_DIR = CHARACTER_MANAGEMENT_DIR + "LevelUpSummaries/";
    /// <summary>
    /// TALISMAN_SLOT_CARD_PIECE_PREFIX and TALISMAN_SLOT_SIZED_PIECE_PREFIX are built on this
    /// folder and move with it.
    /// </summary>
    public const string CHARACTER_INFO_TALISMAN_SLOT_PIECES_DIR = CHARACTER_MANAGEMENT_DIR + "TalismanSlotPieces/";
    public const string CHARACTER_MERCENARY_FILTERS_DIR = CHARACTER_MANAGEMENT_DIR + "MercenaryFilters/";
    public const string CHARACTER_INFO_EVO_LAYOUTS_DIR = CHARACTER_INFO_TABS_DIR + "EvolutionLayouts/";
    public const string CHARACTER_INFO_RARITY_DIR = CHARACTER_INFO_TABS_DIR + "Rarity/";
    public const string CHARACTER_INFO_TALISMAN_LAYOUTS_DIR = CHARACTER_INFO_TABS_DIR + "TalismanLayouts/";
    public const string CAMPAIGN_DIR = UI_DIR + "2.0_Campaign/";
    /// <summary>
    /// Spells its parent folder out instead of using the next constant, so renaming
    /// 3.0_CastleManagement takes a change in both.
    /// </summary>
    public const string CASTLE_MANAGEMENT_OLD_DIR = UI_DIR + "3.0_CastleManagement/Old/";
    public const string CASTLE_MANAGEMENT_DIR = UI_DIR + "3.0_CastleManagement/";
    public const string CASTLE_SIEGE_DIR = UI_DIR + "3.0_Siege/";
    public const string CASTLE_SIEGE_TABS_DIR = CASTLE_SIEGE_DIR + "3.5_SiegeTabs/";
    public const string STORE_DIR = UI_DIR + "4.0_Store/";
    public const string STORE_CELL_DIR = STORE_DIR + "StoreCells/";
    public const string GACHA_DIR = UI_DIR + "5.0_Gacha/";
    public const string GACHA_RARITY_DROP_RATE_DIR = GACHA_DIR + "RarityDropRates/";
    public const string GUILDS_DIR = UI_DIR + "11.0_Clans/";
    public const string GUILD_TABS_DIR = GUILDS_DIR + "ClanTabs/";
    public const string COMBAT_DIR = UI_DIR + "6.0_Combat/";
    public const string COMBAT_SUMMARY_DIR = UI_DIR + "6.0_CombatSummary/";
    public const string QUESTS_DIR = UI_DIR + "14.0_Quests/";
    public const string CHAT_DIR = UI_DIR + "15.0_Chat/";
    public const string MAILBOX_DIR = UI_DIR + "16.0_Mailbox/";
    public const string ACHIEVEMENT_DIR = UI_DIR + "18.0_Achievements/";
    public const string COLISEUM_DIR = UI_DIR + "7.0_Coliseum/";
    public const string COLISEUM_TABS_DIR = COLISEUM_DIR + "ColiseumTabs/";
    public const string POD_DIR = UI_DIR + "20.0_PitOfDespair/";
    public const string POD_TABS_DIR = POD_DIR + "PitOfDespairTabs/";
    public const string INVENTORY_DIR = UI_DIR + "8.0_Inventory/";
    public const string LOGIN_REWARDS_DIR = UI_DIR + "19.0_DailyRewards/";
    public const string OVERALL_PROGRESSION_DIR = UI_DIR + "21.0_OverallProgression/";
    public const string FTE_DIR = UI_DIR + "FTE/";
    public const string NEWS_DIR = UI_DIR + "9.0_MOTD/";
    public const string CONTEXTUAL_POPUP_DIR = UI_DIR + "23.0_ContextualPopups/";
    public const string HELP_DIR = UI_DIR + "24.0_Help/";
    public const string HELP_ENTRY_LAYOUT_DIR = HELP_DIR + "EntryLayouts/";
    public const string HELP_ITEM_PREFAB_DIR = HELP_DIR + "ItemPrefabs/";
    /// <summary>
    /// Starts the branch of the images: the icon folders below hang from it, so moving them
    /// together takes a change in this value.
    /// </summary>
    public const string COMMON_ICONS_DIR = UI_DIR + "CommonIcons/";
    public const string CHARACTER_ICONS_DIR = COMMON_ICONS_DIR + "Characters/";
    public const string AFFINITY_ICONS_DIR = COMMON_ICONS_DIR + "Affinity/";
    public const string SKILL_TYPE_ICONS_DIR = COMMON_ICONS_DIR + "SkillTypes/";
    public const string CLASS_ICONS_DIR = COMMON_ICONS_DIR + "Class/";
    public const string STAT_ICONS_DIR = COMMON_ICONS_DIR + "Stats/";
    public const string SKILL_ICONS_DIR = COMMON_ICONS_DIR + "Skills/";
    public const string GUILDS_ICONS_DIR = COMMON_ICONS_DIR + "ClanBanners/";
    /// <summary>
    /// Two levels below the common icons: Sarvik/CommonIcons/ClanBanners/Icon/.
    /// </summary>
    public const string GUILDS_ICONS_FULL_DIR = GUILDS_ICONS_DIR + "Icon/";
    public const string TALISMAN_ICONS_DIR = COMMON_ICONS_DIR + "Talismans/";
    public const string TALISMAN_ICONS_SET_DIR = TALISMAN_ICONS_DIR + "Set/";
    /// <summary>
    /// The constant says set, but this is the Rarity folder, which lies beside Set and Slot and not
    /// inside Set.
    /// </summary>
    public const string TALISMAN_RARITY_SET_DIR = TALISMAN_ICONS_DIR + "Rarity/";
    public const string TALISMAN_ICONS_SLOT_DIR = TALISMAN_ICONS_DIR + "Slot/";
    public const string CAMPAIGN_ICONS_DIR = COMMON_ICONS_DIR + "Campaign/";
    public const string SIEGE_LEAGUE_ICONS_DIR = COMMON_ICONS_DIR + "SiegeLeagues/";
    public const string COLISEUM_ICONS_DIR = COMMON_ICONS_DIR + "Coliseum/";
    public const string EVOLUTION_STAR_ICONS_DIR = COMMON_ICONS_DIR + "EvolutionStars/";
    public const string SIEGE_TALENTS_ICONS_DIR = COMMON_ICONS_DIR + "SiegeTalents/";
    public const string GLOBAL_MODIFIERS_ICONS_DIR = COMMON_ICONS_DIR + "GlobalModifiers/";
    public const string ENCHANTMENT_ICONS_DIR = COMMON_ICONS_DIR + "Enchantments/";
    public const string CARD_FRAME_ICONS_DIR = COMMON_ICONS_DIR + "CardFrames/";
    public const string DAILY_SHOP_FRAME_ICONS_DIR = COMMON_ICONS_DIR + "DailyStoreFrames/";
    public const string CARD_BACKGROUND_ICONS_DIR = COMMON_ICONS_DIR + "CardBackgrounds/";
    public const string BUTTON_BASE_ICONS_DIR = COMMON_ICONS_DIR + "ButtonBase/";
    public const string QUESTS_ICONS_DIR = COMMON_ICONS_DIR + "Quests/";
    public const string CASTLE_SECTION_ICONS_DIR = COMMON_ICONS_DIR + "CastleSections/";
    /// <summary>Followed by the id of a castle's room.</summary>
    public const string CASTLE_ROOM_BACKDROP = COMMON_ICONS_DIR + "SiegeRoomBGs/bg_siegeroom_";

    /// <summary>
    /// A folder apart from AFFINITY_ICONS_DIR: this one is SoldierAffinity and that one Affinity,
    /// so the two cannot stand in for each other.
    /// </summary>
    public const string CASTLE_ROOM_AFFINITIY_DIR = COMMON_ICONS_DIR + "SoldierAffinity/";
    public const string MISCELLANEOUS_ICONS_DIR = COMMON_ICONS_DIR + "Miscellaneous/";
    public const string SIDE_BAR_ICONS_DIR = COMMON_ICONS_DIR + "SideBarIcons/";
    public const string CARDS_DIR = UI_DIR + "Cards/";
    public const string CARD_WIDGETS_DIR = CARDS_DIR + "CardWidgets/";
    /// <summary>
    /// ANIMATION_PREFAB_PATH repeats this folder as plain text, so a rename has to reach it too.
    /// </summary>
    public const string DIALOGUES_DIR = UI_DIR + "12.0_Dialogues/";
    public const string DIALOGUE_PORTRAITS_DIR = DIALOGUES_DIR + "Portraits/";
    public const string DIALOGUE_BACKGROUNDS_DIR = DIALOGUES_DIR + "Backgrounds/";
    public const string DIALOGUE_CAPTIONS_DIR = DIALOGUES_DIR + "Captions/";
    public const string UI_FX_DIR = UI_DIR + "FX/";
    /// <summary>
    /// Indicators and callouts lie under 1.0_Battle although their constants say combat. COMBAT_DIR
    /// is 6.0_Combat, a different folder.
    /// </summary>
    public const string COMBAT_INDICATORS_DIR = BATTLE_DIR + "Indicators/";
    public const string COMBAT_CALLOUTS_DIR = BATTLE_DIR + "Callouts/";
    /// <summary>
    /// Both talent folders still hang from Old, which gives
    /// Sarvik/3.0_CastleManagement/Old/TalentSlotPrefabs/ here. Pointing them at
    /// CASTLE_MANAGEMENT_DIR would change the paths.
    /// </summary>
    public const string CASTLE_MANAGEMENT_TALENT_SLOT_PREFABS_DIR = CASTLE_MANAGEMENT_OLD_DIR + "TalentSlotPrefabs/";
    public const string CASTLE_MANAGEMENT_TALENT_PREFABS_DIR = CASTLE_MANAGEMENT_OLD_DIR + "TalentPrefabs/";
    public const string GACHA_STONES_DIR = GACHA_DIR + "Stones/";
    public const string GACHA_ORBS_DIR = GACHA_DIR + "Orbs/";
    public const string GUILD_FEED_CELL_DIR = GUILDS_DIR + "ClanFeed/";
    public const string QUEST_TABS_DIR = QUESTS_DIR + "QuestTabs/";
    /// <summary>
    /// A second name for the same folder, whose value follows OVERALL_PROGRESSION_DIR.
    /// </summary>
    public const string PROGRESSION_DIR = OVERALL_PROGRESSION_DIR;
}
