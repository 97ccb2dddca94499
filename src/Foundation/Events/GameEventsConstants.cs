/*
 * Lists the string ids of the game's events, grouped by the part of the game they concern.
 * EventListeners compares ids by exact string equality, so what counts is a constant's value and
 * not its identifier: several differ, and some constants share one value. Payload types aren't
 * declared here, so a sender and its listeners must agree on them separately. GetAllConstants
 * reads the identifiers by reflection, so a new public constant joins its list by itself, and
 * renaming one changes the list even if the value stays.
 */
using System.Reflection;

namespace Brask.Events;

/// <summary>
/// The names of the game's events. A name that ends in an underscore is a prefix:
/// the sender appends an identifier, such as the new level.
/// </summary>
public static class GameEventsConstants
{
    // Player and account
    public const string USER_STATS_UPDATED = "USER_STATS_UPDATED";
    /// <summary>
    /// The compiler copies a const into the code that uses it. After a value changes, each assembly
    /// that uses it must be rebuilt, or senders and listeners end up with different ids.
    /// </summary>
    public const string USER_NICKNAME_UPDATED = "USER_NICKNAME_UPDATED";
    public const string ACCOUNT_UPDATED = "ACCOUNT_UPDATED";
    /// <summary>
    /// Level 12, for example, gives ON_PLAYER_LEVEL_12. The full id exists only at run time, so a
    /// listener must build exactly the same text as the sender.
    /// </summary>
    public const string ON_PLAYER_LEVEL_ = "ON_PLAYER_LEVEL_";
    /// <summary>
    /// Begins with the text of ON_PLAYER_LEVEL_ but is a complete id of its own. Code that looks
    /// for the prefix with StartsWith would catch this one too and find UP where it expects a
    /// level.
    /// </summary>
    public const string ON_PLAYER_LEVEL_UP = "ON_PLAYER_LEVEL_UP";
    /// <summary>
    /// The value has no ON_ and reads LEVELUP_NOTIFICATION, as do those of the next two constants.
    /// To find these events in a log, search for the value, since the identifier doesn't occur
    /// there.
    /// </summary>
    public const string ON_LEVEL_UP_NOTIFIER_LOADING = "LEVELUP_NOTIFICATION_LOADING";
    public const string ON_LEVEL_UP_NOTIFIER_LOADED = "LEVELUP_NOTIFICATION_LOADED";
    public const string ON_LEVEL_UP_NOTIFIER_CLOSED = "LEVELUP_NOTIFICATION_CLOSED";
    public const string ON_PLAYER_MUTED = "ON_PLAYER_MUTED";
    public const string ON_DAY_RESTORED = "ON_DAY_RESTORED";
    /// <summary>
    /// The value reads MODIFIES where the identifier reads MODIFIERS. A literal typed from the
    /// identifier would be another id, so refer to the constant on both sides.
    /// </summary>
    public const string ON_GLOBAL_MODIFIERS_UPDATED = "ON_GLOBAL_MODIFIES_UPDATED";

    // Screens, modes and tutorial
    public const string BACK_BUTTON_PRESSED = "BACK_BUTTON_PRESSED";
    public const string NOTIFICATIONS_UPDATED = "NOTIFICATIONS_UPDATED";
    public const string ON_GAME_MODE_READY = "ON_GAME_MODE_READY";
    /// <summary>
    /// The value is ON_COMBAT_MODE_READY, without GAME_MANAGER. It is a different id from
    /// ON_GAME_MODE_READY above.
    /// </summary>
    public const string ON_COMBAT_GAME_MANAGER_READY = "ON_COMBAT_MODE_READY";
    public const string ON_RETURN_TO_HUB = "ON_RETURN_TO_HUB";
    public const string ON_REFRESH_UIFX = "ON_REFRESH_UIFX";
    public const string WINDOW_SCROLL_VIEW_INITIALIZED = "WINDOW_SCROLL_VIEW_INITIALIZED";
    public const string EQUIPPED_TALISMAN_INITIALIZED = "EQUIPPED_TALISMAN_INITIALIZED";
    public const string WINDOW_CASTLE_TALENTS_INITIALIZED = "WINDOW_CASTLE_TALENTS_INITIALIZED";
    public const string ON_SHOW_MONTHLY_CALENDAR = "ON_SHOW_MONTHLY_CALENDAR";
    public const string ON_GO_TO_FEATURE_CLICKED = "ON_GO_TO_FEATURE_CLICKED";
    public const string ANDROID_VIDEO_CAPTURE_OVERLAY_STATE_CHANGED = "ANDROID_VIDEO_CAPTURE_OVERLAY_STATE_CHANGED";
    public const string CLICKABLE_CHEST_READY = "CLICKABLE_CHEST_READY";
    public const string FTE_EVENT = "FTE_EVENT";
    public const string FTE_UNLOCK_CASTLE_EVENT = "FTE_UNLOCK_CASTLE_EVENT";
    /// <summary>
    /// The value leaves out CAMPAIGN, so a text search for the identifier finds the uses of the
    /// constant but not the string itself.
    /// </summary>
    public const string ON_SHOW_CAMPAIGN_BRANCH_FTE = "ON_SHOW_BRANCH_FTE";
    public const string CAMPAIGN_MAP_LOADED = "CAMPAIGN_MAP_LOADED";

    // Connection, chat and guild
    public const string ON_SOCKET_CONNECTED = "ON_SOCKET_CONNECTED";
    public const string ON_SOCKET_DISCONNECTED = "ON_SOCKET_DISCONNECTED";
    /// <summary>
    /// The socket, the chat and the guild feed each have their own connected id. Code that depends
    /// on more than one of them has to listen for each.
    /// </summary>
    public const string ON_CHAT_CONNECTED = "ON_CHAT_CONNECTED";
    public const string ON_MESSAGING_UPDATE = "ON_MESSAGING_UPDATE";
    public const string ON_CHAT_CLICKED = "ON_CHAT_CLICKED";
    public const string ON_SPECTATOR_CHEER = "ON_SPECTATOR_CHEER";
    public const string ON_GUILD_FEED_CONNECTED = "ON_GUILD_FEED_CONNECTED";
    public const string ON_GUILD_FEED_UPDATED = "ON_GUILD_FEED_UPDATED";
    public const string ON_GUILD_PLAYER_GUILD_CHANGE = "ON_GUILD_PLAYER_GUILD_CHANGE";
    public const string ON_GUILD_XP_UPDATE = "ON_GUILD_XP_UPDATE";
    public const string ON_GUILD_LEVEL_UP = "ON_GUILD_LEVEL_UP";
    public const string ON_GUILD_MEMBERS_UPDATE = "ON_GUILD_MEMBERS_UPDATE";
    public const string ON_GUILD_LOCAL_USER_KICKED = "ON_GUILD_LOCAL_USER_KICKED";
    public const string ON_GUILD_JOIN_ANSWERED = "ON_GUILD_JOIN_ANSWERED";
    /// <summary>
    /// The spelling RECIEVED belongs to the value here and in the next two constants. Text with
    /// another spelling matches none of them, so a change has to reach senders and listeners
    /// together.
    /// </summary>
    public const string ON_GUILD_HELP_POD_RECIEVED = "ON_GUILD_HELP_POD_RECIEVED";
    public const string ON_GUILD_HELP_COLISEUM_RECIEVED = "ON_GUILD_HELP_COLISEUM_RECIEVED";
    public const string ON_GUILD_HELP_ATTACK_TALENT_RECIEVED = "ON_GUILD_HELP_ATTACK_TALENT_RECIEVED";
    /// <summary>
    /// The value contains COLISEUM, which the identifier omits, so the list from GetAllConstants
    /// doesn't show that part.
    /// </summary>
    public const string ON_GUILD_HELP_TIME_UPDATED = "ON_GUILD_HELP_COLISEUM_TIME_UPDATED";
    public const string ON_GUILD_MEMBER_MATCH_STATUS = "ON_GUILD_MEMBER_MATCH_STATUS";

    // Store, inventory and gacha
    public const string PRISM_SHOP_PREFIX = "PRISM_SHOP_";
    public const string PRODUCT_PURCHASE_SUCCESSFUL = "PRODUCT_PURCHASE_SUCCESSFUL";
    /// <summary>
    /// Failure has an id of its own instead of a flag in the payload. Code that waits for a
    /// purchase to end, whatever the outcome, must listen for this and for
    /// PRODUCT_PURCHASE_SUCCESSFUL.
    /// </summary>
    public const string PRODUCT_PURCHASE_FAILED = "PRODUCT_PURCHASE_FAILED";
    public const string ROTATING_STORE_UPDATED = "ROTATING_STORE_UPDATED";
    /// <summary>
    /// Shares its value with ON_STAMP_EVENT_UPDATED in the quest group, so the two can't be told
    /// apart once broadcast.
    /// </summary>
    public const string ON_STAMP_EVENTS_UPDATED = "ON_STAMP_EVENTS_UPDATED";
    /// <summary>
    /// The value is ON_STORE_UPDATED, without PRODUCTS. ROTATING_STORE_UPDATED is a separate id.
    /// </summary>
    public const string ON_STORE_PRODUCTS_UPDATED = "ON_STORE_UPDATED";
    public const string ON_WATCH_VIDEO_PRODUCT_RECEIVED = "ON_WATCH_VIDEO_PRODUCT_RECEIVED";
    /// <summary>
    /// Not an alias of PRODUCT_PURCHASE_SUCCESSFUL. EventListeners keeps a method registered under
    /// both ids as two subscriptions, so it runs twice if both events are sent for one purchase.
    /// </summary>
    public const string ON_PRODUCT_PURCHASED = "ON_PRODUCT_PURCHASED";
    public const string UPDATE_INVENTORY_EVENT = "UPDATE_INVENTORY_EVENT";
    /// <summary>
    /// A different id from UPDATE_INVENTORY_EVENT. Both are plain strings, so the compiler can't
    /// notice when one is used in place of the other.
    /// </summary>
    public const string ON_INVENTORY_UPDATED = "ON_INVENTORY_UPDATED";
    public const string ON_GACHA_OPEN_START = "ON_GACHA_OPEN_START";
    public const string ON_GACHA_SPAWN_CHARACTER = "ON_GACHA_SPAWN_CHARACTER";
    public const string ON_GACHA_SKIP_SUMMARY_EVENT = "ON_GACHA_SKIP_SUMMARY_EVENT";
    public const string ON_GACHA_PLAY_NEXT_EVO = "ON_GACHA_PLAY_NEXT_EVO";
    public const string ON_GACHA_LIST_UPDATED = "ON_GACHA_LIST_UPDATED";

    // Quests, events, achievements, dungeons and arena
    public const string QUEST_RECEIVED = "QUEST_RECEIVED";
    public const string QUEST_UPDATED = "QUEST_UPDATED";
    public const string ON_QUEST_GIFT_CLAIMED = "ON_QUEST_GIFT_CLAIMED";
    /// <summary>
    /// Has the same value as ON_STAMP_EVENTS_UPDATED, so both identifiers mean one event. If one
    /// EventListeners registers the same method under both, the second call finds the id and
    /// listener already known and does nothing. StopListening with either identifier drops the
    /// listeners added under both.
    /// </summary>
    public const string ON_STAMP_EVENT_UPDATED = "ON_STAMP_EVENTS_UPDATED";
    public const string ON_ACHIEVEMENTS_UPDATED = "ON_ACHIEVEMENTS_UPDATED";
    /// <summary>
    /// Only one letter separates this from ON_ACHIEVEMENTS_UPDATED, but here the values differ as
    /// well, so these are two events, unlike the stamp pair above.
    /// </summary>
    public const string ON_ACHIEVEMENT_UPDATED = "ON_ACHIEVEMENT_UPDATED";
    /// <summary>
    /// The value has the plural ACHIEVEMENTS, and so has that of ON_ACHIEVEMENT_CLAIMED, while
    /// ON_ACHIEVEMENT_UPDATED keeps the singular. Check the value before comparing it with logged
    /// text.
    /// </summary>
    public const string ON_ACHIEVEMENT_COMPLETED = "ON_ACHIEVEMENTS_COMPLETED";
    public const string ON_ACHIEVEMENT_CLAIMED = "ON_ACHIEVEMENTS_CLAIMED";
    public const string ON_ACHIEVEMENT_SCREEN_READY = "ON_ACHIEVEMENT_SCREEN_READY";
    /// <summary>
    /// The value is ON_NEWS_PAGE_READ, with a PAGE that the identifier lacks.
    /// </summary>
    public const string ON_NEWS_READ = "ON_NEWS_PAGE_READ";
    public const string ON_SHOULD_UPDATE_TIMED_DUNGEONS = "ON_SHOULD_UPDATE_TIMED_DUNGEONS";
    public const string ON_TIMED_DUNGEON_UPDATED = "ON_TIMED_DUNGEON_UPDATED";
    public const string ON_NEW_TIMED_DUNGEON = "ON_NEW_TIMED_DUNGEON";
    public const string ON_SHOULD_UPDATE_POD = "ON_SHOULD_UPDATE_POD";
    public const string ON_POD_UPDATED = "ON_POD_UPDATED";
    public const string ON_COLISEUM_START = "ON_COLISEUM_START";
    public const string ON_COLISEUM_JOINED = "ON_COLISEUM_JOINED";
    public const string ON_COLISEUM_CHARACTER_COOLDOWN_UPDATED = "ON_COLISEUM_CHARACTER_COOLDOWN_UPDATED";

    // Heroes and parties
    public const string ON_PARTY_UPDATED = "ON_PARTY_UPDATED";
    public const string ON_SIEGE_TALENTS_UPDATED = "ON_SIEGE_TALENTS_UPDATED";
    public const string ON_TALISMAN_UPGRADE_ANIM_COMPLETE = "ON_TALISMAN_UPGRADE_ANIM_COMPLETE";
    public const string ON_FX_CHARACTER_AWAKEN = "ON_FX_CHARACTER_AWAKEN";
    public const string ON_FX_CHARACTER_EVOLVE = "ON_FX_CHARACTER_EVOLVE";
    public const string ON_FX_CHARACTER_ENHANCE = "ON_FX_CHARACTER_ENHANCE";
    public const string ENHANCE_TAB_SKILL_LEVEL_UP = "ENHANCE_TAB_SKILL_LEVEL_UP";
    public const string ENHANCE_TAB_SCROLL_VIEW_COMPLETE = "ENHANCE_TAB_SCROLL_VIEW_COMPLETE";
    public const string BASE_SUMMARY_ANIM_FINISHED = "BASE_SUMMARY_ANIM_FINISHED";
    public const string EVOLVE_TAB_SKILL_LEVEL_UP = "EVOLVE_TAB_SKILL_LEVEL_UP";
    public const string ON_MERCENARY_EQUIPPED_ADVANCED_VIEW = "ON_MERCENARY_EQUIPPED_ADVANCED_VIEW";

    // Castle and siege
    public const string ON_CASTLE_DEFENSE_TAGS_ADDED = "ON_CASTLE_DEFENSE_TAGS_ADDED";
    public const string ON_SIEGE_ATTACK_TALENT_USED = "ON_SIEGE_ATTACK_TALENT_USED";
    public const string ON_CASTLE_UPDATED = "ON_CASTLE_UPDATED";
    /// <summary>
    /// Refers to the other constant, so it follows when that value changes. A listener for
    /// level-ups therefore runs on each castle update and must compare levels itself if it cares
    /// only about a rise. GetAllConstants still lists both identifiers.
    /// </summary>
    public const string ON_CASTLE_LEVEL_UP = ON_CASTLE_UPDATED;
    /// <summary>
    /// Unlike ON_CASTLE_LEVEL_UP, this has a value of its own and isn't covered by listening for
    /// ON_CASTLE_UPDATED.
    /// </summary>
    public const string ON_LOCAL_CASTLE_UPDATED = "ON_LOCAL_CASTLE_UPDATED";
    public const string ON_ATTACK_TALENTS_UPDATED = "ON_ATTACK_TALENTS_UPDATED";
    public const string ON_TALENT_UPGRADED = "ON_TALENT_UPGRADED";
    public const string ON_TALENT_UNLOCKED = "ON_TALENT_UNLOCKED";
    public const string ROOM_UNLOCK_NOTIFICATION_LOADED = "ROOM_UNLOCK_NOTIFICATION_LOADED";
    public const string ON_CASTLE_SLOT_UNLOCKED = "ON_CASTLE_SLOT_UNLOCKED";
    public const string ON_SORT_TALENT_LIST = "ON_SORT_TALENT_LIST";
    public const string ON_SIEGE_UPDATED = "ON_SIEGE_UPDATED";
    public const string CASTLE_SIEGE_PATH_COMPLETED = "CASTLE_SIEGE_PATH_COMPLETED";
    public const string ON_ATTACK_TALENT_RECHARGED = "ON_ATTACK_TALENT_RECHARGED";

    // Battle
    public const string ON_EVENT_MATCH_RESULTS = "ON_EVENT_MATCH_RESULTS";
    public const string ON_COMBAT_DUNGEON_COMPLETE = "ON_COMBAT_DUNGEON_COMPLETE";
    public const string ON_COMBAT_HIT = "ON_COMBAT_HIT";
    public const string ON_COMBAT_HEAL = "ON_COMBAT_HEAL";
    public const string ON_COMBAT_AGENT_DIE = "ON_COMBAT_AGENT_DIE";
    /// <summary>
    /// A separate id from ON_COMBAT_AGENT_DIE, and both are complete as they stand, whereas
    /// ON_COMBAT_ACTOR_DIED_ further down needs a suffix.
    /// </summary>
    public const string ON_COMBAT_AGENT_DEATH_COMPLETE = "ON_COMBAT_AGENT_DEATH_COMPLETE";
    public const string ON_COMBAT_DASH_START = "ON_COMBAT_DASH_START";
    public const string ON_COMBAT_DASH_END = "ON_COMBAT_DASH_END";
    public const string ON_COMBAT_RESULTS_SKIPPED = "ON_COMBAT_RESULTS_SKIPPED";
    public const string ON_COMBAT_TELEPORT_ENTER = "ON_COMBAT_TELEPORT_ENTER";
    public const string ON_COMBAT_TELEPORT_EXIT = "ON_COMBAT_TELEPORT_EXIT";
    public const string ON_COMBAT_INTERACTABLE_TRIGGER = "ON_COMBAT_INTERACTABLE_TRIGGER";
    public const string ON_COMBAT_REVIVE = "ON_COMBAT_REVIVE";
    /// <summary>
    /// Not ON_COMBAT_REVIVE with a suffix: that value has no closing underscore, so each of the two
    /// is a complete id.
    /// </summary>
    public const string ON_COMBAT_REVIVE_LEADER = "ON_COMBAT_REVIVE_LEADER";
    public const string ON_COMBAT_TIME_SLOW = "ON_COMBAT_TIME_SLOW";
    public const string ON_COMBAT_TIME_NORMAL = "ON_COMBAT_TIME_NORMAL";
    public const string ON_COMBAT_INTRO_START = "ON_COMBAT_INTRO_START";
    public const string ON_COMBAT_INTRO_FINISH = "ON_COMBAT_INTRO_FINISH";
    public const string ON_COMBAT_SIM_PAUSE = "ON_COMBAT_SIM_PAUSE";
    public const string ON_COMBAT_SIM_RESUME = "ON_COMBAT_SIM_RESUME";
    public const string ON_COMBAT_SIM_SOFTPAUSE = "ON_COMBAT_SIM_SOFTPAUSE";
    /// <summary>
    /// Begins with the whole text of ON_COMBAT_SIM_SOFTPAUSE. Compare complete strings, since a
    /// StartsWith test for the shorter id would accept this one as well.
    /// </summary>
    public const string ON_COMBAT_SIM_SOFTPAUSEPARTY = "ON_COMBAT_SIM_SOFTPAUSEPARTY";
    public const string ON_COMBAT_SIM_SOFTRESUME = "ON_COMBAT_SIM_SOFTRESUME";
    /// <summary>
    /// With the suffix 3 the id is ON_COMBAT_WAVE_CLEARED_3. StopListening compares whole ids, so
    /// the bare prefix would leave that listener registered; pass the same suffixed id as to
    /// Listen.
    /// </summary>
    public const string ON_COMBAT_WAVE_CLEARED_ = "ON_COMBAT_WAVE_CLEARED_";
    public const string ON_COMBAT_GATE_TRIGGERED_ = "ON_COMBAT_GATE_TRIGGERED_";
    public const string ON_COMBAT_NEW_LEADER = "ON_COMBAT_NEW_LEADER";
    public const string ON_COMBAT_ALLY_SKILL_USED = "ON_COMBAT_ALLY_SKILL_USED";
    /// <summary>
    /// Enemy skills take a suffix, while ON_COMBAT_ALLY_SKILL_USED is sent under its plain name.
    /// Code copied from one side to the other has to add or drop the suffix.
    /// </summary>
    public const string ON_COMBAT_ENEMY_SKILL_USED_ = "ON_COMBAT_ENEMY_SKILL_USED_";
    public const string ON_COMBAT_ENEMY_SKILL_FINISHED_ = "ON_COMBAT_ENEMY_SKILL_FINISHED_";
    public const string ON_COMBAT_NIS_STARTED = "ON_COMBAT_NIS_STARTED";
    public const string ON_COMBAT_NIS_ENDED = "ON_COMBAT_NIS_ENDED";
    public const string ON_COMBAT_ACTOR_SPAWNED_ = "ON_COMBAT_ACTOR_SPAWNED_";
    /// <summary>
    /// The value ends in an underscore although the identifier doesn't, so by the rule for prefixes
    /// the sender appends an identifier here too. The list from GetAllConstants doesn't reveal
    /// this.
    /// </summary>
    public const string ON_COMBAT_ACTOR_SPAWN_COMPLETE = "ON_COMBAT_ACTOR_SPAWN_COMPLETE_";
    public const string ON_COMBAT_ACTOR_DIED_ = "ON_COMBAT_ACTOR_DIED_";
    public const string ON_COMBAT_TARGET_SINGLE_TAP = "ON_COMBAT_TARGET_SINGLE_TAP";
    public const string ON_COMBAT_TARGET_DOUBLE_TAP = "ON_COMBAT_TARGET_DOUBLE_TAP";
    public const string ON_OBJECTIVE_COMPLETE = "ON_OBJECTIVE_COMPLETE";
    public const string ON_COMBAT_REWARDS_GIVEN = "ON_COMBAT_REWARDS_GIVEN";
    public const string ON_COMBAT_REFILL_MANA = "ON_COMBAT_REFILL_MANA";
    public const string ON_GLOAMRENDER_MOVE_TO_WAYPOINT = "ON_GLOAMRENDER_MOVE_TO_WAYPOINT";
    public const string ON_PALADIN_MOVE_TO_WAYPOINT = "ON_PALADIN_MOVE_TO_WAYPOINT";
    public const string ON_COMBAT_MOVEMENT_INPUT = "ON_COMBAT_MOVEMENT_INPUT";
    public const string ON_SKILL_TELEGRAPH_STARTED = "ON_SKILL_TELEGRAPH_STARTED";

    // Battle controls
    public const string ON_SKILL_DRAG_START = "ON_SKILL_DRAG_START";
    public const string ON_SKILL_DRAG_END = "ON_SKILL_DRAG_END";
    public const string ON_SKILL_TRIGGER_SUCCESS = "ON_SKILL_TRIGGER_SUCCESS";
    public const string ON_SKILL_LEADER_TAP = "ON_SKILL_LEADER_TAP";
    public const string ON_DISABLE_SKILL_TAP = "ON_DISABLE_SKILL_TAP";
    /// <summary>
    /// Enabling and disabling are two ids, not one with a flag. A listener that tracks the state
    /// needs both, and the same goes for the show and hide pairs below.
    /// </summary>
    public const string ON_ENABLE_SKILL_TAP = "ON_ENABLE_SKILL_TAP";
    public const string ON_DISABLE_SWITCH_ALLY_SKILLS = "ON_DISABLE_SWITCH_ALLY_SKILLS";
    public const string ON_ENABLE_SWITCH_ALLY_SKILLS = "ON_ENABLE_SWITCH_ALLY_SKILLS";
    public const string ON_DISABLE_SIEGE_TALENTS = "ON_DISABLE_SIEGE_TALENTS";
    public const string ON_ENABLE_SIEGE_TALENTS = "ON_ENABLE_SIEGE_TALENTS";
    public const string ON_SHOW_SUPPORT_PORTRAIT = "ON_SHOW_SUPPORT_PORTRAIT";
    public const string ON_HIDE_SUPPORT_PORTRAIT = "ON_HIDE_SUPPORT_PORTRAIT";
    public const string ON_SHOW_MANA_BAR = "ON_SHOW_MANA_BAR";
    public const string ON_HIDE_MANA_BAR = "ON_HIDE_MANA_BAR";
    public const string ON_SHOW_COMBAT_HUD = "ON_SHOW_COMBAT_HUD";
    public const string ON_HIDE_COMBAT_HUD = "ON_HIDE_COMBAT_HUD";
    public const string ON_SHOW_LEADER_BUTTONS = "ON_SHOW_LEADER_BUTTONS";
    public const string ON_HIDE_LEADER_BUTTONS = "ON_HIDE_LEADER_BUTTONS";
    /// <summary>
    /// The leader buttons have two pairs of ids, one for showing and hiding and one for enabling
    /// and disabling. Handling one pair doesn't cover the other.
    /// </summary>
    public const string ON_ENABLE_LEADER_BUTTONS = "ON_ENABLE_LEADER_BUTTONS";
    public const string ON_DISABLE_LEADER_BUTTONS = "ON_DISABLE_LEADER_BUTTONS";
    public const string ON_SHOW_PLAYER_SKILL_BUTTONS = "ON_SHOW_PLAYER_SKILL_BUTTONS";
    public const string ON_HIDE_PLAYER_SKILL_BUTTONS = "ON_HIDE_PLAYER_SKILL_BUTTONS";
    /// <summary>
    /// Ally skill buttons have their own pair, apart from the player's, so code that means both
    /// groups has to send or handle two ids.
    /// </summary>
    public const string ON_SHOW_ALLY_SKILL_BUTTONS = "ON_SHOW_ALLY_SKILL_BUTTONS";
    public const string ON_HIDE_ALLY_SKILL_BUTTONS = "ON_HIDE_ALLY_SKILL_BUTTONS";
    public const string ON_SHOW_BASIC_ATTACK_BUTTON = "ON_SHOW_BASIC_ATTACK_BUTTON";
    public const string ON_HIDE_BASIC_ATTACK_BUTTON = "ON_HIDE_BASIC_ATTACK_BUTTON";
    public const string ON_SHOW_CONTROL_TYPE_BUTTON = "ON_SHOW_CONTROL_TYPE_BUTTON";
    public const string ON_HIDE_CONTROL_TYPE_BUTTON = "ON_HIDE_CONTROL_TYPE_BUTTON";
    public const string ON_SHOW_SETTINGS_BUTTON = "ON_SHOW_SETTINGS_BUTTON";
    public const string ON_HIDE_SETTINGS_BUTTON = "ON_HIDE_SETTINGS_BUTTON";
    public const string ON_SHOW_CHAT_BUTTON = "ON_SHOW_CHAT_BUTTON";
    public const string ON_HIDE_CHAT_BUTTON = "ON_HIDE_CHAT_BUTTON";
    public const string ON_SHOW_DODGE_BUTTON = "ON_SHOW_DODGE_BUTTON";
    public const string ON_HIDE_DODGE_BUTTON = "ON_HIDE_DODGE_BUTTON";
    /// <summary>
    /// Keep further constants public: GetAllConstants asks only for public static fields, among
    /// which reflection counts constants. Reflection promises no order, so don't rely on a position
    /// in that list.
    /// </summary>
    public const string ON_SHOW_VIRTUAL_JOYSTICK = "ON_SHOW_VIRTUAL_JOYSTICK";

    /// <returns>The constants' own identifiers, not their values.</returns>
    public static List<string> GetAllConstants() =>
        [.. typeof(GameEventsConstants).GetFields(BindingFlags.Public | BindingFlags.Static).Select(field => field.Name)];
}
