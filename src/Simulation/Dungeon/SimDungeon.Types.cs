/*
 * Holds the codes, words and small types that the rest of the dungeon class works with. Where a
 * list of names stands beside numbered constants, a name's position is its code, so both have to
 * change together. The nested classes carry state: what a snapshot contains, a cinematic with its
 * countdown, and the argument of room events.
 */
namespace Brask.Simulation.Dungeon;

public sealed partial class SimDungeon
{
    public const int GATE_CLOSED = 0;
    public const int GATE_OPEN = 1;
    public const int GATE_TRIGGER = 2;

    public static readonly string[] GATE_TYPE_NAMES = ["Closed", "Open", "Trigger"];

    public const int TELEPORT_SAME = 0;
    /// <summary>
    /// This kind needs a target room: CheckTeleports reports one whose TargetRoom is negative.
    /// </summary>
    public const int TELEPORT_NEW = 1;
    /// <summary>
    /// The kind a party can arrive at. PlaceAtExit accepts no other and falls back to the room's
    /// entrance.
    /// </summary>
    public const int TELEPORT_EXIT = 2;
    public const int TELEPORT_NEXT = 3;

    public static readonly string[] TELEPORT_NAMES = ["same_scene", "new_scene", "exit", "next_room"];

    public const int INTERACTABLE_TOUCH = 0;
    public const int INTERACTABLE_ATTACK = 1;
    public const int INTERACTABLE_OBJECTIVE = 2;

    public static readonly string[] INTERACTABLE_NAMES = ["touch", "attack", "objective"];
    public static readonly string[] INTERACTABLE_TEAM_NAMES = ["ally", "enemy", "neutral"];

    public const string ESCORT_TYPE_ESCORT = "escort";
    public const string ESCORT_TYPE_DEFEND = "defend";
    public const string ESCORT_TYPE_ROLLING = "rolling";
    public const string ESCORT_TYPE_FIGHT = "fight";

    /// <summary>
    /// Escort data gives its type as a position in this list, and CheckEscorts reports one outside
    /// 0 to 3. A longer list widens that range by itself.
    /// </summary>
    public static readonly string[] ESCORT_NAMES =
        [ESCORT_TYPE_ESCORT, ESCORT_TYPE_DEFEND, ESCORT_TYPE_ROLLING, ESCORT_TYPE_FIGHT];

    public const int TALENT_DEFENSE = 1;
    public const int TALENT_PERK = 2;
    public const int TALENT_LEADER_BONUS = 3;

    public const string CASTLE_SECTION_BRIDGE = "bridge";
    public const string CASTLE_SECTION_COURTYARD_A = "court_a";
    public const string CASTLE_SECTION_COURTYARD_B = "court_b";
    public const string CASTLE_SECTION_THRONE = "throne";
    public const string CASTLE_SECTION_ALL = "all";

    public static readonly string[] CASTLE_SECTIONS =
    [
        CASTLE_SECTION_BRIDGE, CASTLE_SECTION_COURTYARD_A, CASTLE_SECTION_COURTYARD_B, CASTLE_SECTION_THRONE,
        CASTLE_SECTION_ALL,
    ];

    public const string MOD_HP = "hp";
    public const string MOD_ATK = "atk";
    public const string MOD_DEF = "def";
    public const string MOD_ATKSPD = "atkspd";
    public const string MOD_CURRENTHP = "curhp";
    public const string MOD_INVINCBLE_TIME = "invincible_time";
    public const string MOD_OVERDRIVE_PERCENT = "overdrive_percent";
    public const string MOD_OVERDRIVE_TIMER = "overdrive_timer";
    public const string MOD_HEALTHBAR_MAX = "boss_healthbar_max";

    /// <summary>
    /// The dash takes position 0, so the modifiers count from 1: "hp" is at 1 and
    /// "boss_healthbar_max" at 9.
    /// </summary>
    public static readonly string[] MOD_TYPE_NAMES =
    [
        "-", MOD_HP, MOD_ATK, MOD_DEF, MOD_ATKSPD, MOD_CURRENTHP, MOD_INVINCBLE_TIME, MOD_OVERDRIVE_PERCENT,
        MOD_OVERDRIVE_TIMER, MOD_HEALTHBAR_MAX,
    ];

    public static readonly string[] TAGS =
    [
        "normal", "gate", "fte_tarvel", "fte_dragon", "damage", "horde", "tank", "ranged", "mainGate", "none",
    ];

    /// <summary>
    /// PVE is 0, so DungeonType holds it when InitOpponents gets neither siege nor coliseum input.
    /// </summary>
    public enum DungeonTypes
    {
        PVE = 0,
        SIEGE = 1,
        COLISEUM = 2,
    }

    public enum EnemyTypes
    {
        BASIC = 0,
        MINIBOSS = 1,
        BOSS = 2,
        CATAPULT = 3,
        TEMPLATE_MERC = 4,
        ALLY = 5,
        ALLY_SUMMON = 6,
        TEMPLATE_TOWER = 7,
        TEMPLATE_MONSTER = 8,
        TEMPLATE_CATAPULT = 9,
        TEMPLATE_ELITE = 10,
        TEMPLATE_FLEE = 11,
        ELITE = 12,
        TOWER = 13,
    }

    public enum WaypointTypes
    {
        None = 0,
        Leader_AutoDest = 1,
        Leader_AutoOptional = 2,
        Escort_Dest = 3,
        Escort_DestOptional = 4,
        Show_Indicator = 5,
    }

    public static class ArenaStyles
    {
        public const int ARENA_STYLE_4WAY = 0;
        public const int ARENA_STYLE_2WAYHORI = 1;
        public const int ARENA_STYLE_2WAYVERT = 2;
    }

    public static class Directions
    {
        public const int DIRECTION_NORTH = 1;
        public const int DIRECTION_EAST = 2;
        public const int DIRECTION_SOUTH = 3;
        public const int DIRECTION_WEST = 4;
    }

    /// <summary>
    /// The dungeon keeps one instance for its whole life. SetActiveRoom keeps the index current,
    /// while the rooms are as old as the last snapshot.
    /// </summary>
    public sealed class DungeonWorldState
    {
        public int ActiveRoomIndex;

        /// <summary>Filled when a snapshot is taken.</summary>
        public List<RoomWorldState> Rooms = [];
    }

    /// <summary>A cinematic that waits.</summary>
    public sealed class DelayedNISInfo(SimNIS nis)
    {
        /// <summary>The remaining milliseconds.</summary>
        public int CurrentDelay = nis.Config.Delay;

        /// <summary>
        /// Run once the delay has fallen below 1. With 33 ms per tick a delay of 100 goes 67, 34,
        /// 1, -32, so it runs on the fourth tick.
        /// </summary>
        public SimNIS NIS = nis;
    }

    /// <summary>The argument of the room start and room transition events.</summary>
    public sealed class SimTransistionConfig(SimDungeon dungeon, bool transitionNISFlow)
    {
        public SimDungeon SimDungeon = dungeon;
        /// <summary>
        /// False for the start of the first room; on a room change, the flag of the room being
        /// left.
        /// </summary>
        public bool TransitionNISFlow = transitionNISFlow;
    }
}
