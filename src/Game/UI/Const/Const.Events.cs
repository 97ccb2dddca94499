/*
 * Gives the paths of the templates for quests, the coliseum, achievements and daily rewards, each
 * group joined to its own folder constant at compile time. Asset names carry numbers and version
 * suffixes that are part of the lookup text, and suffixes are written as v2, v3 or V2, so copy
 * them exactly. Constants and assets do not always use the same words: a quest list may lead to an
 * asset called events, and login rewards to one called daily rewards.
 */
namespace Brask.Sarvik;

// Templates of quests, the coliseum, achievements and daily rewards.
public static partial class Const
{
    /// <summary>
    /// Quests and events both start with 14.0, so this path and the next differ only after the
    /// number: 14.0_Quests against 14.0_Eventsv2.
    /// </summary>
    public const string QUEST_COLLECTION_PREFAB = QUESTS_DIR + "14.0_Quests";
    public const string QUEST_LIST_WINDOW_PREFAB = QUESTS_DIR + "14.0_Eventsv2";
    public const string QUEST_INFO_PREFAB = QUESTS_DIR + "14.1_QuestsInfov3";
    public const string QUEST_REWARDS_PREFAB = QUESTS_DIR + "14.2_QuestsRewards";
    public const string QUEST_LEADERBOARDS_PREFAB = QUESTS_DIR + "14.3_QuestLeaderboards";
    public const string QUEST_OBJECTIVE_CELL_PREFAB = QUESTS_DIR + "ObjectiveCellv2";
    public const string QUEST_QUEST_CELL_BAR_PREFAB = QUESTS_DIR + "QuestBar";
    /// <summary>
    /// Shares EventWidget with the next constant, so a change to that asset shows in both the list
    /// cell and the cell widget. Give one its own asset by changing its literal alone.
    /// </summary>
    public const string QUEST_LIST_CELL_PREFAB = QUESTS_DIR + "EventWidget";
    public const string QUEST_CELL_WIDGET_PREFAB = QUESTS_DIR + "EventWidget";
    public const string QUEST_LEADERBOARD_LIST_PREFAB = QUESTS_DIR + "QuestLeaderboardList";
    public const string QUEST_LEADERBOARD_CELL_PREFAB = QUESTS_DIR + "QuestLeaderboardCell";
    /// <summary>
    /// QuestList, QuestListWidget and the window 14.0_Eventsv2 are three separate assets behind
    /// similar constants; the suffix of the constant decides which one is meant.
    /// </summary>
    public const string QUEST_LIST_PREFAB = QUESTS_DIR + "QuestList";
    public const string QUEST_LIST_WIDGET_PREFAB = QUESTS_DIR + "QuestListWidget";
    public const string QUEST_REWARD_CELL_PREFAB = QUESTS_DIR + "QuestRewardCell";
    public const string SMALL_QUEST_REWARD_CELL_PREFAB = QUESTS_DIR + "SmallQuestRewardCell";
    public const string QUEST_REWARD_LIST_PREFAB = QUESTS_DIR + "QuestRewardList";
    public const string QUEST_NO_CLAN_WIDGET_PREFAB = QUESTS_DIR + "QuestsNoClan";
    public const string QUEST_NO_QUEST_WIDGET_PREFAB = QUESTS_DIR + "QuestNoneCell";

    /// <summary>
    /// Numbers reflect no order of declaration: 7.5 comes before 7.2.4 and 7.3, so do not derive a
    /// sequence of screens from the position here.
    /// </summary>
    public const string COLISEUM_SELECT_SCREEN_PREFAB = COLISEUM_DIR + "7.1_ColiseumSelect";
    public const string COLISEUM_INFO_SCREEN_PREFAB = COLISEUM_DIR + "7.2_ColiseumMainv3";
    public const string COLISEUM_OPPONENT_LIST_SCREEN_PREFAB = COLISEUM_DIR + "7.2.3_ColiseumOpponents";
    public const string COLISEUM_LEADERBOARD_SCREEN_PREFAB = COLISEUM_DIR + "7.5_ColiseumLeaderboard";
    public const string COLISEUM_LIST_PREFAB = COLISEUM_DIR + "ColiseumList";
    public const string COLISEUM_CELL_PREFAB = COLISEUM_DIR + "ColiseumWidgetv2";
    public const string COLISEUM_OPPONENT_CELL_PREFAB = COLISEUM_DIR + "SelectOpponentCell";
    /// <summary>
    /// The info restriction pair uses the word requirement in its assets,
    /// MercenariesRequirementsWidget and BtnRequirement, so search for that word when tracing them.
    /// </summary>
    public const string COLISEUM_INFO_RESTRICTION_WIDGET_PREFAB = COLISEUM_DIR + "MercenariesRequirementsWidget";
    public const string COLISEUM_INFO_RESTRICTION_CELL_PREFAB = COLISEUM_DIR + "BtnRequirement";
    public const string COLISEUM_LEADERBOARD_CELL_PREFAB = COLISEUM_DIR + "ColiseumLeaderboardCell";
    public const string COLISEUM_VERSUS_SCREEN_PREFAB = COLISEUM_DIR + "7.2.4_VSIntro";
    public const string COLISEUM_RESULTS_PREFAB = COLISEUM_DIR + "7.3_ColiseumSummary";

    public const string ACHIEVEMENT_SIMPLE_LIST_SCREEN_PREFAB = ACHIEVEMENT_DIR + "18.0_AchievementsV2";
    public const string ACHIEVEMENT_FULL_CELL_PREFAB = ACHIEVEMENT_DIR + "AchievementCellV2";
    public const string ACHIEVEMENT_LIST_WIDGET_PREFAB = ACHIEVEMENT_DIR + "AchievementList";

    /// <summary>
    /// Monthly calendar, daily bonus and daily challenge templates share LOGIN_REWARDS_DIR, so
    /// moving that folder moves all three sets.
    /// </summary>
    public const string LOGIN_REWARDS_MONTHLY_CALENDAR_SCREEN_PREFAB = LOGIN_REWARDS_DIR + "19.1_DailyRewardsv2";
    public const string LOGIN_REWARDS_MONTHLY_CALENDAR_CELL_PREFAB = LOGIN_REWARDS_DIR + "DailyRewardsCell";
    // Names no asset: there is no such cell yet.
    public const string GENERIC_LOGIN_REWARD_CELL_PREFAB = LOGIN_REWARDS_DIR + "not implemented";
    public const string DAILY_BONUS_REWARDS_POPUP_PREFAB = LOGIN_REWARDS_DIR + "19.1.2_RewardsList";
    public const string DAILY_BONUS_REWARDS_WIDGET_PREFAB = LOGIN_REWARDS_DIR + "RewardListCell";
    public const string DAILY_CHALLENGE_WINDOW_PREFAB = LOGIN_REWARDS_DIR + "19.5_LTDLoginRewards";
    public const string DAILY_CHALLENGE_STREAK_PREFAB = LOGIN_REWARDS_DIR + "DailyChallengeRewardList";
    public const string DAILY_CHALLENGE_CELL_PREFAB = LOGIN_REWARDS_DIR + "DailyLoginCellSmall";
    public const string DAILY_CHALLENGE_RESTORE_WINDOW_PREFAB = LOGIN_REWARDS_DIR + "19.5.3_DailyLoginRestore";
    /// <summary>
    /// Lacks the _PREFAB ending of its neighbours, so a search by that suffix passes it over.
    /// </summary>
    public const string DAILY_LOGIN_MONTH_LIST = LOGIN_REWARDS_DIR + "MonthScrollView";
}
