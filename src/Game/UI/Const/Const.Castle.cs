/*
 * Builds the asset paths for managing a castle and for besieging one, as compile-time strings made
 * of a folder constant and an asset name. Three folder constants divide the work:
 * CASTLE_MANAGEMENT_DIR, CASTLE_MANAGEMENT_OLD_DIR and CASTLE_SIEGE_DIR. Similar asset names occur
 * under more than one of them, so the folder is part of what identifies a template and must not be
 * swapped for another. The names of the constants do not always show the folder, so read the
 * right-hand side before reusing one.
 */
namespace Brask.Sarvik;

// Templates of castle and siege.
public static partial class Const
{
    public const string CASTLE_MANAGEMENT_MAIN_MENU_PREFAB = CASTLE_MANAGEMENT_DIR + "3.0.3_CastleMenu";
    public const string CASTLE_MANAGEMENT_RENAME_SCREEN_PREFAB = CASTLE_MANAGEMENT_DIR + "3.0.4_RenameCastle";
    /// <summary>
    /// Version suffixes such as v3 belong to the asset name. This path ends in
    /// 3.0_CastleOverviewv3, while the siege screen's ends in 3.0_CastleOverview with no suffix, so
    /// the two differ in both folder and name.
    /// </summary>
    public const string CASTLE_MANAGEMENT_OVERVIEW_PREFAB = CASTLE_MANAGEMENT_DIR + "3.0_CastleOverviewv3";
    public const string CASTLE_MANAGEMENT_ROOM_SCREEN_PREFAB = CASTLE_MANAGEMENT_DIR + "3.7.1_SiegeRoom";
    public const string CASTLE_MANAGEMENT_ADVANCED_OVERVIEW_PREFAB = CASTLE_MANAGEMENT_DIR + "3.0.1_CastleAdvancedView";
    public const string CASTLE_MANAGEMENT_PHASE_WIDGET_PREFAB = CASTLE_MANAGEMENT_DIR + "CastlePhaseWidget";
    /// <summary>
    /// The side is a suffix of the asset name here, as in CastleRoomWidgetDefense, but a prefix in
    /// the talent upgrade animations, as in Defense_TalentUpgradeAnimationWindow. A path put
    /// together from a side at run time would need both patterns.
    /// </summary>
    public const string CASTLE_MANAGEMENT_DEFENSE_ROOM_WIDGET_PREFAB = CASTLE_MANAGEMENT_DIR + "CastleRoomWidgetDefense";
    public const string CASTLE_MANAGEMENT_ATTACK_ROOM_WIDGET_PREFAB = CASTLE_MANAGEMENT_DIR + "CastleRoomWidgetAttack";
    public const string CASTLE_MANAGEMENT_ADVANCED_ROOM_WIDGET_PREFAB = CASTLE_MANAGEMENT_DIR + "CastleRoomWidgetAdvancedv2";
    public const string CASTLE_MANAGEMENT_TALENT_WIDGET_PREFAB = CASTLE_MANAGEMENT_DIR + "DefenseTalentWidget";
    public const string CASTLE_MANAGEMENT_TALENT_EQUIPPED_WIDGET_PREFAB = CASTLE_MANAGEMENT_DIR + "TalentEquippedWidget";
    public const string CASTLE_MANAGEMENT_MERCENARY_WIDGET_PREFAB = CASTLE_MANAGEMENT_DIR + "DefenseMercenaryWidget";
    /// <summary>
    /// Same path as the next constant, so the team window and the plain window open one template;
    /// editing only one literal splits them.
    /// </summary>
    public const string CASTLE_MANAGEMENT_TEST_CASTLE_TEAM_WINDOW_PREFAB = CASTLE_MANAGEMENT_DIR + "3.6_TestCastleConfirmV2";
    public const string CASTLE_MANAGEMENT_TEST_CASTLE_WINDOW_PREFAB = CASTLE_MANAGEMENT_DIR + "3.6_TestCastleConfirmV2";
    /// <summary>
    /// The asset name 3.2_TalentOverview also serves
    /// CASTLE_MANAGEMENT_TALENT_COLLECTION_SCREEN_PREFAB, and only the folder constant keeps the
    /// two paths apart.
    /// </summary>
    public const string CASTLE_MANAGEMENT_TALENT_LIST_WINDOW_PREFAB = CASTLE_MANAGEMENT_DIR + "3.2_TalentOverview";
    public const string CASTLE_MANAGEMENT_TALENT_LIST_WIDGET_PREFAB = CASTLE_MANAGEMENT_DIR + "TalentListWidget";
    public const string CASTLE_MANAGEMENT_TALENT_LIST_CELL_PREFAB = CASTLE_MANAGEMENT_DIR + "TalentCell";
    public const string CASTLE_MANAGEMENT_SLOT_UNLOCK_WINDOW_PREFAB = CASTLE_MANAGEMENT_DIR + "3.5.3_UnlockSlot";
    public const string CASTLE_MANAGEMENT_TALENT_UNLOCK_WINDOW_PREFAB = CASTLE_MANAGEMENT_DIR + "3.5.4_UnlockTalentv2";
    public const string CASTLE_MANAGEMENT_TALENT_UPGRADE_WINDOW_PREFAB = CASTLE_MANAGEMENT_DIR + "3.3_TalentUpgradev2";
    public const string CASTLE_MANAGEMENT_TALENT_VIEW_WINDOW_PREFAB = CASTLE_MANAGEMENT_DIR + "3.1.3_TalentInfov3";
    /// <summary>
    /// The constant says castle perks while the asset says player perks, so a search for the asset
    /// by the constant's name finds nothing. The cell below follows the same pattern.
    /// </summary>
    public const string CASTLE_PERKS_PREFAB = CASTLE_MANAGEMENT_DIR + "11.5.5.1_PlayerPerks";
    public const string CASTLE_PERKS_CELL_PREFAB = CASTLE_MANAGEMENT_DIR + "PlayerPerkCell";
    public const string CASTLE_MANAGEMENT_TALENT_DEFENSE_UPGRADE_PREFAB = CASTLE_MANAGEMENT_DIR + "Defense_TalentUpgradeAnimationWindow";
    public const string CASTLE_MANAGEMENT_TALENT_ATTACK_UPGRADE_PREFAB = CASTLE_MANAGEMENT_DIR + "Attack_TalentUpgradeAnimationWindow";

    /// <summary>
    /// This group hangs on CASTLE_MANAGEMENT_OLD_DIR, though its names share the CASTLE_MANAGEMENT
    /// prefix with the group above. Compare the upgrade templates: 3.3_TalentUpgrade lies here,
    /// 3.3_TalentUpgradev2 under CASTLE_MANAGEMENT_DIR.
    /// </summary>
    public const string CASTLE_MANAGEMENT_SELECT_TALENT_SCREEN_PREFAB = CASTLE_MANAGEMENT_OLD_DIR + "3.1.1_SelectTalent";
    public const string CASTLE_MANAGEMENT_SELECT_TALENT_CELL_PREFAB = CASTLE_MANAGEMENT_OLD_DIR + "SelectTalentCell";
    public const string CASTLE_MANAGEMENT_TALENT_COLLECTION_SCREEN_PREFAB = CASTLE_MANAGEMENT_OLD_DIR + "3.2_TalentOverview";
    public const string CASTLE_MANAGEMENT_TALENT_INFO_POPUP_PREFAB = CASTLE_MANAGEMENT_OLD_DIR + "3.1.3_TalentInformation";
    public const string CASTLE_MANAGEMENT_TALENT_UPGRADE_POPUP_PREFAB = CASTLE_MANAGEMENT_OLD_DIR + "3.3_TalentUpgrade";
    public const string CASTLE_MANAGEMENT_REQUIREMENTS_POPUP_PREFAB = CASTLE_MANAGEMENT_OLD_DIR + "3.1.4_TalentRequirements";
    public const string CASTLE_MANAGEMENT_REQUIREMENTS_CELL_PREFAB = CASTLE_MANAGEMENT_OLD_DIR + "TalentRequirementCell";

    /// <summary>
    /// Names in this group begin with SIEGE_CASTLE, CASTLE_SIEGE, SIEGE or PVP, yet they share
    /// CASTLE_SIEGE_DIR, so the prefix says nothing about the folder.
    /// </summary>
    public const string SIEGE_CASTLE_OVERVIEW_SCREEN_PREFAB = CASTLE_SIEGE_DIR + "3.0_CastleOverview";
    public const string CASTLE_SIEGE_ROOM_SCREEN_PREFAB = CASTLE_SIEGE_DIR + "3.7.1_SiegeRoomAttackv2";
    /// <summary>
    /// The leading number does not identify an asset: under this folder 3.0 starts the castle
    /// overview, the talent tree and the PvP selection. Use the full name when looking one up.
    /// </summary>
    public const string SIEGE_CASTLE_TALENT_TREE_SCREEN_PREFAB = CASTLE_SIEGE_DIR + "3.0_TalentTree";
    public const string SIEGE_CASTLE_TALENT_TREE_ROW_PREFAB = CASTLE_SIEGE_DIR + "TalentTreeRow";
    public const string CASTLE_VIEW_PREFAB = CASTLE_SIEGE_DIR + "CastleView";
    public const string SIEGE_ROOM_OBJECTIVE_CELL_PREFAB = CASTLE_SIEGE_DIR + "SiegeRoomObjectiveCell";
    public const string CASTLE_SIEGE_PATH_LIST_CELL_PREFAB = CASTLE_SIEGE_DIR + "SiegePathListCell";
    public const string PVP_SELECT_SCREEN_PREFAB = CASTLE_SIEGE_DIR + "3.0_PvpSelect";
    public const string SIEGE_SCREEN_PREFAB = CASTLE_SIEGE_DIR + "3.5_SiegeMain";
    /// <summary>
    /// The word Overview changes sides between this pair: the constant with OVERVIEW leads to
    /// 3.9_OpponentInfo, and the next one, without it, leads to 3.5.2_OpponentOverviewv2. Check the
    /// literal and not the constant's name when choosing between them.
    /// </summary>
    public const string SIEGE_OPPONENT_OVERVIEW_SELECT_PREFAB = CASTLE_SIEGE_DIR + "3.9_OpponentInfo";
    public const string SIEGE_OPPONENT_SELECT_PREFAB = CASTLE_SIEGE_DIR + "3.5.2_OpponentOverviewv2";
    public const string SIEGE_ATTACK_TALENT_LIST_CELL_PREFAB = CASTLE_SIEGE_DIR + "AttackTalentInfoCell";
    public const string SIEGE_DROPS_WIDGET_PREFAB = CASTLE_SIEGE_DIR + "SiegeDropWidget";
    public const string SIEGE_FIND_OPPONENT_SCREEN_PREFAB = CASTLE_SIEGE_DIR + "3.5.2.1_FindOpponent";
    public const string SIEGE_MATCH_HISTORY_CELL_PREFAB = CASTLE_SIEGE_DIR + "SiegeHistoryCell";
    /// <summary>
    /// Extends the cell's asset name by Container, so the two paths share a beginning; a prefix
    /// match on the cell would catch this one as well.
    /// </summary>
    public const string SIEGE_MATCH_HISTORY_CELL_CONTAINER_PREFAB = CASTLE_SIEGE_DIR + "SiegeHistoryCellContainer";
    public const string SIEGE_MATCH_HISTORY_PATH_CONTROLLER_PREFAB = CASTLE_SIEGE_DIR + "SiegeHistoryPathWidget";
    public const string SIEGE_LEADERBOARD_CELL_PREFAB = CASTLE_SIEGE_DIR + "SiegeLeaderboardCell";
    public const string SIEGE_SUMMARY_SCREEN_PREFAB = CASTLE_SIEGE_DIR + "3.5.4.1_SiegeSummary";
    public const string SIEGE_ROOM_SUMMARY_SCREEN_PREFAB = CASTLE_SIEGE_DIR + "3.5.4.3_SiegeRoomSummary";
    public const string SIEGE_REWARDS_LIST_CELL_SMALL_PREFAB = CASTLE_SIEGE_DIR + "SiegeRewardsSmallCell";
    public const string SIEGE_REWARDS_POPUP_PREFAB = CASTLE_SIEGE_DIR + "3.6.2_SiegeRewardsPopup";
    public const string SIEGE_INTRO_SCREEN_PREFAB = CASTLE_SIEGE_DIR + "3.6_SiegeIntro";
    public const string SIEGE_SHIELD_CONFIRM_PREFAB = CASTLE_SIEGE_DIR + "3.11.3_ShieldActiveConfirm";
    /// <summary>
    /// A season's end has two templates, this one and 3.9.2 for no participation. The choice lies
    /// with the caller, as nothing here links them.
    /// </summary>
    public const string SIEGE_SEASON_END_SCREEN_PREFAB = CASTLE_SIEGE_DIR + "3.9_SiegeSeasonResults";
    public const string SIEGE_SEASON_END_NO_PARTICIPATION_SCREEN_PREFAB = CASTLE_SIEGE_DIR + "3.9.2_SiegeSeasonResultsNoParticipation";
    /// <summary>
    /// Numbered 9.2.1 and 9.2 unlike their neighbours, the report templates still resolve under the
    /// siege folder.
    /// </summary>
    public const string SIEGE_REPORT_SCREEN_PREFAB = CASTLE_SIEGE_DIR + "9.2.1_BattleReport";
    public const string SIEGE_REPORT_MATCH_LIST_SCREEN_PREFAB = CASTLE_SIEGE_DIR + "9.2_MOTDSiegeBattleLog";
    public const string SIEGE_ESPIONAGE_CONFIRM_POPUP_PREFAB = CASTLE_SIEGE_DIR + "3.10_EspionagePopup";
    public const string SIEGE_ESPIONAGE_RESULTS_POPUP_PREFAB = CASTLE_SIEGE_DIR + "3.10.1_EspionageResults";
}
