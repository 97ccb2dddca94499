/*
 * Fixed vocabulary of the mercenary record: race ids as text, affinities and classes as enums. The
 * lower-case name arrays are built once from the enums, and AffinityName and ClassName index them
 * by enum value.
 */
namespace Brask.Simulation;

public sealed partial record SimMercenaryData
{
    public const string RACE_HUMAN = "human";
    public const string RACE_ELF = "elf";
    public const string RACE_DARKELF = "darkelf";
    public const string RACE_ORC = "orc";
    public const string RACE_DWARF = "dwarf";
    public const string RACE_VESKARI = "veskari";
    public const string RACE_ANIMAL = "animal";
    public const string RACE_UNDEAD = "undead";
    public const string RACE_GNOLL = "gnoll";
    public const string RACE_VARNU = "varnu";
    public const string RACE_INSECT = "insect";
    public const string RACE_THESSOL = "thessol";
    public const string RACE_GOLEM = "golem";
    public const string RACE_DEMON = "demon";
    public const string RACE_DRAGON = "dragon";

    /// <summary>
    /// Values must run from 0 without gaps, because each one is also an index into AffinityNames.
    /// </summary>
    public enum AffinityTypes
    {
        NEUTRAL = 0,
        FIRE = 1,
        WATER = 2,
        WIND = 3,
        HOLY = 4,
        EVIL = 5,

        /// <summary>Used only as a filter.</summary>
        ALL = 6,
    }

    /// <summary>
    /// The same rule holds here for ClassNames; NONE is also the class filter that talisman effects
    /// are given.
    /// </summary>
    public enum ClassTypes
    {
        NONE = 0,
        ARCHER = 1,
        ENCHANTER = 2,
        HEALER = 3,
        KNIGHT = 4,
        ROGUE = 5,
        SUMMONER = 6,
        WARRIOR = 7,
        WIZARD = 8,
        MONSTER = 9,
        BOSS = 10,
        IDOL = 11,
    }

    /// <summary>
    /// Enum.GetNames sorts by value, so HOLY = 4 finds "holy" at index 4.
    /// </summary>
    public static readonly string[] AffinityNames = [.. Enum.GetNames<AffinityTypes>().Select(name => name.ToLowerInvariant())];
    public static readonly string[] ClassNames = [.. Enum.GetNames<ClassTypes>().Select(name => name.ToLowerInvariant())];
}
