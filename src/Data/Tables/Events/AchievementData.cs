using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brask.Client.Gamedata;

/// <summary>An achievement or quest.</summary>
public sealed record AchievementData
{
    /// <summary>The kinds of events that achievements count.</summary>
    public static class Etypes
    {
        public const string COMPLETE_BATTLE = "COMPLETE_BATTLE";
        public const string BUY_PRODUCT = "BUY_PRODUCT";
        public const string CASTLE_PROGRESSION = "CASTLE_PROGRESSION";
        public const string DISTRICT_PROGRESSION = "DISTRICT_PROGRESSION";
        public const string JOIN_GUILD = "JOIN_GUILD";
        public const string GUILD_PROGRESSION = "GUILD_PROGRESSION";
        public const string MERCENARY_PROGRESSION = "MERCENARY_PROGRESSION";
        public const string TALISMAN_PROGRESSION = "TALISMAN_PROGRESSION";
        public const string GACHA_PROGRESSION = "GACHA_PROGRESSION";
        public const string USER_PROGRESSION = "USER_PROGRESSION";
    }

    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("hidden")] public bool Hidden { get; init; }
    [JsonProperty("autoclaim")] public bool AutoClaim { get; init; }

    /// <summary>Listed only once this achievement is completed.</summary>
    [JsonProperty("prereq")] public string Prereq { get; init; } = "";

    [JsonProperty("q_type")] public AchievementType Type { get; init; }

    /// <summary>One of <see cref="Etypes"/>.</summary>
    [JsonProperty("e_type")] public string EType { get; init; } = "";

    /// <summary>"COUNTER" shows the progress, "PROGRESSION" has the count in its texts; all others are done or not.</summary>
    [JsonProperty("cat")] public string Category { get; init; } = "";

    [JsonProperty("pri")] public int Priority { get; init; }
    [JsonProperty("scene")] public string Scene { get; init; } = "";
    [JsonProperty("title")] public string Title { get; init; } = "";
    [JsonProperty("desc")] public string Description { get; init; } = "";
    [JsonProperty("icon")] public string Icon { get; init; } = "";

    /// <summary>"DAILY", "WEEKLY" or "NEVER" for quests; plain achievements have none.</summary>
    [JsonProperty("reset_freq")] public string? ResetFreq { get; init; }

    [JsonProperty("conditions")] public Dictionary<string, JToken> Conditions { get; init; } = [];
    [JsonProperty("counter")] public int Counter { get; init; }
    [JsonProperty("rewards")] public List<GamedataKeyValueStringInteger> Rewards { get; init; } = [];
    [JsonProperty("product_reward")] public string ProductReward { get; init; } = "";
    [JsonProperty("gamecenter_ref")] public string GameCenterRef { get; init; } = "";
    [JsonProperty("googleplay_ref")] public string GooglePlayRef { get; init; } = "";

    /// <summary>The feature unlock that the achievement leads to.</summary>
    [JsonProperty("link")] public string Link { get; init; } = "";
}
