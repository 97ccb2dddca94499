/*
 * Names the keys under which the game data stores its constants, for use with ConstantWrapper's
 * getters. The named getters there repeat the length, pattern and timeout keys as literals, so a
 * key renamed in the data must change in both places. The strings must match the data's ids.
 */
namespace Brask;

/// <summary>Keys of the game data's constants.</summary>
public static class DataConstants
{
    public const string IOS_STORE = "ios_store";
    public const string ANDROID_STORE = "android_store";
    /// <summary>
    /// GetEnergyRecoverMinutes takes this key or the siege one and reads the value as a double.
    /// </summary>
    public const string ENERGY_RECOVER_MINUTES = "energy_recover_minutes";
    public const string SIEGE_ENERGY_RECOVER_MINUTES = "siege_energy_recover_minutes";
    public const string NICKNAME_MIN_LENGTH = "nickname_min_length";
    public const string NICKNAME_MAX_LENGTH = "nickname_max_length";
    public const string MERC_NAME_MIN_LENGTH = "merc_name_min";
    public const string MERC_NAME_MAX_LENGTH = "merc_name_max";
    public const string GUILD_NAME_MIN_LENGTH = "guild_min_name_size";
    public const string GUILD_NAME_MAX_LENGTH = "guild_max_name_size";
    public const string GUILD_DESCRIPTION_MAX_LENGTH = "guild_max_description_size";
    public const string CASTLE_NAME_DEFAULT = "castle_name_default";
    public const string CASTLE_NAME_MIN_LENGTH = "castle_name_min_length";
    public const string CASTLE_NAME_MAX_LENGTH = "castle_name_max_length";
    public const string MATCH_REQUEST_MAX_TIMEOUT_SECONDS = "match_request_max_timeout_seconds";
    public const string HEARTBEAT_TIMEOUT = "heartbeat_timeout";

    /// <summary>
    /// The patterns are read as strings, so their getters give null when the constant is missing.
    /// </summary>
    public const string REGEX_NICKNAME = "nickname_regex_csharp";
    public const string REGEX_GUILDNAME = "guild_name_regex_csharp";
    public const string CASTLE_NAME_REGEX = "castle_name_regex_csharp";
}
