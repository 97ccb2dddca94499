/*
 * Composes the asset paths of the campaign, pit of despair and battle templates at compile time,
 * so that callers use a constant and not a loose string. Every value is a folder constant of this
 * partial class followed by the asset's own name. Nothing is loaded or checked here, so a wrong
 * name shows up only where the path is used. No separator is added between the two halves, so one
 * that is needed has to end the folder constant. An assembly that uses these consts holds its own
 * copy of the values and must be rebuilt after a change.
 */
namespace Brask.Sarvik;

// Templates of the campaign, the pit of despair and the battle.
public static partial class Const
{
    /// <summary>
    /// Named after character management but built on CAMPAIGN_DIR, like the button below it, so
    /// both follow the campaign folder.
    /// </summary>
    public const string CHARACTER_MANAGEMENT_MULTIPLE_PARTY_MANAGEMENT_PREFAB = CAMPAIGN_DIR + "2.6_PartySelectv2";
    public const string CHARACTER_MANAGEMENT_MULTIPLE_PARTY_BUTTON_PREFAB = CAMPAIGN_DIR + "BtnPartySelect";
    public const string CAMPAIGN_CHAPTERS_SCREEN_PREFAB = CAMPAIGN_DIR + "2.1_CampaignMap";
    public const string CAMPAIGN_LEVELS_SCREEN_PREFAB = CAMPAIGN_DIR + "2.2_CampaignChapterList";
    public const string LEVEL_INFO_SCREEN_PREFAB = CAMPAIGN_DIR + "2.3_ChapterInfov9";
    public const string TRAINING_ISLAND_LEVEL_INFO_SCREEN_PREFAB = CAMPAIGN_DIR + "2.3.1_TrainingIslandChapterInfo";
    public const string LEVEL_RAID_INFO_SCREEN_PREFAB = CAMPAIGN_DIR + "2.5_RaidInfo";
    public const string STAR_REWARDS_INFO_SCREEN_PREFAB = CAMPAIGN_DIR + "2.3.3_StarRewards_V6";
    public const string LEVEL_ENEMY_WIDGET_PREFAB = CAMPAIGN_DIR + "EnemyInfoWidget";
    public const string LEVEL_TALISMAN_REWARD_WIDGET_PREFAB = CAMPAIGN_DIR + "PossibleTalismanWidget";
    public const string LEVEL_ITEM_REWARD_WIDGET_PREFAB = CAMPAIGN_DIR + "PossibleRewardsCardContainer";
    public const string CAMPAIGN_CHAPTERS_CELL_PREFAB = CAMPAIGN_DIR + "CampaignChapterCell";
    public const string CAMPAIGN_LEVELS_CELL_PREFAB = CAMPAIGN_DIR + "ChapterLevelCell";
    public const string POSSIBLE_REWARDS_SCREEN_PREFAB = CAMPAIGN_DIR + "2.4_PossibleRewards";
    public const string PATH_PIECE_PREFAB = CAMPAIGN_DIR + "PathPiece";
    public const string OUT_OF_ENERGY_POPUP_PREFAB = CAMPAIGN_DIR + "2.3.2_OutOfEnergy";
    public const string RECHARGE_MERCENARY_WINDOW_PREFAB = CAMPAIGN_DIR + "2.3.2.1_SupportMercenaryRecharge";
    public const string DAILY_DUNGEON_LIST_SCREEN_PREFAB = CAMPAIGN_DIR + "17.2_DailyDungeons";
    public const string DAILY_DUNGEON_CELL_PREFAB = CAMPAIGN_DIR + "DailyDungeonCell";
    public const string DAILY_DUNGEON_LEVEL_CELL_PREFAB = CAMPAIGN_DIR + "DailyDungeonLevelCell";

    /// <summary>
    /// The two MODE_INFO names lack the POD prefix yet resolve under POD_DIR, so a change of that
    /// folder reaches them too.
    /// </summary>
    public const string MODE_INFO_POPUP_WINDOW_PREFAB = POD_DIR + "20.1.4_PODEventInfo";
    public const string MODE_INFO_CELL_PREFAB = POD_DIR + "ModeInfoCell";
    public const string POD_MAIN_SCREEN_PREFAB = POD_DIR + "20.1_PODMain";
    public const string POD_CARD_COLLECTION_SCREEN_PREFAB = POD_DIR + "20.2_PODCardCollection";
    public const string POD_COMBAT_SUMMARY_PREFAB = POD_DIR + "20.3.1_PODPostBattle";
    /// <summary>
    /// This name and the next two give one path, ending in 20.0.1_PODPopup. Changing one literal
    /// leaves the other two on the old asset, and equal constants cannot be separate case labels in
    /// one switch.
    /// </summary>
    public const string POD_POPUP_WINDOW_PREFAB = POD_DIR + "20.0.1_PODPopup";
    public const string POD_POPUP_FORFEIT_ALERT_PREFAB = POD_DIR + "20.0.1_PODPopup";
    public const string POD_POPUP_PREFAB = POD_DIR + "20.0.1_PODPopup";
    public const string POD_FLOOR_CELL_PREFAB = POD_DIR + "FloorCell";
    public const string POD_LEADERBOARD_CELL_PREFAB = POD_DIR + "PODLeaderboardCell";
    public const string POD_REWARDS_LIST_CELL_PREFAB = POD_DIR + "PODRewardCell";
    public const string POD_CARD_MENU_LIST_TOOLTIP_PREFAB = POD_DIR + "CardMenuContainerv2";

    public const string COMBAT_HUD_PREFAB = BATTLE_DIR + "CombatHUD";

    public const string REVIVE_POTION_WINDOW_PREFAB = COMBAT_DIR + "6.14.1_CombatRevivePotion";
    public const string REVIVE_POTION_CELL_PREFAB = COMBAT_DIR + "6.14.1_RevivePotionCell";
    public const string MISSION_OBJECTIVE_CELL = COMBAT_DIR + "MissionObjectiveWidget";
    public const string MISSION_OBJECTIVE_SCREEN = COMBAT_DIR + "6.13.1_ObjectivesListNew";
    public const string MISSION_OBJECTIVE_PREBATTLE_SCREEN = COMBAT_DIR + "6.13.2_ObjectivesPreBattle";

    public const string COMBAT_SETTINGS_PREFAB = COMBAT_SUMMARY_DIR + "6.0_CombatSettings_V2";
    /// <summary>
    /// Four outcomes share 6.1_CombatSummary_v03, so the path cannot tell a defeat from a timeout;
    /// the caller has to carry that itself.
    /// </summary>
    public const string COMBAT_SUMMARY_PREFAB = COMBAT_SUMMARY_DIR + "6.1_CombatSummary_v03";
    public const string COMBAT_FULL_SUMMARY_PREFAB = COMBAT_SUMMARY_DIR + "6.1_CombatSummary_v03";
    public const string COMBAT_SUMMARY_DEFEAT_PREFAB = COMBAT_SUMMARY_DIR + "6.1_CombatSummary_v03";
    public const string COMBAT_SUMMARY_TIMES_UP_PREFAB = COMBAT_SUMMARY_DIR + "6.1_CombatSummary_v03";
    /// <summary>
    /// Built on COMBAT_SUMMARY_DIR, while the revive potion window and cell use COMBAT_DIR, so the
    /// revive templates depend on two folder constants.
    /// </summary>
    public const string COMBAT_REVIVE_SCREEN_PREFAB = COMBAT_SUMMARY_DIR + "6.14.0_CombatRevive";
    public const string REWARD_ITEM_TOOLTIP_PREFAB = COMBAT_SUMMARY_DIR + "RewardItemTooltip";
    public const string FORFEIT_SCREEN = COMBAT_SUMMARY_DIR + "6.0_ForfeitScreen";
}
