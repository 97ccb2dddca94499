/*
 * Gives callers single tuning values without their having to know the key or default. The length,
 * timeout and cooldown getters go through GetIntConstant, which returns the default for a missing
 * or empty constant but 0 for an unparsable one. The two timeouts must be positive, so they turn
 * anything below 1 into 90 or 40 seconds.
 */
using Brask.Sarvik.Managers;

namespace Brask.Client.Gamedata;

public sealed partial class ConstantWrapper
{
    /// <summary>
    /// Its value is a comma-separated list. With the defaults "en" and "de", a value of "fr,es"
    /// gives "en", "fr", "es": only the first default is kept.
    /// </summary>
    public const string SUPPORTED_LANGUAGES_KEY = "supported_lang";
    public const string SUPPORTED_LANGUAGES_FILE_PATTERN = "supported_lang_file_pattern";

    /// <returns>In seconds.</returns>
    public int GetHeartbeatTimeout() => GetIntConstant("heartbeat_timeout", 0) is >= 1 and var seconds ? seconds : 90;

    /// <returns>In seconds.</returns>
    public int GetPVPMatchSendAsyncTimeoutSeconds() =>
        GetIntConstant("match_request_max_timeout_seconds", 0) is >= 1 and var seconds ? seconds : 40;

    /// <summary>
    /// A 0 can also mean that the constant is missing, empty or unparsable.
    /// </summary>
    public int GetUsernameMinLength() => GetIntConstant("nickname_min_length", 0);

    public int GetUsernameMaxLength() => GetIntConstant("nickname_max_length", 0);

    /// <returns>The pattern of player names and of the names that players give their heroes.</returns>
    public string? GetUsernameRegexExpression() => GetStringConstant("nickname_regex_csharp", null);

    public int GetMercNameMinLength() => GetIntConstant("merc_name_min", 0);

    public int GetMercNameMaxLength() => GetIntConstant("merc_name_max", 0);

    public int GetGuildNameMinLength() => GetIntConstant("guild_min_name_size", 0);

    public int GetGuildNameMaxLength() => GetIntConstant("guild_max_name_size", 0);

    public string? GetGuildNameRegexExpression() => GetStringConstant("guild_name_regex_csharp", null);

    /// <summary>
    /// Gives 100 for a missing or empty constant, yet 0 for an unparsable one.
    /// </summary>
    public int GetGuildDescriptionLength() => GetIntConstant("guild_max_description_size", 100);

    public string? GetCastleNameDefault() => GetStringConstant("castle_name_default", null);

    public string? GetCastleNameRegexExpression() => GetStringConstant("castle_name_regex_csharp", null);

    public int GetCastleNameMinLength() => GetIntConstant("castle_name_min_length", 0);

    public int GetCastleNameMaxLength() => GetIntConstant("castle_name_max_length", 0);

    /// <param name="key">"energy_recover_minutes" or "siege_energy_recover_minutes".</param>
    public double GetEnergyRecoverMinutes(string key) => GetDoubleConstant(key, 0);

    /// <param name="defaults">The first of them is built in and always stays.</param>
    public List<string> GetSupportedLanguages(List<string> defaults) =>
        GetStringListConstant(SUPPORTED_LANGUAGES_KEY) is { } languages ? [defaults[0], .. languages] : defaults;

    /// <summary>
    /// Null when there is no pattern. The pattern "lang_{0}" and the language "de" give "lang_de".
    /// </summary>
    public string? GetSupportedLanguageFile(string language) =>
        FindByPK(SUPPORTED_LANGUAGES_FILE_PATTERN)?.Value?.Replace("{0}", language, StringComparison.Ordinal);

    /// <summary>
    /// The key ends in the enum member's lower-case name, so renaming a member changes which
    /// constant is read. A missing or empty one gives 120.
    /// </summary>
    public int GetVideoCooldownSeconds(RewardedVideoPlacement placement) =>
        GetIntConstant("video_ad_cooldown_" + placement.ToString().ToLowerInvariant(), 120);
}
