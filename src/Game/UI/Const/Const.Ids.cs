/*
 * Holds fixed words that are used as keys, compared or made into text, with three slot and type
 * numbers at the end. Everything is a compile-time constant without behaviour, so what counts is
 * the value and not the name, and the two often differ. Some values are whole keys, some are
 * beginnings to which an ending is added, and some are templates for string.Format.
 */
namespace Brask.Sarvik;

// Keys, identifiers and fixed words.
public static partial class Const
{
    // Kept on the device.
    public const string PLAYER_PREFS_NEWS_KEY = "player_prefs_news_key";
    /// <summary>
    /// An entry is found by this value and not by the constant's name, so a changed value would
    /// leave what is already stored unread.
    /// </summary>
    public const string PLAYER_PREFS_MUTED_USER_KEY = "MUTED_PLAYERS_KEY";
    public const string PLAYER_EXTRA_PARTIES_KEY = "USER_EXTRA_PARTIES_KEY";
    public const string SIEGE_SEASON_KEY = "siege_season_key";
    public const string SIEGE_LEFT_KEY = "siege_left_opponent";

    // Formats and beginnings of text identifiers.
    public const string TALISMAN_RARITY_LOC_PREFIX = "ID_TALISMAN_RARITY_{0}";
    /// <summary>
    /// Add the ending directly: there is no placeholder here, unlike in the talisman text above,
    /// and string.Format would drop its argument without an error.
    /// </summary>
    public const string ENCHANTMENT_QUALITY_LOC_PREFIX = "ID_ENCHANTMENT_RARITY_";
    public const string TALISMAN_SET_FORMAT = "{0} ({1}/{2})";
    /// <summary>
    /// The one space stands after the first argument: a, b and c give "a bc".
    /// </summary>
    public const string THREE_ARGUMENT_STRING_FORMAT = "{0} {1}{2}";
    public const string DAILY_CHALLENGE_HEADER_TEXT = "ID_LTDLOGINSTREAK_";

    public const string TUTORIAL_CHAPTER_ID = "tutorial";
    public const string DAILY_DUNGEON_CHAPTER_ID = "timed";
    public const string GUILD_ICON_PREFIX = "guild_";

    // Swapped on purpose: the game data uses them this way.
    public const string GUILD_ICON_DEFAULT = "guild_banner_default";
    public const string GUILD_BANNER_DEFAULT = "guild_icon_default";

    /// <summary>
    /// Unlike the default pair, these two follow their names, and they do not begin with
    /// GUILD_ICON_PREFIX.
    /// </summary>
    public const string GUILD_ICON_NONE = "none_banner_icon";
    public const string GUILD_BANNER_NONE = "none_banner_bg";
    public const string DEFAULT_LOGIN_CALENDAR_ID = "default_calendar";
    public const string DAILY_REWARD_NOTIFICATION_KEY = "daily";
    public const string DAILY_REWARD_CLAIMABLE_NOTIFICATION = "DAILY_REWARD_CLAIMABLE_NOTIFICATION";
    public const string FTE_CASTLE_SIEGE_PREFIX = "fte_castle_new";
    public const string MARK_NEWS_TYPE_VALUE_NEVER_AGAIN = "never_again";
    public const string MARK_NEWS_TYPE_VALUE_SKIP = "skip";
    public const string MARK_NEWS_TYPE_VALUE_RATED = "rated";
    public const string ESPIONAGE_PK_ID = "attack_espionage";
    public const string REVIVE_POTION_PAID = "revive_potion_paid";
    public const string KEEP_LOCATION = "keep";
    /// <summary>
    /// Text where a number might be expected: parsing it as one fails.
    /// </summary>
    public const string UNKNOWN_ROOM_MIGHT = "???";
    public const string CASTLE_SECTION_INDOOR_LOCATION = "INDOOR";
    public const string CASTLE_SECTION_OUTDOOR_LOCATION = "OUTDOOR";
    public const string HARD_CURRENCY = "hc";
    public const string SOFT_CURRENCY = "sc";
    public const string NO_TIME_IN_POD = "--";
    /// <summary>
    /// As a beginning it matches https as well.
    /// </summary>
    public const string HTTP_HEADER = "http";
    public const string DAY_COMPLETE = "COMPLETED";
    public const string DAY_INCOMPLETE = "INCOMPLETE";
    public const string DAY_CLAIMED = "CLAIMED";
    public const string MAIN_SIDE_BAR_TEXT = "main_sidebar";
    public const string LIVEOPS_SIDE_BAR_TEXT = "liveops_sidebar";
    public const string SIDE_BAR_FEATURE_TEXT = "FEATURE";
    public const string SIDE_BAR_DAILY_CHALLENGE_TEXT = "DAILYCHALLENGE";

    public const int ESPIONAGE_SLOT = 4;
    public const int LEADERSHIP_TALENT_SLOT = 3;
    /// <summary>
    /// Zero is also the default of an int, so a field that was not set reads as this type.
    /// </summary>
    public const int CASTLE_TALENT_SLOT_MERCENARY_TYPE = 0;
}
