/*
 * Pairs the words for schedules, room events and missions with numbers. In each of the three
 * groups the constants count up from 0 and the name list keeps the same order, so a code is also
 * the index of its name. Inserting one in the middle would shift the later codes, so a new one
 * belongs at the end of both. The smaller lists mark codes that are treated differently from the
 * rest of their group.
 */
namespace Brask.Simulation.Dungeon;

// The names used in dungeon data, and their codes.
public sealed partial class SimDungeon
{
    public const int SCHEDULE_DEFAULT = 0;
    public const int SCHEDULE_WAVE_CLEARED = 1;
    public const int SCHEDULE_INTERACT = 2;
    public const int SCHEDULE_WAVE_SPAWNED = 3;
    public const int SCHEDULE_GATE = 4;
    /// <summary>
    /// Both room transitions raise this with value 0 as their last act, when InTransition is
    /// already false.
    /// </summary>
    public const int SCHEDULE_PLAYER_READY = 5;
    public const int SCHEDULE_WAVE_REPEAT = 6;
    public const int SCHEDULE_MISSION_START = 7;
    public const int SCHEDULE_MISSION_COMPLETE = 8;
    public const int SCHEDULE_SEQUENCE_COMPLETE = 9;
    /// <summary>
    /// As the output of a schedule rule this ends the chain: LeadsBackTo follows such a rule no
    /// further.
    /// </summary>
    public const int SCHEDULE_NULL = 10;
    public const int SCHEDULE_CUSTOM = 11;
    public const int SCHEDULE_ESCORT_WAYPOINT = 12;
    public const int SCHEDULE_ROOM_START = 13;
    public const int SCHEDULE_OBJECTIVE_COMPLETE = 14;
    public const int SCHEDULE_OBJ_INDEX = 15;
    /// <summary>
    /// Raised when a timed room behaviour runs out, with the behaviour's index as value, so that
    /// something else can wait for that one to end.
    /// </summary>
    public const int SCHEDULE_END_ROOM_EVENT = 16;

    /// <summary>
    /// There are 17 names for codes 0 to 16; SCHEDULE_NAMES[12] is "escort_at_waypoint".
    /// </summary>
    public static readonly string[] SCHEDULE_NAMES =
    [
        "default", "wave_cleared", "interact", "wave_spawned", "gate_trigger", "player_ready", "wave_repeat",
        "mission_start", "mission_complete", "sequence_complete", "null", "custom", "escort_at_waypoint",
        "room_start", "objective_complete", "obj_index", "end_room_event",
    ];

    /// <summary>Schedules that take no value.</summary>
    public static readonly int[] SCHEDULE_EMPTY =
        [SCHEDULE_DEFAULT, SCHEDULE_PLAYER_READY, SCHEDULE_NULL, SCHEDULE_ROOM_START];

    /// <summary>
    /// RunEvent does nothing for this code, so a behaviour can have a start event or an end event
    /// alone.
    /// </summary>
    public const int EVENT_NULL = 0;
    public const int EVENT_START_PAUSE = 1;
    /// <summary>
    /// RunEvent handles the two pause codes itself and passes on the codes above this one by name.
    /// </summary>
    public const int EVENT_END_PAUSE = 2;
    public const int EVENT_SHOW_SUPPORT_PORTRAIT = 3;
    public const int EVENT_HIDE_SUPPORT_PORTRAIT = 4;
    public const int EVENT_SHOW_MANA_BAR = 5;
    public const int EVENT_HIDE_MANA_BAR = 6;
    public const int EVENT_SHOW_COMBAT_HUD = 7;
    public const int EVENT_HIDE_COMBAT_HUD = 8;
    public const int EVENT_SHOW_LEADER_BUTTONS = 9;
    public const int EVENT_HIDE_LEADER_BUTTONS = 10;
    public const int EVENT_ENABLE_LEADER_BUTTONS = 11;
    public const int EVENT_DISABLE_LEADER_BUTTONS = 12;
    public const int EVENT_SHOW_PLAYER_SKILL_BUTTONS = 13;
    public const int EVENT_HIDE_PLAYER_SKILL_BUTTONS = 14;
    public const int EVENT_SHOW_ALLY_SKILL_BUTTONS = 15;
    public const int EVENT_HIDE_ALLY_SKILL_BUTTONS = 16;
    public const int EVENT_SHOW_BASIC_ATTACK_BUTTON = 17;
    public const int EVENT_HIDE_BASIC_ATTACK_BUTTON = 18;
    public const int EVENT_SHOW_CONTROL_TYPE_BUTTON = 19;
    public const int EVENT_HIDE_CONTROL_TYPE_BUTTON = 20;
    public const int EVENT_SHOW_SETTINGS_BUTTON = 21;
    public const int EVENT_HIDE_SETTINGS_BUTTON = 22;
    public const int EVENT_SHOW_CHAT_BUTTON = 23;
    public const int EVENT_HIDE_CHAT_BUTTON = 24;
    public const int EVENT_SHOW_DODGE_BUTTON = 25;
    /// <summary>
    /// The upper end of the range that RunEvent passes on. A code added after it has no effect
    /// there until that bound is moved too.
    /// </summary>
    public const int EVENT_HIDE_DODGE_BUTTON = 26;

    /// <summary>
    /// RunEvent posts these texts as the argument of ROOM_EVENT: code 5 arrives as
    /// "ON_SHOW_MANA_BAR". Changing a text changes what listeners receive.
    /// </summary>
    public static readonly string[] EVENT_NAMES =
    [
        "null", "start_pause", "end_pause", "ON_SHOW_SUPPORT_PORTRAIT", "ON_HIDE_SUPPORT_PORTRAIT",
        "ON_SHOW_MANA_BAR", "ON_HIDE_MANA_BAR", "ON_SHOW_COMBAT_HUD", "ON_HIDE_COMBAT_HUD", "ON_SHOW_LEADER_BUTTONS",
        "ON_HIDE_LEADER_BUTTONS", "ON_ENABLE_LEADER_BUTTONS", "ON_DISABLE_LEADER_BUTTONS",
        "ON_SHOW_PLAYER_SKILL_BUTTONS", "ON_HIDE_PLAYER_SKILL_BUTTONS", "ON_SHOW_ALLY_SKILL_BUTTONS",
        "ON_HIDE_ALLY_SKILL_BUTTONS", "ON_SHOW_BASIC_ATTACK_BUTTON", "ON_HIDE_BASIC_ATTACK_BUTTON",
        "ON_SHOW_CONTROL_TYPE_BUTTON", "ON_HIDE_CONTROL_TYPE_BUTTON", "ON_SHOW_SETTINGS_BUTTON",
        "ON_HIDE_SETTINGS_BUTTON", "ON_SHOW_CHAT_BUTTON", "ON_HIDE_CHAT_BUTTON", "ON_SHOW_DODGE_BUTTON",
        "ON_HIDE_DODGE_BUTTON",
    ];

    public const int MISSION_NULL = 0;
    /// <summary>
    /// Its parameter is named after AITypes. Enum.GetNames sorts by value, so a name's position
    /// equals its value only while that enum counts from 0 without gaps.
    /// </summary>
    public const int MISSION_ELIMINATE = 1;
    public const int MISSION_INTERACT = 2;
    /// <summary>
    /// Its parameter has two names in MISSION_LOOKUP: 0 is "leader" and 1 is "escort".
    /// </summary>
    public const int MISSION_DEFEND = 3;
    public const int MISSION_SURIVE = 4;
    public const int MISSION_WAVE_CLEAR = 5;
    public const int MISSION_WAVES_COUNT = 6;
    public const int MISSION_GATE = 7;
    public const int MISSION_ESCORT_WAYPOINT = 8;
    public const int MISSION_ELIMINATE_OBJECTIVE = 9;
    public const int MISSION_BOSS_HEALTH = 10;
    public const int MISSION_DEFEAT_BY_ATTACK = 11;
    public const int MISSION_DEFEAT_BY_SKILL = 12;
    public const int MISSION_DEFEAT_BY_DRAGGED_SKILL = 13;
    public const int MISSION_DEFEAT_BY_SUPPORT = 14;
    public const int MISSION_TELEGRAPH_DODGE = 15;
    public const int MISSION_TELEPORT = 16;
    /// <summary>
    /// Its reports carry an amount: through MISSION_ADD_VALUE_AS_COUNT a report of 30 counts as 30,
    /// not as 1.
    /// </summary>
    public const int MISSION_MANA_GAIN = 17;
    public const int MISSION_TELEGRAPH_DODGE_BUTTON = 18;

    /// <summary>
    /// There are 19 names for codes 0 to 18. Some differ from their constant, as "teleport_exit"
    /// does for MISSION_TELEPORT, so go by position and not by wording.
    /// </summary>
    public static readonly string[] MISSION_NAMES =
    [
        "null", "eliminate_count", "interact_trigger", "defend", "suvive", "wave_clear", "waves_count", "gate",
        "escort_waypoint", "elim_obj_index", "boss_health", "eliminate_by_attack", "eliminate_by_skill",
        "eliminate_by_drag_skill", "eliminate_by_support", "telegraphed_skill_dodged", "teleport_exit", "mana_gain",
        "telegraph_skill_dodge_button",
    ];

    /// <summary>Missions that take no value.</summary>
    public static readonly int[] MISSION_EMPTY =
    [
        MISSION_WAVES_COUNT, MISSION_SURIVE, MISSION_DEFEAT_BY_ATTACK, MISSION_DEFEAT_BY_SKILL,
        MISSION_DEFEAT_BY_DRAGGED_SKILL, MISSION_DEFEAT_BY_SUPPORT, MISSION_TELEGRAPH_DODGE, MISSION_TELEPORT,
        MISSION_TELEGRAPH_DODGE_BUTTON,
    ];

    /// <summary>Missions that count the reported value, not the report.</summary>
    public static readonly int[] MISSION_ADD_VALUE_AS_COUNT = [MISSION_MANA_GAIN];

    /// <summary>The names of a mission's parameter values.</summary>
    public static readonly Dictionary<int, string[]> MISSION_LOOKUP = new()
    {
        [MISSION_ELIMINATE] = Enum.GetNames<AITypes>(),
        [MISSION_DEFEND] = ["leader", "escort"],
    };
}
