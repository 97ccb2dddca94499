using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A battle statistic that the star objectives count.</summary>
public sealed record GameStatsData
{
    /// <summary>The most stars that a level can have.</summary>
    public const int MAX_STAR_OBJECTIVES = 3;

    public enum StatTypes
    {
        COMPLETE_LEVEL = 0,
        USE_X_SKILLS = 1,
        USE_NO_SKILLS = 2,
        KILL_X_ENEMY = 3,
        SKILL_KILL_X_ENEMY = 4,
        KILL_X_ENEMY_ALT = 5,
        SKILL_KILL_X_ENEMY_ALT = 6,
        WIN_IN_X_SECONDS = 7,
        LAND_X_CRITS = 8,
        KILL_X_BOSS = 9,
        SKILL_KILL_X_BOSS = 10,
        VISIT_X_ROOMS = 11,
        USE_X_HEALS = 12,
        USE_NO_HEALS = 13,
        X_HEALTH_REMAINING = 14,
        X_ALLY_REMAINING = 15,
        MAX = 16,
    }

    /// <summary>A name of <see cref="StatTypes"/> in any letter case.</summary>
    [JsonProperty("id")] public string ID { get; init; } = "";

    [JsonProperty("ln")] public string LocalizationName { get; init; } = "";
    [JsonProperty("ld")] public string LocalizationDescription { get; init; } = "";

    /// <returns>The text id.</returns>
    public string GetLocalizedName() => LocalizationName;
}
