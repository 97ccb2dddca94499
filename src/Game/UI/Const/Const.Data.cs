/*
 * Holds the keys under which settings of the game data are known, such as limits, costs, colours
 * and product lists. Each constant is the key's text and not the setting, so
 * CHAT_MAX_MESSAGE_LENGTH is a string and cannot serve as a length. The spelling has to match the
 * data exactly, and renaming a constant does not rename its key.
 */
namespace Brask.Sarvik;

// Constants of the game data.
public static partial class Const
{
    public const string CHAT_MAX_MESSAGE_LENGTH = "chat_message_max_length";
    public const string CHAT_MAX_CHANNEL = "chat_max_channel";
    public const string TALISMAN_MULTIPLE_UPGRADE_ATTEMPTS = "multiple_talisman_upgrade_attempts";
    public const string MAX_PARTY_SIZE = "max_party_size";
    public const string COLISEUM_MAX_ENERGY = "max_coliseum_energy";
    public const string COLISEUM_MAX_WINSTREAK = "max_coliseum_winstreak";
    public const string POD_MAX_HEALTH = "max_pod_health";
    /// <summary>
    /// The key ends in _heal, which the constant's name leaves out, so it is not simply the
    /// counterpart of max_pod_health.
    /// </summary>
    public const string POD_MIN_HEALTH = "min_pod_health_heal";
    public const string ENHANCE_DEFAULT_SLOTS = "default_player_enhance_slots";
    public const string AUTO_PLAY_BATTLE_WAIT = "auto_play_battle_wait";
    public const string EXISTING_ROOM_AFFINITIES = "existing_room_affinities";
    public const string ENHANCE_CASTLE_SLOTS = "default_player_castle_slots";
    public const string DATA_GUILD_MAX_MEMBERS = "guild_max_members";
    public const string DATA_GUILD_CREATE_COST = "guild_create_cost";
    public const string DATA_GUILD_BANNER_CHANGE_COST = "guild_banner_change_cost";
    public const string DATA_GUILD_BANNER_BG_COLORS = "guild_banner_bg_colors";
    public const string DATA_GUILD_BANNER_ICON_COLORS = "guild_banner_icon_colors";
    public const string DATA_GUILD_BANNER_DETAIL_COLORS = "guild_banner_detail_colors";
    /// <summary>
    /// Keys spell out pit_of_despair here but use pod for the health limits, so a search for one
    /// form misses the other.
    /// </summary>
    public const string DATA_POD_KEY_ID = "pit_of_despair_key_id";
    public const string DATA_POD_MAX_KEYS = "max_pit_of_despair_keys";
    public const string DATA_LOYALTY_DAILY_MAX = "max_loyalty_per_day";
    public const string MAX_SKILL_LEVEL = "max_skill_level";
    public const string ESPIONAGE_TALENT_ID = "espionage_talent_id";
    public const string UPSELL_GEM_PRODUCTID_LIST = "upsell_gems";
    public const string UPSELL_CORRIM_PRODUCTID_LIST = "upsell_corrim";
    public const string UPSELL_ENERGY_PRODUCTID_LIST = "upsell_energy";
    public const string AUTO_GACHA_OPEN_TIME = "time_for_auto_open_gacha";
    public const string ENEMY_DIFFICULTY_RANGES = "enemy_difficulty_ranges";
    public const string CAMPAIGN_EXTRA_PARTIES = "campaign_extra_parties";
}
