namespace Brask;

/// <summary>Keys of the game data's constants.</summary>
public static class DataConstants
{
    public const string IOS_STORE = "ios_store";
    public const string ANDROID_STORE = "android_store";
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

    public const string REGEX_NICKNAME = "nickname_regex_csharp";
    public const string REGEX_GUILDNAME = "guild_name_regex_csharp";
    public const string CASTLE_NAME_REGEX = "castle_name_regex_csharp";

    public const string SHOW_VIDEO_AD_ON_STORE = "should_show_video_ad_on_store";
    public const string OFFER_WALL_CURRENCY = "offer_wall_currency";
    public const string OFFER_WALL_REFRESH_TIMER = "offer_wall_refresh_timer";
    public const string OFFER_WALL_CHEST_TIMER = "offer_wall_chest_timer";
    public const string OFFER_WALL_DISABLED = "offer_wall_disabled";
    public const string OFFER_WALL_PRELOAD = "offer_wall_preload";
    public const string OFFER_WALL_CHEST_REDUCTION_HOURS = "offer_wall_chest_reduction_hours";
    public const string OFFER_WALL_MAX_ATTEMPTS = "offer_wall_max_attempts";
    public const string OFFER_WALL_MAX_WAIT_RETRIES = "offer_wall_max_wait_retries";
}
