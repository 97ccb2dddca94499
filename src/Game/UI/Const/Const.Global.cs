/*
 * Supplies the paths of the hub, the widgets that screens share, the cards and several smaller
 * groups such as tutorial dialogues and contextual popups. Apart from the last constant, every
 * value joins a folder constant to an asset name, and some names reach into a subfolder. Several
 * constants deliberately or not resolve to one path, so equality of two paths does not mean that
 * the same use was intended. All are compile-time constants, which lets them stand in attributes
 * and case labels but makes duplicate values clash there.
 */
namespace Brask.Sarvik;

// Templates of the hub, what all screens share, and cards.
public static partial class Const
{
    public const string MAIN_HUB_PREFAB = GLOBAL_DIR + "0.0_HUB";
    public const string MAIN_MENU_PREFAB = GLOBAL_DIR + "0.1_MainMenuv2A";
    public const string GLOBAL_TOP_BAR_PREFAB = GLOBAL_DIR + "GlobalTopBar";
    public const string FTE_CAMPAIGN_BRANCH_PREFAB = GLOBAL_DIR + "0.1.1.2_TrainingIsland";
    public const string GLOBAL_CALLOUT_PREFAB = GLOBAL_DIR + "GlobalTextCallout";
    public const string GLOBAL_ERROR_CALLOUT_PREFAB = GLOBAL_DIR + "ErrorTextCallout";
    public const string HUB_CANVAS_PREFAB = GLOBAL_DIR + "HubMap";
    public const string GLOBAL_TOOLTIP_PREFAB = GLOBAL_DIR + "TooltipItem";
    public const string SUBHEADER_TOOLTIP_PREFAB = GLOBAL_DIR + "SubheaderTooltip";
    public const string MESSAGE_INPUT_POPUP_PREFAB = GLOBAL_DIR + "InputTextPopup";
    public const string BUTTON_LIST_WIDGET_PREFAB = GLOBAL_DIR + "ButtonListTooltip";
    public const string PLAYER_XP_WIDGET_PREFAB = GLOBAL_DIR + "PlayerXpWidget";
    /// <summary>
    /// The asset name brings its own subfolder, so the path becomes GLOBAL_DIR followed by
    /// TopBar/TopBarTooltip. The boost cell and boost tooltip do likewise, whereas GlobalTopBar
    /// itself lies directly under GLOBAL_DIR.
    /// </summary>
    public const string TOP_BAR_TOOLTIP_PREFAB = GLOBAL_DIR + "TopBar/TopBarTooltip";
    public const string TOP_BAR_CAPACITY_TOOLTIP_PREFAB = GLOBAL_DIR + "TopBar/TopBarCapacityTooltip";
    public const string PURCHASE_PRODUCT_TOOLTIP_PREFAB = GLOBAL_DIR + "PurchaseProductTooltip";
    /// <summary>
    /// The asset is called ClaimWidget, with no mention of currency, so trace its uses through this
    /// constant.
    /// </summary>
    public const string CURRENCY_NOTIF_PREFAB = GLOBAL_DIR + "ClaimWidget";
    public const string SETTINGS_PREFAB = GLOBAL_DIR + "10.0_Settingsv03";
    public const string LIST_BUTTON_BASE_PREFAB = GLOBAL_DIR + "ButtonListBtn";
    public const string WATCH_VIDEO_BUTTON_PREFAB = GLOBAL_DIR + "BtnWatchVideo";
    public const string SKILL_TOOLTIP_PREFAB = GLOBAL_DIR + "SkillTooltip";
    /// <summary>
    /// Leads to PaginateWidget, whose name is not tied to logins; check for other uses of the asset
    /// before shaping it to the daily login.
    /// </summary>
    public const string DAILY_LOGIN_PIPS = GLOBAL_DIR + "PaginateWidget";
    public const string TOPBAR_BOOST_CELL_PREFAB = GLOBAL_DIR + "TopBar/TopBarBoostCell";
    public const string TOPBAR_BOOST_TOOL_TIP_PREFAB = GLOBAL_DIR + "TopBar/BoostTooltip";
    public const string HUB_SIDE_BAR_ICON_PREFAB = GLOBAL_DIR + "SideBarIcon";

    public const string CHARACTER_CARD_PREFAB = CARDS_DIR + "CharacterCard";
    public const string CHARACTER_CODEX_CARD_PREFAB = CARDS_DIR + "CollectionCard";
    public const string CHARACTER_CARD_NAME_PREFAB = CARDS_DIR + "CardNameContainer";
    public const string CHARACTER_CODEX_CARD_NAME_PREFAB = CARDS_DIR + "CodexCardNameContainer";
    /// <summary>
    /// The card and its name part share CardHealthContainer, unlike the ordinary and codex cards,
    /// which have a separate name container. The coliseum pair does the same with
    /// CardColiseumContainer, so code that loads both constants of a pair asks for one template
    /// twice.
    /// </summary>
    public const string CHARACTER_POD_CARD_PREFAB = CARDS_DIR + "CardHealthContainer";
    public const string CHARACTER_POD_CARD_NAME_PREFAB = CARDS_DIR + "CardHealthContainer";
    public const string CHARACTER_COLISEUM_CARD_PREFAB = CARDS_DIR + "CardColiseumContainer";
    public const string CHARACTER_COLISEUM_CARD_NAME_PREFAB = CARDS_DIR + "CardColiseumContainer";
    public const string IDOL_CARD_PREFAB = CARDS_DIR + "IdolCard";
    /// <summary>
    /// Stands among the cards but resolves under GLOBAL_DIR, so a change of CARDS_DIR does not
    /// affect it.
    /// </summary>
    public const string TEXT_NUMBER_PREFAB = GLOBAL_DIR + "TextNumber";
    public const string TALISMAN_CARD_PREFAB = CARDS_DIR + "TalismanCard";
    public const string ITEM_CARD_PREFAB = CARDS_DIR + "ItemCard";
    public const string ITEM_SLOT_LARGE_PREFAB = CARDS_DIR + "ItemSlotLarge";
    public const string REWARD_CARD_PREFAB = CARDS_DIR + "RewardCard";
    public const string TALISMAN_REWARD_CARD_PREFAB = CARDS_DIR + "TalismanRewardCard";
    public const string ENCHANTMENT_CARD_PREFAB = CARDS_DIR + "EnchantmentCard";
    public const string ENEMY_CARD_PREFAB = CARDS_DIR + "EnemyCard";
    public const string BOSS_CARD_PREFAB = CARDS_DIR + "BossCard";
    public const string EMPTY_CARD_PREFAB = CARDS_DIR + "EmptyCard";
    public const string BUY_SLOT_CARD_PREFAB = CARDS_DIR + "BuySlotCard";
    public const string MULTI_OPEN_CARD_CONTAINER_PREFAB = CARDS_DIR + "MultiOpeningContainer";

    /// <summary>
    /// Six constants in this group, for affinity, class, level, skill, star and plain icon, give
    /// the path of CardIconWidget; only the equipped, castle equipped and locked widgets have their
    /// own. The path therefore cannot tell a star from a level, and a map keyed by path would keep
    /// one entry for the six.
    /// </summary>
    public const string CARD_AFFINITY_WIDGET_PREFAB = CARD_WIDGETS_DIR + "CardIconWidget";
    public const string CARD_CLASS_WIDGET_PREFAB = CARD_WIDGETS_DIR + "CardIconWidget";
    public const string CARD_EQUIPPED_WIDGET_PREFAB = CARD_WIDGETS_DIR + "CardEquippedWidget";
    public const string CARD_CASTLE_EQUIPPED_WIDGET_PREFAB = CARD_WIDGETS_DIR + "CardEquippedCastleWidget";
    public const string CARD_LEVEL_WIDGET_PREFAB = CARD_WIDGETS_DIR + "CardIconWidget";
    public const string CARD_LOCKED_WIDGET_PREFAB = CARD_WIDGETS_DIR + "CardLockedWidget";
    public const string CARD_SKILL_WIDGET_PREFAB = CARD_WIDGETS_DIR + "CardIconWidget";
    public const string CARD_STAR_WIDGET_PREFAB = CARD_WIDGETS_DIR + "CardIconWidget";
    public const string CARD_ICON_WIDGET_PREFAB = CARD_WIDGETS_DIR + "CardIconWidget";

    /// <summary>
    /// Groups from here down are small, yet each hangs on its own folder constant, so a new
    /// template must go with the folder it lies in and not with the nearest neighbour.
    /// </summary>
    public const string UI_FX_GROUP_PREFAB = UI_FX_DIR + "UIFXGroup";
    public const string UI_FX_RAW_IMAGE_PREFAB = UI_FX_DIR + "UIFXRawImage";

    public const string PLAYER_LEVELUP_WIDGET_PREFAB = OVERALL_PROGRESSION_DIR + "21.0_PlayerLevelUp";
    public const string CASLTE_ROOM_UNLOCKED_PREFAB = OVERALL_PROGRESSION_DIR + "21.4_NewRoomUnlocked";
    public const string CHARACTER_UNLOCK_TEXT_PREFAB = OVERALL_PROGRESSION_DIR + "UnlockText";
    public const string CASTLE_UPGRADE_CELL_PREFAB = OVERALL_PROGRESSION_DIR + "CastleUpgradesCell";
    /// <summary>
    /// Named after the siege but placed under OVERALL_PROGRESSION_DIR, with an asset that speaks of
    /// a castle perk and not of a talent.
    /// </summary>
    public const string SIEGE_LEVEL_UP_POPUP_TALENT_CELL = OVERALL_PROGRESSION_DIR + "LevelUpCastlePerkCell";

    public const string DIALOGUE_SCREEN_PREFAB = DIALOGUES_DIR + "12.0_DialogueScreen";

    public const string FTE_DIALOG_TOOLTIP = FTE_DIR + "FteDialogTooltip";
    public const string FTE_DIMMER_MASK = FTE_DIR + "FteDimmerMask";

    /// <summary>
    /// The feedback form is 23.1.3 and its confirmation 23.1.2, so the numbers run against the
    /// order of these two lines.
    /// </summary>
    public const string RATE_MY_APP_FEEDBACK_PREFAB = CONTEXTUAL_POPUP_DIR + "23.1.3_GiveFeedback";
    public const string RATE_MY_APP_FEEDBACK_CONFIRMATION_PREFAB = CONTEXTUAL_POPUP_DIR + "23.1.2_RateAppConfirmation";
    public const string CONTEXTUAL_POPUPS_BUTTON = CONTEXTUAL_POPUP_DIR + "ContextualPopupBtn";

    /// <summary>Installed with the program, not part of the bundle.</summary>
    public const string FTUE_VIDEO_PLAYER = "UI/12.1_FtuePlayAnimation";
}
