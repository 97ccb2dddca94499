/*
 * Names pictures, and one colour format, that can stand inside a line of text. A picture is a
 * sprite tag with a sheet and an index, and three sheets are used: currency, icons_stats and
 * status_effects. The index is the only link to the picture, so reordering a sheet changes what
 * the texts show while the code still compiles. The tags are complete and can be joined to text as
 * they are, whereas the format at the end needs string.Format with an amount.
 */
namespace Brask.Sarvik;

// Inline icons for texts.
public static partial class Const
{
    /// <summary>
    /// The currency sheet is used from 0 to 15 without a gap. The escaped quotes are plain quotes
    /// in the finished text, around the sheet's name.
    /// </summary>
    public const string INLINE_ICON_ENERGY = "<sprite=\"currency\" index=0>";
    public const string INLINE_ICON_HARDCURRENCY = "<sprite=\"currency\" index=1>";
    public const string INLINE_ICON_SOFTCURRENCY = "<sprite=\"currency\" index=2>";
    public const string INLINE_ICON_ENERGY_PVP = "<sprite=\"currency\" index=3>";
    public const string INLINE_ICON_ENERGY_SARVEC = "<sprite=\"currency\" index=4>";
    /// <summary>
    /// Comes from the currency sheet, while INLINE_ICON_STARRATING comes from icons_stats.
    /// </summary>
    public const string INLINE_ICON_STARRATING_AWAKEN = "<sprite=\"currency\" index=5>";
    public const string INLINE_ICON_RAID_TICKET = "<sprite=\"currency\" index=6>";
    public const string INLINE_ICON_TROPHY = "<sprite=\"currency\" index=7>";
    public const string INLINE_ICON_STACK = "<sprite=\"currency\" index=8>";
    public const string INLINE_ICON_POD_KEY = "<sprite=\"currency\" index=9>";
    public const string INLINE_ICON_SIEGE_POINTS = "<sprite=\"currency\" index=10>";
    public const string INLINE_ICON_GUILDCURRENCY = "<sprite=\"currency\" index=11>";
    public const string INLINE_ICON_SOUL_DUST = "<sprite=\"currency\" index=12>";
    public const string INLINE_ICON_PVP = "<sprite=\"currency\" index=13>";
    public const string INLINE_ICON_TIME = "<sprite=\"currency\" index=14>";
    public const string INLINE_ICON_LOCK = "<sprite=\"currency\" index=15>";

    /// <summary>
    /// Another sheet starts here and counts from 0 again, so an index means nothing without its
    /// sheet: 0 is energy in currency and might in this one.
    /// </summary>
    public const string INLINE_ICON_MIGHT = "<sprite=\"icons_stats\" index=0>";
    public const string INLINE_ICON_ATK = "<sprite=\"icons_stats\" index=1>";
    public const string INLINE_ICON_DEF = "<sprite=\"icons_stats\" index=2>";
    public const string INLINE_ICON_HP = "<sprite=\"icons_stats\" index=3>";
    public const string INLINE_ICON_RESIST = "<sprite=\"icons_stats\" index=4>";
    public const string INLINE_ICON_ATKSPEED = "<sprite=\"icons_stats\" index=5>";
    public const string INLINE_ICON_MOVSPEED = "<sprite=\"icons_stats\" index=6>";
    public const string INLINE_ICON_CRITDMG = "<sprite=\"icons_stats\" index=7>";
    public const string INLINE_ICON_CRITCHANCE = "<sprite=\"icons_stats\" index=8>";
    public const string INLINE_ICON_LUCK = "<sprite=\"icons_stats\" index=9>";
    public const string INLINE_ICON_EQUIPPED = "<sprite=\"icons_stats\" index=10>";

    /// <summary>The points of contests.</summary>
    public const string INLINE_ICON_STAR = "<sprite=\"icons_stats\" index=11>";
    /// <summary>
    /// Classes take 12 to 20 and affinities 21 to 25. The indices are written out and not computed
    /// from a class or an affinity, so a new one needs its own constant.
    /// </summary>
    public const string INLINE_ICON_CLASS_ENCHANTER = "<sprite=\"icons_stats\" index=12>";
    public const string INLINE_ICON_CLASS_HEALER = "<sprite=\"icons_stats\" index=13>";
    public const string INLINE_ICON_CLASS_ARCHER = "<sprite=\"icons_stats\" index=14>";
    public const string INLINE_ICON_CLASS_WIZARD = "<sprite=\"icons_stats\" index=15>";
    public const string INLINE_ICON_CLASS_WARRIOR = "<sprite=\"icons_stats\" index=16>";
    public const string INLINE_ICON_CLASS_SUMMONER = "<sprite=\"icons_stats\" index=17>";
    public const string INLINE_ICON_CLASS_ROGUE = "<sprite=\"icons_stats\" index=18>";
    public const string INLINE_ICON_CLASS_MOSTER = "<sprite=\"icons_stats\" index=19>";
    public const string INLINE_ICON_CLASS_KNIGHT = "<sprite=\"icons_stats\" index=20>";
    public const string INLINE_ICON_AFFINITY_FIRE = "<sprite=\"icons_stats\" index=21>";
    public const string INLINE_ICON_AFFINITY_WATER = "<sprite=\"icons_stats\" index=22>";
    public const string INLINE_ICON_AFFINITY_WIND = "<sprite=\"icons_stats\" index=23>";
    public const string INLINE_ICON_AFFINITY_EVIL = "<sprite=\"icons_stats\" index=24>";
    public const string INLINE_ICON_AFFINITY_HOLY = "<sprite=\"icons_stats\" index=25>";
    /// <summary>
    /// The numbers jump from 25 to 35 and then to 39, and further down they pass over 48 and 53.
    /// They are positions in the sheet and not a count of this list, so closing the gaps would
    /// point the tags at other pictures.
    /// </summary>
    public const string INLINE_ICON_POINTS = "<sprite=\"icons_stats\" index=35>";
    public const string INLINE_ICON_AWOKEN = "<sprite=\"icons_stats\" index=39>";
    public const string INLINE_ICON_CAPACITY = "<sprite=\"icons_stats\" index=40>";
    /// <summary>
    /// The six EVO pictures lie side by side, from 41 for common to 46 for hollow.
    /// </summary>
    public const string INLINE_ICON_EVO_COMMON = "<sprite=\"icons_stats\" index=41>";
    public const string INLINE_ICON_EVO_UNCOMMON = "<sprite=\"icons_stats\" index=42>";
    public const string INLINE_ICON_EVO_RARE = "<sprite=\"icons_stats\" index=43>";
    public const string INLINE_ICON_EVO_EPIC = "<sprite=\"icons_stats\" index=44>";
    public const string INLINE_ICON_EVO_LEGENDARY = "<sprite=\"icons_stats\" index=45>";
    public const string INLINE_ICON_EVO_HOLLOW = "<sprite=\"icons_stats\" index=46>";
    /// <summary>
    /// An alias: both names give index 45, so moving the legendary picture moves the star rating
    /// with it. It needs a tag of its own if the two are to differ.
    /// </summary>
    public const string INLINE_ICON_STARRATING = INLINE_ICON_EVO_LEGENDARY;
    public const string INLINE_ICON_SKILL = "<sprite=\"icons_stats\" index=47>";
    public const string INLINE_ICON_TALENT = "<sprite=\"icons_stats\" index=49>";
    public const string INLINE_ICON_LOCATION_INDOOR = "<sprite=\"icons_stats\" index=50>";
    public const string INLINE_ICON_LOCATION_OUTDOOR = "<sprite=\"icons_stats\" index=51>";
    public const string INLINE_ICON_DEFENDER = "<sprite=\"icons_stats\" index=52>";
    public const string INLINE_ICON_MANA = "<sprite=\"icons_stats\" index=54>";

    /// <summary>
    /// Here the index stands in quotes, unlike in the other two sheets, so a text search for
    /// index=0 does not find it.
    /// </summary>
    public const string INLINE_ICON_ARROW_UP = "<sprite=\"status_effects\" index=\"0\">";
    public const string INLINE_ICON_ARROW_DOWN = "<sprite=\"status_effects\" index=\"1\">";

    /// <summary>How much something gains.</summary>
    public const string INLINE_POSITIVE_DELTA_FORMAT = "<color=green> + {0}</color>";
}
