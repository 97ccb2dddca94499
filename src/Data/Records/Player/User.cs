using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>
/// The player's account. Signing in sends it; what isn't set stays out. Its times are Unix timestamps in seconds.
/// </summary>
public sealed partial class User
{
    [JsonProperty("_id")] public string? Id { get; set; }
    [JsonProperty("name")] public string? Name { get; set; }

    /// <summary>The display name, optionally followed by "#" and a number that distinguishes equal names.</summary>
    [JsonProperty("nickname")] public string? Nickname { get; set; }

    [JsonProperty("sel_chr")] public string? SelectedCharacter { get; set; }
    [JsonProperty("email")] public string? Email { get; set; }
    [JsonProperty("password")] public string? Password { get; set; }

    /// <summary>Whole hours ahead of UTC.</summary>
    [JsonProperty("tz")] public int TimeZone { get; set; }

    [JsonProperty("platform")] public string? Platform { get; set; }
    [JsonProperty("push_token")] public string? PushToken { get; set; }
    [JsonProperty("lang")] public string? Language { get; set; }
    [JsonProperty("country")] public string? Country { get; set; }
    [JsonProperty("tags")] public List<string>? Tags { get; set; }
    [JsonProperty("facebook")] public UserAuthService? Facebook { get; set; }
    [JsonProperty("gamecenter")] public UserAuthService? GameCenter { get; set; }
    [JsonProperty("google")] public UserAuthService? Google { get; set; }
    [JsonProperty("device_config")] public DeviceConfig? DeviceConfig { get; set; }
    [JsonProperty("guest")] public bool Guest { get; set; }
    [JsonProperty("created_at")] public int CreatedAt { get; set; }

    /// <summary>The player's id on the offer wall.</summary>
    [JsonProperty("fy_id")] public string? FyId { get; set; }

    [JsonProperty("last_login_claimed")] public int LastLoginRewardClaimed { get; set; }
    [JsonProperty("monthly_logins")] public int MonthlyLogins { get; set; }
    [JsonProperty("total_daily_logins")] public int TotalLogins { get; set; }
    [JsonProperty("totalDailyLoginsClaimed")] public int TotalLoginsClaimed { get; set; }
    public string? CurrentDailyRewardCalendar { get; set; }
    [JsonProperty("shash")] public string? ShortHash { get; set; }
    [JsonProperty("push_reward")] public bool PushRewarded { get; set; }

    /// <summary>The account at the publisher.</summary>
    public ZorvexId? Zorvex { get; set; }

    [JsonProperty("last_login")] public int LastLogin { get; set; }
    [JsonProperty("marketing_consent")] public bool MarketingConsent { get; set; }

    /// <param name="nickname">Without a name it stays what it is.</param>
    /// <returns>The name without the number behind it.</returns>
    public static string? GetDisplayName(string? nickname) => nickname?.Split('#')[0];
}
